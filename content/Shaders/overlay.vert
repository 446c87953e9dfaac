// The interface. Every item is a quad, rotated about its centre.
layout(location = 0) in vec2 position;      // pixels from the top left corner
layout(location = 1) in vec2 fromCentre;    // pixels, before rotation
layout(location = 2) in vec2 halfSize;
layout(location = 3) in vec3 shape;         // corner radius (for a ring, half its sweep), line width (0 fills), kind
layout(location = 4) in vec2 uv;
layout(location = 5) in vec4 vertexColor;
layout(location = 6) in vec4 clip;          // left, top, right, bottom
uniform vec4 window;                        // width, height
out vec2 at;
out vec2 local;
flat out vec2 extent;
flat out vec3 form;
out vec2 texturePlace;
out vec4 surfaceColor;
flat out vec4 edges;

void main() {
    at = position;
    local = fromCentre;
    extent = halfSize;
    form = shape;
    texturePlace = uv;
    surfaceColor = vertexColor;
    edges = clip;
    gl_Position = vec4(position.x / window.x * 2. - 1., 1. - position.y / window.y * 2., 0, 1);
}
