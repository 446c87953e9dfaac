// Static geometry, whose lighting is baked into the vertices at load time.
#include "frame.glsl"
layout(location = 0) in vec3 position;
layout(location = 2) in vec3 uv;
layout(location = 3) in vec4 color;     // a: emissive
layout(location = 4) in vec4 light;     // a: how far along a flag from its pole
out vec3 surfaceLight;
out vec3 surfaceColor;
out vec3 texturePlace;
out float distanceToEye;

void main() {
    float cloth = light.a;
    vec3 place = position + vec3(-.25, .30, -.45) * sin(cloth * 7. - eye.w * 6. + position.x) * cloth * .9;
    place.y -= cloth * cloth * .4;
    surfaceColor = color.rgb * color.rgb;
    surfaceLight = light.rgb * light.rgb * 4. + color.a * groundLightScale.y;
    texturePlace = uv;
    distanceToEye = distance(eye.xyz, place);
    gl_Position = viewProjection * vec4(place, 1);
}
