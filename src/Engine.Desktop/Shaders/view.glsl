// What all shaders of one camera share. ViewBlock.cs fills it.
layout(std140) uniform View {
    mat4 worldToPicture, worldToShadow;
    vec4 toSun;                  // w: exposure
    vec4 sunColour;
    vec4 skyColour;              // w: depth of the shade in corners
    vec4 bounceColour, fogColour;
    vec4 fogWaterTime;           // x, y: fog by depth; z: level of the water; w: time
    vec4 eye;                    // w: edge length of the ground
    vec4 toEye;                  // w: number of lights
    vec4 halfway;                // w: share of the colours that is seen
    vec4 right, up;
    vec4 lights[4];              // w: strength
    vec4 lightColours[4];
};

// filmic curve
vec3 tone(vec3 c) {
    c = max(vec3(0), c * toSun.w - .004);
    return (c * (6.2 * c + .5)) / (c * (6.2 * c + 1.7) + .06);
}

// light of fires and blasts on a surface
vec3 firelight(vec3 place, vec3 N, float wrap) {
    vec3 sum = vec3(0);
    for (int i = 0; i < int(toEye.w); i++) {
        vec3 to = lights[i].xyz - place;
        float square = dot(to, to);
        float facing = wrap + (1. - wrap) * dot(N, to) * inversesqrt(square);
        sum += lightColours[i].rgb * lights[i].w / (1. + square * .045) * max(facing, 0.);
    }
    return sum / (1. + .16 * max(sum.r, max(sum.g, sum.b)));     // or several blasts at once would bleach snow
}
