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

float toThe4th(float value)
{
    value *= value;
    return value * value;
}

float toThe32nd(float value)
{
    value = toThe4th(toThe4th(value));
    return value * value;
}

vec3 ambientFrom(vec3 facing)
{
    float height = facing.y * 0.5 + 0.5;
    vec3 lower = mix(uFrame[3].rgb, uFrame[2].rgb, clamp(height * 2.0, 0.0, 1.0));
    return mix(lower, uFrame[1].rgb, clamp(height * 2.0 - 1.0, 0.0, 1.0));
}

// How much of the light passes, when it reaches this far on average and the place lies that far beyond it.
float passing(vec2 reach, float beyond, float least)
{
    float varies = max(reach.y - reach.x * reach.x, least * least);
    return varies / (varies + beyond * beyond);
}

// How much of the main light arrives, 0 to 1. The map holds averages of bent depths; each bend errs where the other does not.
float lightArriving(vec3 facing)
{
    vec4 at = mat4(uFrame[7], uFrame[8], uFrame[9], uFrame[10]) * vec4(place + facing * uFrame[5].w, 1);
    vec4 reach = texture(uShadow, at.xy * 0.5 + 0.5);
    float depth = min(at.z, 1.0);
    float far = exp(20.0 * (depth - 1.0));
    float near = exp(-20.0 * (depth + 1.0));
    float light = min(
        passing(reach.xy, max(far - reach.x, 0.0), far * 0.02),
        passing(reach.zw, max(reach.z - near, 0.0), near * 0.02));
    light = clamp((light - 0.2) * 1.25, 0.0, 1.0);
    float isOnMap = step(max(abs(at.x), abs(at.y)), 0.98);
    return 1.0 - uFrame[2].w * uObject[4].w * isOnMap * (1.0 - light);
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

// The light that a surface reflects towards the eye.
vec3 litColor(Surface surface, vec3 towards)
{
    vec3 facing = normalize(normal);
    if (dot(facing, towards) < 0.0) facing = reflect(facing, towards);

    // Light adds up in real amounts, not in the steps that screens show: hence the squares, and the root at the end.
    vec3 base = surface.color * surface.color;
    vec3 ambient = ambientFrom(facing);
    float slope = dot(facing, uFrame[5].xyz);
    float arriving = lightArriving(facing);
    float direct = max(slope, 0.0) * arriving;
    float closed = openness * openness;
    vec3 light = ambient * closed + (uFrame[6].rgb * direct + lampLight(facing)) * mix(1.0, openness, 0.5);

    float shine = toThe32nd(max(dot(facing, normalize(towards + uFrame[5].xyz)), 0.0)) * direct;
    float edge = toThe4th(1.0 - max(dot(facing, towards), 0.0)) * (facing.y * 0.5 + 0.5) * closed;
    return base * light + uFrame[6].rgb * shine * surface.gloss + ambient * edge * surface.rim;
}

void main()
{
    Surface surface = look();
    vec3 way = EYE - place;
    float far = length(way);
    vec3 color = surface.glow;
#ifndef UNLIT
    color += litColor(surface, way / far);
#endif

    float mist = uFrame[1].w * far;
    color = mix(color, uFrame[4].rgb, mist / (1.0 + mist));
    // Bright places lean against white instead of running into it.
    vec3 bright = max(color - 0.6, vec3(0));
    color -= bright * bright * 0.5;
    result = vec4(sqrt(min(color, vec3(1))), 1) * surface.alpha * tint.a;
}
