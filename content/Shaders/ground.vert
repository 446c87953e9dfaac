#include "frame.glsl"
layout(location = 0) in vec3 position;
uniform mat4 place;
uniform sampler2D grain;
out vec3 ground;
out vec3 shadowPlace;
flat out float usualBlade;        // the mean of the grain

void main() {
    ground = (place * vec4(position, 1)).xyz;
    shadowPlace = (shadowProjection * vec4(ground, 1)).xyz;
    usualBlade = textureLod(grain, vec2(0), 9.).r;
    gl_Position = viewProjection * vec4(ground, 1);
}
