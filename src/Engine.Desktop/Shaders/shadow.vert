#include "view.glsl"
#include "model.glsl"
#include "bones.glsl"

void main() {
    gl_Position = worldToShadow * inWorld();
}
