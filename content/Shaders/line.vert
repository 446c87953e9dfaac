#include "frame.glsl"
layout(location = 0) in vec3 position;
layout(location = 2) in vec3 uv;
layout(location = 3) in vec4 vertexColor;
uniform mat4 place;
out vec4 surfaceColor;
out vec2 along;

void main() {
    surfaceColor = vertexColor;
    along = uv.xy;
    gl_Position = viewProjection * place * vec4(position, 1);
}
