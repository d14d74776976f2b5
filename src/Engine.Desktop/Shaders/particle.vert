#include "view.glsl"
layout(location = 0) in vec2 corner;
layout(location = 4) in vec4 place;      // w: size
layout(location = 5) in vec4 colour;
layout(location = 6) in vec4 along;      // beams run along this; w: heat
layout(location = 7) in vec4 kind;       // turn, tile, glow
out vec2 at;
out vec4 tint;
out vec2 hot;                            // heat, glow
out vec2 sunside;                        // where the light comes from, seen from the sprite

void main() {
    bool beam = dot(along.xyz, along.xyz) > 0.;
    float c = cos(kind.x), s = sin(kind.x), size = place.w;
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
    sunside = vec2(sun.x * c + sun.y * s, -sun.x * s + sun.y * c);
    at = (corner * .48 + .5 + vec2(mod(kind.y, 2.), floor(kind.y / 2.))) * .5;
    tint = colour;
    hot = vec2(along.w, kind.z);
    gl_Position = worldToPicture * vec4(world, 1);
}
