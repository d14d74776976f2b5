#include "view.glsl"
in vec2 at;
in vec3 toCamera;
in float fog;
out vec4 pixel;
uniform sampler2D heights, detail;
uniform vec3 deep, shallow;

void main() {
    float depth = fogWaterTime.z - texture(heights, at / eye.w * (512. / 513.) + .5).r, time = fogWaterTime.w;
    vec4 a = texture(detail, at * .028 + vec2(time * .006, time * .004));
    vec4 b = texture(detail, at.yx * .085 - vec2(time * .011, -time * .007));
#ifdef THERMAL
    pixel = vec4(vec3(.10 + .05 * a.b), smoothstep(-.05, .25, depth));
#else
    vec2 swell = (a.ba - .5) + (b.ba - .5) * .8;
    // crests across the wind, two sets that cross; a gust roughens them, and a river has lower ones than the sea
    vec4 crests = texture(detail, vec2(at.x * .13 + at.y * .05, at.y * .34 - at.x * .12) + vec2(time * .013, time * .045));
    vec4 others = texture(detail, vec2(at.y * .045 - at.x * .11, at.x * .205 + at.y * .085) - vec2(time * .012, time * .031));
    float gust = smoothstep(.36, .64, texture(detail, at * vec2(.0047, .0071) + vec2(time * .0009, 0)).b);
    vec2 ripple = (crests.ba + others.ab - 1.) * mix(.45, 1., gust) * mix(.55, .78, smoothstep(1.5, 5., depth));
    vec3 V = normalize(toCamera), N = normalize(vec3(swell.x * .3 + ripple.x * 1.5, 1, swell.y * .3 + ripple.y * 1.5));
    vec3 body = mix(shallow, deep, smoothstep(0., 2.6, depth + swell.x * .8)) * (.74 + .52 * a.b) * (.85 + .3 * b.g);
    body *= 1. + (ripple.x + ripple.y) * .75;
    float mirror = .03 + .6 * pow(1. - max(V.y, 0.), 4.), sun = dot(N, normalize(V + toSun.xyz));
    float near = smoothstep(.955, 1., sun), spark = near * near * near * smoothstep(.5, 1., gust * (.4 + a.a)) * smoothstep(.42, .85, b.g);
    vec3 c = body * (skyColour.rgb + sunColour.rgb * .35)
        + skyColour.rgb * (mirror * 1.3 + smoothstep(.8, 1., sun) * .05) + sunColour.rgb * spark * .7;
    float foam = smoothstep(.5, .05, depth + swell.y * .7) * smoothstep(.42, .6, b.r);
    c = mix(c, (skyColour.rgb + sunColour.rgb * .5) * .55, foam * .6);
    pixel = vec4(tone(mix(c, fogColour.rgb, fog)), smoothstep(-.02, .45, depth + swell.x * .2));
#endif
}
