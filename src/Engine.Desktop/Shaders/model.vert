#include "view.glsl"
#include "model.glsl"
#include "bones.glsl"
out vec4 soft;      // light without the sun; w: surface
out vec4 direct;    // sunlight, or heat; w: place in the surface's pattern
out vec4 shade;     // place in the shadow map; w: place in the pattern

#ifdef THERMAL
void shine(vec3 world, vec3 N) {
    float warm = state.w < 0. ? -state.w : colour.a * mix(1., state.w, step(.33, colour.a));
    warm = mix(warm, (.5 + .2 * N.y) * state.w, state.z * .7);      // what burnt cools like the rest
    direct.r = clamp(warm * (.86 + .14 * N.y) + extra.z * .2, 0., 1.);
}
#else
void shine(vec3 world, vec3 N) {
    vec3 own = colour.rgb * colour.rgb, albedo = own * state.y;
    albedo = mix(vec3(dot(albedo, vec3(.3, .59, .11))), albedo, .78 * halfway.w);      // full colours would look like toys
    albedo = mix(albedo, vec3(.012, .011, .010) + albedo * .06, state.z);  // burnt
    float surface = extra.y * 255., open = pow(extra.x, skyColour.w);

    vec3 around = (mix(bounceColour.rgb, skyColour.rgb, N.y * .5 + .5) + firelight(world, N, .25)) * open;
    soft.rgb = albedo * around + own * extra.z * 3.;
    if (surface == glass)
        soft.rgb += skyColour.rgb * .22 * (1. - abs(dot(N, toEye.xyz)));

    float gloss = surface == glass ? .9 : surface == paint ? .12 : surface == camouflage ? .07 : .02;
    float f = max(dot(N, halfway.xyz), 0.);
    f *= f; f *= f; f *= f; f *= f;
    direct.rgb = sunColour.rgb * (albedo * max(dot(N, toSun.xyz), 0.) * (.55 + .45 * open) + f * gloss);

    float fog = gl_Position.w * fogWaterTime.x + fogWaterTime.y;
    soft.rgb = mix(soft.rgb, fogColour.rgb, fog);
    direct.rgb *= 1. - fog;
    shade.xyz = (worldToShadow * vec4(world, 1)).xyz * .5 + .5;
}
#endif

void main() {
    vec4 world = inWorld();
    gl_Position = worldToPicture * world;
    shine(world.xyz, normalize(mat3(place) * pose(vec4(normal.xyz, 0), extra.w, state.x)));

    // patterns lie on the faces, 4 m wide, and begin elsewhere on every copy
    vec3 side = abs(normal.xyz);
    vec2 at = side.y > .72 ? position.xz : side.x > side.z ? position.zy : position.xy;
    at = at * .25 + place[3].xz * .37 + vec2(place[0].w, place[1].w);
    soft.w = extra.y * 255.;
    direct.w = at.x;
    shade.w = at.y;
}
