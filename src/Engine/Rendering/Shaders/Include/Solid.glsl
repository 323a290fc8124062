in vec2 uv;
in vec4 tint;
in float openness;
in vec3 place;
in vec3 normal;
uniform vec4 uFrame[19];
uniform vec4 uObject[6];
uniform sampler2D uShadow;
out vec4 result;

#define EYE uFrame[0].xyz
#define SECONDS uFrame[0].w

// What a look says of a surface; lighting is the same for all.
struct Surface
{
    vec3 color;
    float alpha;
    float gloss;
    float rim;
    vec3 glow;
};

#look

vec3 ambientFrom(vec3 facing)
{
    float height = facing.y * 0.5 + 0.5;
    vec3 lower = mix(uFrame[3].rgb, uFrame[2].rgb, clamp(height * 2.0, 0.0, 1.0));
    return mix(lower, uFrame[1].rgb, clamp(height * 2.0 - 1.0, 0.0, 1.0));
}

vec4 splineWeights(float part)
{
    vec4 powers = vec4(1, part, part * part, part * part * part);
    return vec4(
        dot(powers, vec4(1, -3, 3, -1)), dot(powers, vec4(4, 0, -6, 3)),
        dot(powers, vec4(1, 3, 3, -3)), powers.w) / 6.0;
}

// How much of the main light arrives, 0 to 1: four by four places of the shadow map, weighted so that edges come out soft
// and round even where the map is coarse.
float lightArriving(vec3 facing)
{
    float strength = uFrame[2].w * uObject[4].w;
    if (strength == 0.0) return 1.0;
    vec4 at = mat4(uFrame[7], uFrame[8], uFrame[9], uFrame[10]) * vec4(place + facing * uFrame[5].w * 2.0, 1);
    vec3 seen = at.xyz * 0.5 + 0.5;
    if (any(greaterThan(abs(at.xyz), vec3(0.999)))) return 1.0;

    vec2 pixel = seen.xy / uFrame[4].w - 0.5;
    ivec2 first = ivec2(floor(pixel)) - 1;
    vec4 across = splineWeights(fract(pixel.x));
    vec4 down = splineWeights(fract(pixel.y));
    float light = 0.0;
    for (int row = 0; row < 4; row++)
    {
        vec4 depth = vec4(
            texelFetch(uShadow, first + ivec2(0, row), 0).r, texelFetch(uShadow, first + ivec2(1, row), 0).r,
            texelFetch(uShadow, first + ivec2(2, row), 0).r, texelFetch(uShadow, first + ivec2(3, row), 0).r);
        light += down[row] * dot(across, step(vec4(seen.z - 0.0008), depth));
    }

    return 1.0 - strength * (1.0 - light);
}

vec3 lampLight(vec3 facing)
{
    vec3 sum = vec3(0);
    int count = int(uFrame[3].w);
    for (int i = 0; i < count; i++)
    {
        vec4 lamp = uFrame[11 + i * 2];
        vec4 strength = uFrame[12 + i * 2];
        vec3 way = lamp.w > 0.5 ? lamp.xyz - place : lamp.xyz;
        float far = lamp.w > 0.5 ? clamp(1.0 - length(way) * strength.w, 0.0, 1.0) : 1.0;
        sum += strength.rgb * far * far * max(dot(facing, normalize(way)), 0.0);
    }

    return sum;
}

void main()
{
    Surface surface = look();
    vec3 towards = normalize(EYE - place);
    vec3 facing = normalize(normal);
    if (dot(facing, towards) < 0.0) facing = reflect(facing, towards);

    // Light adds up in real amounts, not in the steps that screens show: hence the squares, and the root at the end.
    vec3 base = surface.color * surface.color;
    vec3 ambient = ambientFrom(facing);
    float slope = dot(facing, uFrame[5].xyz);
    float arriving = slope > 0.0 ? lightArriving(facing) : 1.0;
    float direct = max(slope, 0.0) * arriving;
    float closed = openness * openness;
    vec3 light = ambient * closed + (uFrame[6].rgb * direct + lampLight(facing)) * mix(1.0, openness, 0.5);

    float shine = pow(max(dot(facing, normalize(towards + uFrame[5].xyz)), 0.0), 32.0) * direct;
    float edge = pow(1.0 - max(dot(facing, towards), 0.0), 4.0) * (facing.y * 0.5 + 0.5) * closed;
    vec3 color = base * light + uFrame[6].rgb * shine * surface.gloss + ambient * edge * surface.rim + surface.glow;

    float mist = 1.0 - exp(-uFrame[1].w * distance(EYE, place));
    color = mix(color, uFrame[4].rgb, mist);
    result = vec4(sqrt(min(color, vec3(1))), 1) * surface.alpha * tint.a;
}
