#include "view.glsl"
layout(location = 0) in vec3 position;
layout(location = 1) in vec4 normal;
layout(location = 2) in vec4 colour;     // a: heat
layout(location = 3) in vec4 extra;      // occlusion, surface, glow, bone
layout(location = 4) in mat4 place;
layout(location = 8) in vec4 state;      // pose row, tint, burnt, heat
out vec3 light;

void main() {
    vec4 world = place * vec4(position, 1);
    vec3 N = normalize(mat3(place) * normal.xyz);
    vec3 paint = colour.rgb * colour.rgb * state.y;
    vec3 soft = mix(bounceColour.rgb, skyColour.rgb, N.y * .5 + .5) * extra.x;
    light = paint * (soft + sunColour.rgb * max(dot(N, toSun.xyz), 0.));
    gl_Position = worldToPicture * world;
}
