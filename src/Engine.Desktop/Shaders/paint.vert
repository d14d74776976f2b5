layout(location = 0) in vec2 place;
layout(location = 1) in vec2 across;     // -1 to 1 over the stroke, or metres along it
layout(location = 2) in vec4 colour;
layout(location = 3) in vec4 kind;       // which stroke, then its measures
out vec2 world, q;
out vec4 tint, stroke;
uniform float size;

void main() {
    world = place;
    q = across;
    tint = colour;
    stroke = kind;
    gl_Position = vec4(place / size * 2., 0, 1);
}
