in vec2 at;
out vec4 pixel;
uniform sampler2D picture, pictureBefore, blurred, noise;
uniform float disturbance, moment;
#ifdef SMOOTH
uniform vec4 moved;              // where this ground point was one picture ago
uniform vec2 movedBy, shift, pixels;

vec2 before(vec2 u) {
    return moved.xy * u.x + moved.zw * u.y + movedBy;
}

// 0 in the middle of a pixel, 1 in its corners
float between(vec2 u) {
    vec2 off = abs(fract(u * pixels) - .5);
    return off.x + off.y;
}
#endif

vec3 scene(vec2 u) {
#if defined(BLURRED)
    return texture(blurred, u).rgb;
#elif defined(ENLARGED)
    // Each of the two pictures has its pixels where the other has gaps. The nearer one counts more; if it
    // counted alone, edges would look like zips. Where they differ much, something has flashed or moved: both count alike.
    vec2 a = u + shift, b = before(u) - shift;
    vec3 now = texture(picture, a).rgb, last = texture(pictureBefore, b).rgb, change = abs(now - last);
    float alike = clamp(1.4 - (change.r + change.g + change.b) * 2.5, 0., 1.);
    return mix(now, last, .5 + (between(a) - between(b)) * .35 * alike);
#elif defined(SMOOTH)
    // Two pictures shifted by half a pixel: their mean has smooth edges.
    return (texture(picture, u).rgb + texture(pictureBefore, before(u)).rgb) * .5;
#else
    return texture(picture, u).rgb;
#endif
}

float grain(ivec2 where) {
    return texelFetch(noise, (where + ivec2(moment * 1900., moment * 700.)) & 255, 0).r - .5;
}
