#include "view.glsl"
#include "hangar.glsl"
in vec3 world, N, shade;
in vec4 own, more;
in vec2 pattern;
out vec4 pixel;
uniform sampler2DArray surfaces;
uniform sampler2D panels;        // joints, dirt, rivets
uniform sampler2DShadow shadow;

// What a polished thing mirrors: two strips of lamps and the door.
vec3 studio(vec3 ray, float rough) {
    vec3 c = mix(vec3(.045, .05, .06), vec3(.16, .19, .24), smoothstep(-.3, .8, ray.y));
    vec2 roof = ray.xz / max(ray.y, .08);
    float strips = smoothstep(.52 + rough, .40 - rough, abs(fract(roof.x * .42 + .25) - .5) * 2.)
        * smoothstep(1.7 + rough, 1.5 - rough, abs(roof.y + .2)) * smoothstep(.05, .2, ray.y);
    float door = smoothstep(.30 + rough, .12, abs(ray.y - .12)) * smoothstep(.45 - rough, .8 + rough, -ray.z)
        * smoothstep(.75, .45, abs(ray.x + .1));
    return c + vec3(1.5, 1.55, 1.65) * strips + vec3(2.4, 1.55, .85) * door;
}

void main() {
    vec3 n = normalize(N), V = normalize(eye.xyz - world), albedo = own.rgb * own.rgb;
    float surface = floor(more.y * 255. + .5), open = more.x;
    float glass = surface == 12. ? 1. : 0., painted = surface == 0. || surface == 7. ? 1. : 0.;
    vec4 panel = texture(panels, pattern * .42);
    albedo *= mix(texture(surfaces, vec3(pattern * .25, surface)).rgb * 2., vec3(1), painted);
    albedo *= 1. - painted * (.62 * panel.r + .25 * panel.b);
    albedo *= mix(1., .86 + .28 * panel.g, painted);

    vec3 light = lamps(n, open) + sunColour.rgb * max(dot(n, toSun.xyz), 0.) * texture(shadow, shade - vec3(0, 0, .0012));
    light += vec3(2.3, 1.15, .5) * pow(max(dot(n, normalize(vec3(-.15, .18, -1))), 0.), 1.5) * open;

    float rough = glass > 0. ? .02 : .10 + .22 * panel.g * painted + (1. - painted) * .12;
    float mirror = .05 + .26 * pow(1. - max(dot(n, V), 0.), 4.);
    mirror = mix(mirror, .30 + 2. * mirror, glass);
    vec3 shine = studio(reflect(-V, n), rough) * mirror * mix(.25, 1., open) * (1. - .4 * panel.r * painted);
    vec3 c = albedo * (light + more.z * 7.) + shine;
    pixel = vec4(tone(mix(c, fogColour.rgb, haze(world))), 1);
}
