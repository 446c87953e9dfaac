#include "frame.glsl"
layout(location = 0) in vec3 position;
layout(location = 2) in vec3 uv;
uniform mat4 place;
out vec3 surfacePlace;
out vec2 texturePlace;

void main() {
    surfacePlace = (place * vec4(position, 1)).xyz;
    texturePlace = uv.xy;
    gl_Position = viewProjection * vec4(surfacePlace, 1);
}
