layout(location = 0) in vec3 aPosition;
layout(location = 1) in vec2 aUv;
layout(location = 2) in vec4 aColor;
layout(location = 3) in vec4 aNormal;
uniform vec4 uCamera[4];
uniform vec4 uObject[6];
out vec2 uv;
out vec4 tint;
out float openness;
out vec3 place;
out vec3 normal;

vec3 turn(vec4 rows[6], int first, vec4 point)
{
    return vec3(dot(rows[first], point), dot(rows[first + 1], point), dot(rows[first + 2], point));
}

#ifdef BONES
layout(location = 4) in vec4 aBones;
layout(location = 5) in vec4 aWeights;
uniform vec4 uBones[192];

void bend(inout vec4 point, inout vec4 facing)
{
    vec4 rows[3] = vec4[3](vec4(0), vec4(0), vec4(0));
    for (int i = 0; i < 4; i++)
    {
        int bone = int(aBones[i]) * 3;
        for (int row = 0; row < 3; row++) rows[row] += uBones[bone + row] * aWeights[i];
    }

    point = vec4(dot(rows[0], point), dot(rows[1], point), dot(rows[2], point), 1);
    facing = vec4(dot(rows[0], facing), dot(rows[1], facing), dot(rows[2], facing), 0);
}
#endif

void main()
{
    vec4 point = vec4(aPosition, 1);
    vec4 facing = vec4(aNormal.xyz, 0);
#ifdef BONES
    bend(point, facing);
#endif
    place = turn(uObject, 0, point);
    normal = turn(uObject, 3, facing);
    gl_Position = mat4(uCamera[0], uCamera[1], uCamera[2], uCamera[3]) * vec4(place, 1);
    uv = aUv;
    tint = vec4(aColor.rgb, 1) * uObject[3].w;
    openness = aColor.a;
}
