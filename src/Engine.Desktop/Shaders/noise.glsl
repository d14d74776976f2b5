float hash(vec2 cell) {
    uvec2 u = uvec2(ivec2(cell) + ivec2(40000));
    uint n = u.x * 1664525u + u.y * 1013904223u;
    n ^= n >> 15;
    n *= 2246822519u;
    n ^= n >> 13;
    n *= 3266489917u;
    n ^= n >> 16;
    return float(n & 65535u) / 65535.;
}

float wave(vec2 p) {
    vec2 i = floor(p), f = p - i;
    f = f * f * (3. - 2. * f);
    return mix(mix(hash(i), hash(i + vec2(1, 0)), f.x), mix(hash(i + vec2(0, 1)), hash(i + vec2(1, 1)), f.x), f.y);
}

// four octaves
float cloud(vec2 p) {
    return wave(p) * .5 + wave(p * 2.13 + 7.) * .27 + wave(p * 4.31 + 3.) * .15 + wave(p * 8.7) * .08;
}
