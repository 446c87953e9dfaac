#include "frame.glsl"
#include "skin.glsl"
layout(location = 0) in vec3 position;
layout(location = 1) in vec3 normal;
layout(location = 2) in vec2 uv;
layout(location = 3) in vec4 vertexColor;
layout(location = 4) in ivec4 bone;
layout(location = 5) in vec4 weight;
out vec3 surfaceNormal;
out vec3 surfacePlace;
out vec3 shadowPlace;
out vec3 texturePlace;
out vec4 surfaceColor;
#ifdef WINDOW
flat out int isBat;
#endif

void main() {
    float layer;
    skin(position, normal, bone, weight, surfacePlace, surfaceNormal, layer);
    texturePlace = vec3(uv, layer);
    surfaceColor = vertexColor;
    shadowPlace = (shadowProjection * vec4(surfacePlace, 1)).xyz;
#ifdef WINDOW
    isBat = int(bone.x == 28);      // the last bone of the body
#endif
    gl_Position = viewProjection * vec4(surfacePlace, 1);
}
