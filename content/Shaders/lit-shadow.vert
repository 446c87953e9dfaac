#include "frame.glsl"
layout(location = 0) in vec3 position;
uniform mat4 place;

void main() {
    gl_Position = shadowProjection * place * vec4(position, 1);
}
