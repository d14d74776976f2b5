#include "view.glsl"
#include "hangar.glsl"
in vec3 world, N;
in vec4 own, more;
in vec2 pattern;
out vec4 pixel;
uniform sampler2DArray surfaces;

void main() {
    vec3 n = normalize(N), albedo = own.rgb * own.rgb;
    float surface = floor(more.y * 255. + .5);
    if (surface > 0.)
        albedo *= texture(surfaces, vec3(pattern * .25, surface)).rgb * 2.;
    vec3 light = lamps(n, more.x) + sunColour.rgb * max(dot(n, toSun.xyz), 0.) + more.z * 7.;
    pixel = vec4(tone(mix(albedo * light, fogColour.rgb, haze(world))), 1);
}
