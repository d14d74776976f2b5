#include "final.glsl"

void main() {
    vec2 u = at;
#ifdef DISTURBED
    u.x += disturbance * (texture(noise, vec2(.37, u.y * 2.8 + moment * 3.7)).r - .5) * .09;
#endif
    vec3 c = scene(u);
#ifdef GLOW
    c += texture(blurred, u).rgb * .8;
#endif
#ifdef DISTURBED
    c += grain(ivec2(gl_FragCoord.xy)) * disturbance * .8;
#endif
    vec2 off = at - .5;
    pixel = vec4(c * (1.07 - dot(off, off) * .62), 1);
}
