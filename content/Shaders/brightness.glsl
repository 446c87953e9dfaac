// Perceived brightness.
float brightness(vec3 c) {
    return dot(c, vec3(.3, .59, .11));
}

// The scoreboard's darkest green, used behind menus and charts.
const vec3 DARK_GREEN = vec3(.024, .075, .059);
