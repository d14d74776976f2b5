#include "view.glsl"
in vec2 at;
in vec3 toCamera;
in float fog;
out vec4 pixel;
uniform sampler2D heights, detail;
uniform vec3 deep, shallow;

void main() {
    float depth = air.z - texture(heights, at / eye.w * (512. / 513.) + .5).r, time = air.w;
    vec4 a = texture(detail, at * .028 + vec2(time * .006, time * .004));
    vec4 b = texture(detail, at.yx * .085 - vec2(time * .011, -time * .007));
#ifdef THERMAL
    pixel = vec4(vec3(.10 + .05 * a.b), smoothstep(-.05, .25, depth));
#else
    vec2 swell = (a.ba - .5) + (b.ba - .5) * .8;
    vec3 N = normalize(vec3(swell.x * .30, 1, swell.y * .30)), V = normalize(toCamera);
    vec3 body = mix(shallow, deep, smoothstep(0., 2.6, depth + swell.x * .8)) * (.74 + .52 * a.b) * (.55 + .9 * b.g);
    float mirror = .03 + .6 * pow(1. - max(dot(N, V), 0.), 4.);
    // glitter: small faces of the waves that mirror the sun for a moment, more of them where a gust has passed
    vec2 faces = texture(detail, at * .27 + vec2(time * .033, time * .021)).ba
        + texture(detail, at.yx * vec2(.33, .44) - vec2(time * .027, time * .041)).ab - 1.;
    vec3 face = normalize(vec3(swell.x * .3 + faces.x * 1.5, 1, swell.y * .3 + faces.y * 1.5));
    float glint = smoothstep(.988, .9985, dot(face, normalize(V + toSun.xyz))) * smoothstep(.3, .66, a.a) * 1.1;
    vec3 c = body * (skyColour.rgb + sunColour.rgb * .35) + skyColour.rgb * mirror * 1.3 + sunColour.rgb * glint;
    float foam = smoothstep(.5, .05, depth + swell.y * .7) * smoothstep(.42, .6, b.r);
    c = mix(c, (skyColour.rgb + sunColour.rgb * .5) * .55, foam * .6);
    pixel = vec4(tone(mix(c, fogColour.rgb, fog)), smoothstep(-.02, .45, depth + swell.x * .2));
#endif
}
