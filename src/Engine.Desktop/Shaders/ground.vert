#include "view.glsl"
layout(location = 0) in vec2 corner;
layout(location = 4) in vec4 square;     // x, z, edge length
uniform sampler2D heights;               // height, then the normal's x and z
out vec4 around;                         // light without the sun; w: x in the map
out vec4 direct;                         // sunlight; w: z in the map
out vec4 shade;                          // place in the shadow map; w: fog

void main() {
    float size = eye.w;
    vec2 at = square.xy + corner * square.z, map = at / size + .5;
    vec4 land = texelFetch(heights, clamp(ivec2(map * 512. + .01), ivec2(0), ivec2(512)), 0);
    vec3 N = vec3(land.g, sqrt(max(0., 1. - land.g * land.g - land.b * land.b)), land.b);
    vec3 world = vec3(at.x, land.r, at.y);

    gl_Position = worldToPicture * vec4(world, 1);
    around = vec4(skyColour.rgb * (.62 + .38 * N.y) + firelight(world, N, 0.), map.x);
    direct = vec4(sunColour.rgb * max(dot(N, toSun.xyz), 0.), map.y);
    shade = vec4((worldToShadow * vec4(world, 1)).xyz * .5 + .5, gl_Position.w * fogWaterTime.x + fogWaterTime.y);
}
