#include "final.glsl"
uniform vec2 gain;

void main() {
    ivec2 place = ivec2(gl_FragCoord.xy);
    vec2 u = at;
#ifdef DISTURBED
    float tear = texelFetch(noise, ivec2(7, (place.y / 2 + int(moment * 900.)) & 255), 0).r - .5;
    u.x += disturbance * tear * .09 * step(.25, abs(tear) + disturbance * .2);
#endif
    float heat = clamp((scene(u).r - gain.x) * gain.y, 0., 1.), near = texture(blurred, u).r;
    heat = heat * heat * (3. - 2. * heat) * .82 + heat * .10;
    heat -= max(near - .28, 0.) * .20 * (1. - heat);      // dark ring
    heat += max(near - .45, 0.) * .55;                    // bright halo
    heat += grain(place) * (.075 + disturbance * .5);
#ifdef LINES
    heat *= .93 + .07 * step(1., mod(gl_FragCoord.y, 3.));
#endif
    vec2 off = at - .5;
    heat *= 1.06 - dot(off, off) * .75;
    pixel = vec4(vec3(.97, 1, .985) * (heat * .93 + .035), 1);
}
