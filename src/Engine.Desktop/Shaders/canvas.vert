uniform vec2 window;
layout(location = 0) in vec2 at;         // window pixels from the top left
layout(location = 1) in vec2 place;
layout(location = 2) in vec4 colour;     // premultiplied
out vec2 from;
out vec4 tint;

void main() {
    from = place;
    tint = colour;
    gl_Position = vec4(at.x * 2. / window.x - 1., 1. - at.y * 2. / window.y, 0, 1);
}
