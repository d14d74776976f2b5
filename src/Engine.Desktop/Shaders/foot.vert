#include "model.glsl"
#include "bones.glsl"

void main() {
    vec4 world = place * vec4(pose(vec4(position, 1), extra.w, state.x), 1);
    gl_Position = vec4(world.xz * .1, 0, 1);
}
