#include "frame.glsl"
layout(location = 0) in vec3 position;
uniform mat4 place;
out vec2 fromMiddle;

void main() {
    fromMiddle = position.xz;
    gl_Position = viewProjection * place * vec4(position, 1);
}
