// Dark patches on the grass: one under the feet, and a long soft shadow from each lamp.
#include "frame.glsl"
layout(location = 0) in vec3 position;
layout(location = 2) in vec3 uv;        // z: strength; negative for a round patch
out vec3 darkening;

void main() {
    darkening = uv;
    gl_Position = viewProjection * vec4(position, 1);
}
