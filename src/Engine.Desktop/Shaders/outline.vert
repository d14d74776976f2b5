#include "model.glsl"
#include "bones.glsl"

void main() {
    vec4 world = inWorld();
    gl_Position = vec4(world.xz * .1, 0, 1);
}
