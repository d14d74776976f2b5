#include "noise.glsl"
in vec2 world, q;
in vec4 tint, stroke;
out vec4 pixel;                  // a: softness of the bare ground, cover of a stroke
uniform sampler2D heights;
uniform vec3 palette[6];         // ground, second ground, patches, rock, specks, shore
uniform vec4 amounts;            // patches, specks, softness, slabs
uniform vec3 toSun;
uniform float size, water, relief, snow, colourful;

float fine, middle, broad, e;    // noise at three sizes; e: the fine one around 0

float height(vec2 p) {
    return texture(heights, p / size + .5).r;
}

float bumps(vec2 p) {
    return cloud(p / 3.7 + 50.) + .8 * (1. - abs(2. * wave(p / 7. + cloud(p / 9.)) - 1.));
}

// Steep places break into angular cells, each with a shade of its own.
vec3 rock() {
    vec2 p = world / vec2(1.9, 1.3) + vec2(middle, fine) * .9, cell = floor(p), id = cell;
    float first = 9., second = 9.;
    for (int j = -1; j < 2; j++)
        for (int i = -1; i < 2; i++) {
            vec2 g = cell + vec2(i, j), to = g + vec2(hash(g), hash(g + 57.)) - p;
            float d = dot(to, to);
            if (d < first) {
                second = first;
                first = d;
                id = g;
            } else
                second = min(second, d);
        }
    float joint = smoothstep(.02, .16, sqrt(second) - sqrt(first));
    vec3 c = palette[3] * (.55 + .75 * hash(id + 11.)) * (.72 + .28 * joint) * (.85 + .3 * fine);
    return mix(c, palette[1], smoothstep(.74, .84, hash(id + 31.) + e * .5) * snow);
}

vec4 land() {
    vec2 dx = vec2(2, 0), dz = vec2(0, 2);
    float slope = length(vec2(height(world + dx) - height(world - dx), height(world + dz) - height(world - dz))) / 4.;
    vec3 c = mix(palette[0], palette[1], smoothstep(.35, .65, broad * .6 + middle * .4));
    float patches = middle * .65 + broad * .2 + fine * .15;
    c = mix(c, palette[2], smoothstep(.62 - amounts.x * .3, .70 - amounts.x * .25, patches));
    float speck = smoothstep(.70 - amounts.y * .2, .74 - amounts.y * .2, fine * .75 + middle * .25);
    c = mix(c, palette[4], speck * .8);
    float soft = mix(amounts.z, 1., speck * step(.3, amounts.y));

    if (amounts.w > 0.) {
        vec2 slab = abs(fract(world / 6.) - .5);
        c *= 1. - .20 * smoothstep(.470, .488, max(slab.x, slab.y));
        c *= .9 + .2 * hash(floor(world / 6.));
        c *= 1. - .2 * smoothstep(.55, .75, cloud(world / 5. + 40.));
    }
    float steep = smoothstep(.47, .55, slope + e * .55 + (middle - .5) * .3);
    if (steep > 0.) {
        c = mix(c, rock(), steep);
        soft = mix(soft, .35, steep);
    }
    float shore = smoothstep(water + 1.6, water + .2, height(world) + e * 1.2);
    c = mix(c, palette[5], shore);
    soft = mix(soft, .5, shore);

    vec2 d = vec2(.45, 0), rise = vec2(bumps(world + d) - bumps(world - d), bumps(world + d.yx) - bumps(world - d.yx));
    c *= clamp(1. - dot(rise, normalize(toSun.xz)) * mix(.5, .9, steep) * relief, .45, 1.7);
    return vec4(c * (.80 + .40 * middle), soft);
}

