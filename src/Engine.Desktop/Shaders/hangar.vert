#include "view.glsl"
#include "model.glsl"
#include "bones.glsl"
out vec3 world, N;
out vec4 own, more;      // colour; occlusion, surface, glow
out vec3 shade;
out vec2 pattern;

void main() {
    vec4 at = inWorld();
    world = at.xyz;
    N = mat3(place) * pose(vec4(normal.xyz, 0), extra.w, state.x);
    own = colour;
    more = extra;
    shade = (worldToShadow * at).xyz * .5 + .5;
    vec3 side = abs(normal.xyz), p = position + vec3(place[3].x, 0, place[3].z) * .3;
    pattern = side.y > .6 ? p.xz : side.x > side.z ? p.zy : p.xy;
    gl_Position = worldToPicture * at;
}
