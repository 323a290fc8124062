layout(location = 0) in vec3 aPosition;
layout(location = 1) in vec2 aUv;
layout(location = 2) in vec4 aColor;
uniform vec4 uCamera[4];
out vec2 uv;
out vec4 tint;

void main()
{
    gl_Position = mat4(uCamera[0], uCamera[1], uCamera[2], uCamera[3]) * vec4(aPosition, 1);
    uv = aUv;
    tint = vec4(aColor.rgb * aColor.a, aColor.a);
}
