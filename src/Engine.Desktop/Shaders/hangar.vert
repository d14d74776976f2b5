#include "view.glsl"
#include "model.glsl"
out vec3 world, N;
out vec4 own, more;      // colour; occlusion, surface, glow
out vec3 shade;
out vec2 pattern;

void main() {
    vec4 at = place * vec4(position, 1);
    world = at.xyz;
    N = mat3(place) * normal.xyz;
    own = colour;
    more = extra;
    shade = (worldToShadow * vec4(at.x, abs(at.y), at.z, 1)).xyz * .5 + .5;
    vec3 side = abs(normal.xyz), p = position + vec3(place[3].x, 0, place[3].z) * .3;
    pattern = side.y > .6 ? p.xz : side.x > side.z ? p.zy : p.xy;
    gl_Position = worldToPicture * at;
}
