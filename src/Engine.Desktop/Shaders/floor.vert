#include "view.glsl"
layout(location = 0) in vec2 corner;
layout(location = 4) in vec4 square;
out vec3 world, shade;

void main() {
    vec2 at = square.xy + corner * square.z;
    world = vec3(at.x, 0, at.y);
    shade = (worldToShadow * vec4(world, 1)).xyz * .5 + .5;
    gl_Position = worldToPicture * vec4(world, 1);
}
