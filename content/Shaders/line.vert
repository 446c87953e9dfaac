#include "frame.glsl"
layout(location = 0) in vec3 position;
layout(location = 3) in vec4 vertexColor;
uniform mat4 place;
out vec4 surfaceColor;

void main() {
    surfaceColor = vertexColor;
    gl_Position = viewProjection * place * vec4(position, 1);
}
