#include "view.glsl"
in vec2 at;
in vec4 tint;
in vec2 hot, sunside;
out vec4 pixel;
uniform sampler2D sprites;       // density, then the surface's direction

vec3 fire(float heat) {
    vec3 c = mix(vec3(.09, .03, .015), vec3(.60, .11, .015), smoothstep(.10, .32, heat));
    c = mix(c, vec3(1, .40, .05), smoothstep(.32, .58, heat));
    c = mix(c, vec3(1, .78, .33), smoothstep(.58, .95, heat));
    return mix(c, vec3(1, .97, .86), smoothstep(.95, 1.35, heat));
}

void main() {
    vec4 sprite = texture(sprites, at);
    float cover = sprite.r * tint.a, glow = hot.y;
#ifdef THERMAL
    float warm = clamp(hot.x * (.35 + .9 * sprite.r), 0., 1.);
    cover = max(cover * (.25 + .75 * step(.01, hot.x)), glow * cover);
    pixel = vec4(vec3(mix(.30, 1., warm)) * cover, cover * (1. - glow));
#else
    float lit = clamp(.5 + dot(sprite.gb * 2. - 1., sunside) * .9, 0., 1.);
    vec3 smoke = tone(tint.rgb * (skyColour.rgb * .8 + sunColour.rgb * lit * .62));
    float heat = hot.x * (sprite.r * 1.25 - .12 + (sprite.g - .5) * .5 + (sprite.b - .5) * .3);
    vec3 c = mix(smoke, fire(heat), smoothstep(.08, .30, heat));
    pixel = vec4(mix(c, tint.rgb, glow) * cover, cover * (1. - glow));
#endif
}
