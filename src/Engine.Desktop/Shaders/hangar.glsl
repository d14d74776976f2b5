// Light of a hangar: lamps above, a strong one from the front, the evening through the open door behind.
float haze(vec3 world) {
    return 1. - exp(-max(length(eye.xyz - world) - 15., 0.) * .028);
}

vec3 lamps(vec3 N, float open) {
    return mix(bounceColour.rgb, skyColour.rgb, N.y * .5 + .5) * open;
}
