#include "frame.glsl"
layout(location = 0) in vec3 position;
layout(location = 1) in vec3 normal;
layout(location = 2) in vec3 uv;
layout(location = 3) in vec4 vertexColor;
uniform mat4 place;
out vec3 surfaceNormal;
out vec3 surfacePlace;
out vec3 shadowPlace;
out vec2 texturePlace;
out vec4 surfaceColor;

void main() {
    surfacePlace = (place * vec4(position, 1)).xyz;
    surfaceNormal = mat3(place) * normal;
    texturePlace = uv.xy;
    surfaceColor = vertexColor;
    shadowPlace = (shadowProjection * vec4(surfacePlace, 1)).xyz;
    gl_Position = viewProjection * vec4(surfacePlace, 1);
}