vec4 asphalt() {
    float r = abs(q.x), cover = 1. - smoothstep(.80, .92, r + e * .10);
    vec3 c = tint.rgb * (.85 + .3 * fine);
    c *= 1. - .12 * smoothstep(.25, .0, abs(r - .45));
    c *= 1. - .25 * smoothstep(.47, .5, abs(fract(middle * 5.) - .5)) * step(.5, fine);     // cracks
    float lines = step(r, .022) * step(fract(q.y / 7.), .5) + step(abs(r - .74), .016);
    c = mix(c, vec3(.72, .69, .6), lines * .75 * smoothstep(.25, .5, fine) * stroke.y);
    return vec4(mix(palette[0] * .92, c, smoothstep(0., .6, cover)), tint.a * cover);
}

vec4 track() {
    float r = abs(q.x), rut = smoothstep(.16, .04, abs(r - .42));
    float cover = 1. - smoothstep(.55, 1., r + e * .5);
    return vec4(tint.rgb * (.92 + .2 * fine) * (1. - .22 * rut), tint.a * cover * (.75 + .25 * rut));
}

vec4 field() {
    vec2 inside = (1. - abs(q)) * stroke.yz;
    float row = abs(fract(q.x * stroke.y / stroke.w + e * .12) - .5) * 2.;
    vec3 c = tint.rgb * mix(.74, 1.12, smoothstep(.2, .8, row)) * (.8 + .4 * middle);
    c = mix(c, palette[0] * .9, smoothstep(.66, .8, middle) * .5);
    return vec4(c, tint.a * (smoothstep(0., .9, min(inside.x, inside.y) + e * .8)));
}

// at the foot of a building
vec4 shadedBox() {
    vec2 beyond = max(abs(q) * stroke.yz - stroke.yz + vec2(stroke.w), 0.);
    return vec4(tint.rgb, tint.a * pow(1. - clamp(length(beyond) / stroke.w, 0., 1.), 1.6));
}

// Height over a hollow with a rim of thrown earth; d is 1 where the rim rises.
float hollow(float d) {
    return .5 * exp(-pow((d - 1.1) * 2.6, 2.)) - .9 * exp(-d * d * 1.6);
}

// how the sun shines on it; 'away' looks out of the hollow
float litHollow(float d, vec2 away) {
    float rise = (hollow(d + .06) - hollow(d - .06)) / .12;
    return clamp(1. - rise * dot(away, normalize(toSun.xz)) * .42, .5, 1.6);
}

// 0 to 1, the same all along a ray from the middle
float ragged(vec2 away, float chance) {
    return wave(away * 1.7 + chance) * .5 + wave(away * 5.3 + chance) * .5;
}

// Round or torn, some with a smaller one beside, some sooty and some dusty. Snow hides the soot and softens the edges.
vec4 crater() {
    float chance = stroke.y, twin = step(.6, hash(vec2(chance, 3)));
    vec2 aside = vec2(hash(vec2(chance, 7)), hash(vec2(chance, 11))) - .5;
    vec2 first = q + aside * .24, second = q - normalize(aside + .01) * .34;
    float hole = mix(.15, .23, hash(vec2(chance, 17)));
    float big = length(first) / hole, small = mix(9., length(second) / (hole * .6), twin), d = min(big, small);
    vec2 away = normalize(big < small ? first : second);
    float reach = length(q), ray = smoothstep(.2, .75, ragged(normalize(q + .001), chance));
    d *= mix(1.2, .85, ragged(away, chance + 30.));

    vec3 earth = mix(palette[2], vec3(.34, .26, .19), mix(.5 - .35 * amounts.w, 1., snow)) * (.7 + .5 * fine);
    vec3 dust = palette[1] * 1.06;
    float sooty = mix(.5, 1.1, hash(vec2(chance, 23))) * (1. - .75 * snow), far = mix(.42, 1., ray);
    float spray = 1. - smoothstep(far * .3, far, reach + e * .1);
    vec3 c = mix(earth, tint.rgb, sooty * smoothstep(.95, .2, reach));
    float cover = spray * mix(.5, .9, sooty);

    float soft = mix(.25, .6, snow), inside = 1. - smoothstep(1. - soft, 1. + soft, d);
    float rim = exp(-pow((d - 1.25) * 2.2, 2.)) * (.45 + .55 * ray);
    c = mix(c, mix(earth * 1.3, dust, .5), rim * .75);
    c = mix(c, mix(earth * .7, tint.rgb, sooty * .5), inside);
    return vec4(c * litHollow(d, away), tint.a * max(cover, max(inside, rim * .8)));
}

