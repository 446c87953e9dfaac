#include "frame.glsl"
#include "skin.glsl"
layout(location = 0) in vec3 position;
layout(location = 4) in ivec4 bone;
layout(location = 5) in vec4 weight;

void main() {
    vec3 place, direction;
    float layer;
    skin(position, vec3(0, 1, 0), bone, weight, place, direction, layer);
    gl_Position = shadowProjection * vec4(place, 1);
}
