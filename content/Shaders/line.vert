#include "frame.glsl"
layout(location = 0) in vec3 position;
layout(location = 3) in vec4 vertexColor;
out vec4 surfaceColor;

void main() {
    surfaceColor = vertexColor;
    gl_Position = viewProjection * vec4(position, 1);
}
