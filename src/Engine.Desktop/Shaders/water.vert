#include "view.glsl"
layout(location = 0) in vec2 corner;
layout(location = 4) in vec4 square;
out vec2 at;
out vec3 toCamera;
out float fog;

void main() {
    at = square.xy + corner * square.z;
    vec3 world = vec3(at.x, fogWaterTime.z, at.y);
    toCamera = eye.xyz - world;
    gl_Position = worldToPicture * vec4(world, 1);
    fog = gl_Position.w * fogWaterTime.x + fogWaterTime.y;
}
