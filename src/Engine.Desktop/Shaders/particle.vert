#include "view.glsl"
layout(location = 0) in vec2 outline;
layout(location = 4) in vec4 place;      // w: size
layout(location = 5) in vec4 colour;
layout(location = 6) in vec4 along;      // beams run along this; w: heat
layout(location = 7) in vec4 kind;       // turn, tile, glow
out vec2 at;
flat out vec4 shaded, sunny;             // colours of its dark and its lit side; w: cover, glow
flat out vec3 sunside;                   // where the light comes from, seen from the sprite; z: heat

vec3 seen(float lit) {
    return mix(tone(colour.rgb * (skyColour.rgb * .8 + sunColour.rgb * lit * .62)), colour.rgb, kind.z);
}

void main() {
    bool beam = dot(along.xyz, along.xyz) > 0.;
    float c = cos(kind.x), s = sin(kind.x), size = place.w;
    vec2 corner = beam ? sign(outline) * vec2(.6, 1) : outline;
    vec3 world;
    if (beam) {
        vec3 side = normalize(cross(along.xyz, eye.xyz - place.xyz));
        world = place.xyz + along.xyz * (corner.y * .5 + .5) + side * corner.x * size;
    } else {
        vec2 turned = vec2(corner.x * c - corner.y * s, corner.x * s + corner.y * c) * size;
        world = place.xyz + right.xyz * turned.x + up.xyz * turned.y;
    }
    world += normalize(eye.xyz - world) * size * (beam ? .2 : .9);      // or the ground would cut it

    vec2 sun = vec2(dot(toSun.xyz, right.xyz), dot(toSun.xyz, up.xyz));
    sunside = vec3(vec2(sun.x * c + sun.y * s, -sun.x * s + sun.y * c) * 1.8, along.w);
    at = (corner * .48 + .5 + vec2(mod(kind.y, 2.), floor(kind.y / 2.))) * .5;
    shaded = vec4(seen(0.), colour.a);
    sunny = vec4(seen(1.), kind.z);
    gl_Position = worldToPicture * vec4(world, 1);
}
