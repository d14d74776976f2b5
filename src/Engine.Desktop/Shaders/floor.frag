#include "view.glsl"
#include "hangar.glsl"
in vec3 world, shade;
out vec4 pixel;
uniform sampler2D detail, contactShadow;     // the latter: the exhibits' outline from above, blurred
uniform sampler2DShadow shadow;

void main() {
    vec4 fine = texture(detail, world.xz * .061), finer = texture(detail, world.zx * .23);
    vec3 albedo = vec3(.105, .108, .112) * (.62 + .76 * fine.b) * (.86 + .28 * finer.a);
    vec2 slab = abs(fract(world.xz / 5. + .5) - .5);
    albedo *= 1. - .5 * smoothstep(.494, .498, max(slab.x, slab.y));
    float ring = smoothstep(.10, .07, abs(length(world.xz - vec2(0, .3)) - 6.4));
    float lines = smoothstep(.10, .07, abs(abs(world.x) - 9.6));
    float painted = max(ring, lines) * smoothstep(.30, .55, fine.a * .6 + finer.b * .4);
    albedo = mix(albedo, vec3(.62, .36, .035), painted * .85);

    float under = texture(contactShadow, world.xz / 20. + .5).r, lit = 0.;
    for (int i = 0; i < 4; i++)
        lit += texture(shadow, shade + vec3(float(i & 1) - .5, float(i >> 1) - .5, -.3) * .0035) * .25;
    vec3 light = vec3(.42, .47, .55) * (1. - .88 * under) + sunColour.rgb * .73 * lit * (1. - .5 * under);

    float far = haze(world), mirror = .05 + .8 * pow(1. - normalize(eye.xyz - world).y, 4.);
    mirror *= (.55 + .7 * fine.b) * (1. - .55 * painted);
    pixel = vec4(tone(mix(albedo * light, fogColour.rgb, far)), 1. - clamp(mirror, 0., .85) * (1. - far * .4));
}
