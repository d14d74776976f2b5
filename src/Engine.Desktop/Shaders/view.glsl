layout(std140) uniform View {
    mat4 worldToPicture, worldToShadow;
    vec4 toSun;        // w: exposure
    vec4 sunColour, skyColour, bounceColour, fogColour;
    vec4 air;          // x, y: fog by depth; z: level of the water; w: time
    vec4 eye, toEye, halfway, right, up;
    vec4 lights[4];    // w: strength
    vec4 lightColours[4];
};

// filmic curve
vec3 tone(vec3 c) {
    c = max(vec3(0), c * toSun.w - .004);
    return (c * (6.2 * c + .5)) / (c * (6.2 * c + 1.7) + .06);
}
