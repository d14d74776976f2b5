#include "view.glsl"
#include "model.glsl"
#include "bones.glsl"

void main() {
    gl_Position = worldToShadow * place * vec4(pose(vec4(position, 1), extra.w, state.x), 1);
}
