// one way of a wide blur
in vec2 at;
out vec4 pixel;
uniform sampler2D picture;
uniform vec2 stride;

vec3 both(float distance) {
    return texture(picture, at + stride * distance).rgb + texture(picture, at - stride * distance).rgb;
}

void main() {
    pixel = vec4(texture(picture, at).rgb * .2 + both(1.4) * .2 + both(3.3) * .13 + both(5.4) * .07, 1);
}
