#include "final.glsl"

void main() {
    vec2 u = at, off = at - .5;
#ifdef DISTURBED
    u.x += disturbance * (texture(noise, vec2(.37, u.y * 2.8 + moment * 3.7)).r - .5) * .09;
#endif
    vec3 c = scene(u);
#ifdef FRINGES
    vec2 part = off * dot(off, off) * .008;
    c.r = scene(u + part).r;
    c.b = scene(u - part).b;
#endif
#if defined(GLOW) && !defined(BLURRED)
    c += texture(blurred, u).rgb * .8;
#endif
#ifdef DISTURBED
    c += grain(ivec2(gl_FragCoord.xy)) * disturbance * .8;
#endif
#ifdef NIGHT
    c = vec3(.3, 1, .4) * (sqrt(dot(c, vec3(.3, .59, .11))) * 1.1 + grain(ivec2(gl_FragCoord.xy)) * .12);
#endif
    pixel = vec4(c * (1.07 - dot(off, off) * .62), 1);
}
