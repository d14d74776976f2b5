in vec2 at;
flat in vec4 shaded, sunny;      // colours of its dark and its lit side; w: cover, glow
flat in vec3 sunside;            // z: heat
out vec4 pixel;
uniform sampler2D sprites;       // density, then the surface's direction

// from soot through red and yellow to white
vec3 fire(float heat) {
    vec3 rising = (heat - vec3(.08, .15, .64)) * vec3(1.9, .95, 1.15);
    return clamp(rising, vec3(.09, .03, .015), vec3(1, min(.97, .33 + heat * .475), .86));
}

void main() {
    vec3 sprite = texture(sprites, at).rgb;
    float cover = sprite.r * shaded.w, glow = sunny.w, hot = sunside.z;
    float lit = clamp(.5 + dot(sprite.gb - .5, sunside.xy), 0., 1.);
#ifdef THERMAL
    // cold smoke is a grey veil, a little warmer on its sunny side
    float warm = clamp(hot * (.35 + .9 * sprite.r), 0., 1.);
    cover = max(cover * (.6 + .4 * step(.01, hot)), glow * cover);
    vec3 c = vec3(mix(.24 + .22 * lit, 1., warm));
#else
    float heat = hot * (dot(sprite, vec3(1.25, .5, .3)) - .52);
    vec3 c = mix(mix(shaded.rgb, sunny.rgb, lit * (1.4 - .4 * lit)), fire(heat), smoothstep(.08, .30, heat) * (1. - glow));
#endif
    pixel = vec4(c * cover, cover * (1. - .6 * glow));       // light covers a little too: on snow it keeps its colour
}
