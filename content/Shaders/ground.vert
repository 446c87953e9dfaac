#include "frame.glsl"
layout(location = 0) in vec3 position;
uniform mat4 place;
out vec3 ground;

void main() {
    ground = (place * vec4(position, 1)).xyz;
    gl_Position = viewProjection * vec4(ground, 1);
}
