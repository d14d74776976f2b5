in vec2 at;
out vec4 pixel;
uniform sampler2D picture, pictureBefore, blurred, noise;
uniform float disturbance, moment;
#ifdef SMOOTH
uniform vec4 moved;              // where this ground point was one picture ago
uniform vec2 movedBy;
#endif

// Two pictures shifted by half a pixel: their mean has smooth edges.
vec3 scene(vec2 u) {
#ifdef BLURRED
    return texture(blurred, u).rgb;
#endif
    vec3 now = texture(picture, u).rgb;
#ifdef SMOOTH
    now = (now + texture(pictureBefore, moved.xy * u.x + moved.zw * u.y + movedBy).rgb) * .5;
#endif
    return now;
}

float grain(ivec2 where) {
    return texelFetch(noise, (where + ivec2(moment * 1900., moment * 700.)) & 255, 0).r - .5;
}
