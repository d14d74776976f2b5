layout(location = 0) in vec3 position;
layout(location = 1) in vec4 normal;
layout(location = 2) in vec4 colour;     // a: heat
layout(location = 3) in vec4 extra;      // occlusion, surface, glow, bone
layout(location = 4) in mat4 place;      // its spare numbers tell how far the surface's pattern has run
layout(location = 8) in vec4 state;      // pose row, tint, burnt, heat

const float paint = 0., camouflage = 7., glass = 12.;
