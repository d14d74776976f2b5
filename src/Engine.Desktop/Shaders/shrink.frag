// An eighth of the size, from twelve scattered points: all heat, or only what glows.
in vec2 at;
out vec4 pixel;
uniform sampler2D picture;
uniform vec2 pixelSize;          // of the window

const vec2 around[12] = vec2[](vec2(3, 1), vec2(-2, 4), vec2(-5, -2), vec2(1, -6), vec2(8, -3), vec2(7, 6),
    vec2(-3, 10), vec2(-10, 4), vec2(-9, -8), vec2(3, -13), vec2(15, 2), vec2(-15, -2));

void main() {
    vec3 sum = vec3(0);
    for (int i = 0; i < 12; i++) {
        vec3 c = texture(picture, at + pixelSize * around[i]).rgb;
#ifdef GLOW
        c *= clamp((c.r - c.b - .40) * 4., 0., 1.) * step(.8, c.r);
#endif
        sum += c;
    }
    pixel = vec4(sum / 12., 1);
}
