#include "model.glsl"

void main() {
    vec4 world = place * vec4(position, 1);
    gl_Position = vec4(world.xz * .1, 0, 1);
}
