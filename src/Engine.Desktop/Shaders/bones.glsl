#ifdef BONES
uniform sampler2D poses;

// turns a point (w 1) or a direction (w 0) with its bone
vec3 pose(vec4 v, float bone, float row) {
    ivec2 at = ivec2(int(bone * 255. + .5) * 3, int(row));
    return vec3(dot(texelFetch(poses, at, 0), v), dot(texelFetch(poses, at + ivec2(1, 0), 0), v),
        dot(texelFetch(poses, at + ivec2(2, 0), 0), v));
}
#else
#define pose(v, bone, row) (v).xyz
#endif

vec4 inWorld() {
    return vec4((place * vec4(pose(vec4(position, 1), extra.w, state.x), 1)).xyz, 1);
}
