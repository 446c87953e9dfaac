// As the eye weighs the three colours.
float brightness(vec3 c) {
    return dot(c, vec3(.3, .59, .11));
}

// The darkest green of the boards, on which menus and charts are laid out.
const vec3 DARK_GREEN = vec3(.024, .075, .059);
