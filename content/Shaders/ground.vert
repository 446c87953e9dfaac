#include "frame.glsl"
layout(location = 0) in vec3 position;
uniform mat4 place;
out vec3 ground;
out vec3 shadowPlace;

void main() {
    ground = (place * vec4(position, 1)).xyz;
    shadowPlace = (shadowProjection * vec4(ground, 1)).xyz;
    gl_Position = viewProjection * vec4(ground, 1);
}