// A pock with a little dust around it: there are hundreds of these.
vec4 shellMark() {
    float chance = stroke.y, torn = ragged(normalize(q + .001), chance), d = length(q) * mix(1.5, .85, torn);
    float pock = 1. - smoothstep(.12, .36, d), dust = (1. - smoothstep(.35, 1., d)) * mix(.08, .3, hash(vec2(chance, 5)));
    vec3 pale = mix(palette[1], palette[2] * .85, snow);
    return vec4(mix(pale, palette[2] * .55, pock), tint.a * max(dust, pock * .6));
}

// dust, drifts, puddles of light
vec4 stain() {
    return vec4(tint.rgb * (.9 + .2 * fine), tint.a * (1. - smoothstep(.4, 1., length(q) + e)) * (.6 + .4 * fine));
}

vec4 tyreMarks() {
    float print = step(.7, fract(q.y * 2.2));
    float cover = smoothstep(1., .7, abs(q.x)) * (.45 + .55 * print) * smoothstep(.3, .55, middle + .1);
    return vec4(tint.rgb, tint.a * cover);
}

// slabs, each with a shade of its own; dust has covered some
vec4 paving() {
    vec2 at = q * stroke.yz / stroke.w, slab = abs(fract(at) - .5), inside = (1. - abs(q)) * stroke.yz;
    vec3 c = tint.rgb * (.9 + .2 * hash(floor(at) + floor(stroke.yz * 7.))) * (.86 + .28 * middle);
    c *= 1. - .16 * smoothstep(.5 - .2 / stroke.w, .5, max(slab.x, slab.y));
    float bare = smoothstep(.58, .72, middle * .6 + fine * .4);
    return vec4(c, tint.a * smoothstep(0., .25, min(inside.x, inside.y)) * (1. - .75 * bare));
}

// where water ran: dark banks, bars of pale gravel, cracked mud between them
vec4 riverBed() {
    float r = abs(q.x) + e * .16 + (middle - .5) * .3, bars = cloud(vec2(q.x * 3.4 + middle * 2. + 9., q.y / 17.));
    vec3 mud = tint.rgb * .8 * rock() / palette[3];
    vec3 c = mix(mix(tint.rgb * .86, mud, .45), tint.rgb * 1.14, smoothstep(.42, .56, bars + e * .14));
    c = mix(c, palette[3] * (.8 + .4 * fine), smoothstep(.56, .74, r) * .8);
    return vec4(c, tint.a * (1. - smoothstep(.72, .92, r)));
}

void main() {
    fine = cloud(world / 2.1);
    middle = cloud(world / 13.);
    broad = cloud(world / 70. + 9.);
    e = fine - .5;
    switch (int(stroke.x + .5)) {
        case 0: pixel = land(); break;
        case 1: pixel = asphalt(); break;
        case 2: pixel = track(); break;
        case 3: pixel = field(); break;
        case 4: pixel = shadedBox(); break;
        case 5: pixel = crater(); break;
        case 6: pixel = stain(); break;
        case 7: pixel = tyreMarks(); break;
        case 8: pixel = paving(); break;
        case 9: pixel = riverBed(); break;
        default: pixel = shellMark(); break;
    }
    float bright = dot(pixel.rgb, vec3(.3, .59, .11));
    pixel.rgb = mix(vec3(bright), pixel.rgb, mix(colourful, 1., smoothstep(.6, .8, bright)));       // lamplight keeps its colour
}
