#include "frame.glsl"
layout(location = 0) in vec3 position;
layout(location = 2) in vec3 uv;            // seat, height from the top, row
layout(location = 4) in vec4 light;         // a: fraction of seats taken
out vec2 seatPlace;
out vec3 surfaceLight;
out float taken;
flat out float row;
out float distanceToEye;
out float heading;

void main() {
    seatPlace = uv.xy;
    row = uv.z;
    surfaceLight = light.rgb * light.rgb * 4.;
    taken = light.a;
    heading = atan(position.x, position.z);
    distanceToEye = distance(eye.xyz, position);
    gl_Position = viewProjection * vec4(position, 1);
}
