#include "view.glsl"
in vec4 around, direct, shade;
out vec4 pixel;
uniform sampler2D ground;        // a: 0 asphalt, .5 gravel, 1 grass
uniform sampler2D detail;        // gravel and grass, lit; then two soft noises
uniform sampler2DShadow shadow;
uniform float shift, tiles;

void main() {
    vec2 at = vec2(around.w, direct.w);
    vec4 near = texture(detail, at * tiles);
    vec4 paint = texture(ground, at + (near.ba - .5) * shift);       // shifted: edges stay crisp close up
    float relief = mix(mix(.5, near.r, min(paint.a * 2., 1.)), near.g, max(paint.a * 2. - 1., 0.));
#ifdef THERMAL
    float bright = dot(paint.rgb, vec3(.33));
    float warm = .30 + .13 * (1. - paint.a) * (1.2 - bright) - .05 * bright - .08 * smoothstep(.55, .8, bright);     // snow is coldest
    pixel = vec4(vec3(clamp(warm * (.6 + .8 * relief), 0., 1.)), 1);
#else
    vec3 light = around.rgb + direct.rgb * texture(shadow, shade.xyz);
    pixel = vec4(tone(mix(paint.rgb * paint.rgb * relief * 2. * light, fogColour.rgb, shade.w)), 1);
#endif
}
