// The halo around a lamp: a quad that always faces the camera.
#include "frame.glsl"
layout(location = 0) in vec3 position;
layout(location = 2) in vec3 uv;            // z: metres
layout(location = 3) in vec4 vertexColor;
out vec2 fromCentre;
out vec3 surfaceColor;

void main() {
    fromCentre = uv.xy;
    surfaceColor = vertexColor.rgb * vertexColor.rgb;
    gl_Position = viewProjection * vec4(position + (cameraRight.xyz * uv.x + cameraUp.xyz * uv.y) * uv.z, 1);
}
