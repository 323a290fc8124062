in vec2 uv;
in vec4 tint;
out vec4 result;

// Colours travel multiplied by their opacity; this turns one that was set by hand into that form.
vec4 multiplied(vec4 color)
{
    return vec4(color.rgb * color.a, color.a);
}

float lightness(vec3 color)
{
    return dot(color, vec3(0.3, 0.59, 0.11));
}

#look

void main()
{
    result = look();
}
