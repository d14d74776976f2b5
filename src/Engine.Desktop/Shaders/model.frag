#include "view.glsl"
in vec4 soft, direct, shade;
out vec4 pixel;
uniform sampler2DArray surfaces;     // factors, a half leaves the colour as it is
uniform sampler2DShadow shadow;

void main() {
    vec3 pattern = texture(surfaces, vec3(direct.w, shade.w, soft.w)).rgb;
#ifdef THERMAL
    pixel = vec4(vec3(direct.r * (.8 + .4 * pattern.g)), 1);
#else
    float lit = texture(shadow, shade.xyz - vec3(0, 0, .0016)), fog = fogWaterTime.x / gl_FragCoord.w + fogWaterTime.y;
    pixel = vec4(tone((soft.rgb + direct.rgb * lit) * mix(pattern * 2., vec3(1), fog)), 1);
#endif
}
