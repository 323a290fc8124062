//@ solid blended
// The model maker's table, in place of the engine's plain one, with drawings and tools around the model.
uniform vec4 _Color = vec4(1);

float chance(float number)
{
    return fract(number * 0.618 + number * number * 0.137);
}

// The distance to the edge of a rectangle; negative inside.
float edge(vec2 at, vec2 halfSize)
{
    vec2 outside = abs(at) - halfSize;
    return length(max(outside, 0.0)) + min(max(outside.x, outside.y), 0.0);
}

float line(float away)
{
    return 1.0 - smoothstep(0.012, 0.03, abs(away));
}

vec2 turned(vec2 at, float angle)
{
    return mat2(cos(angle), -sin(angle), sin(angle), cos(angle)) * at;
}

// Lays something flat on the wood, with a soft shadow around it.
vec3 lay(vec3 wood, vec3 thing, float away)
{
    return mix(thing, wood * mix(0.82, 1.0, smoothstep(0.0, 0.14, away)), smoothstep(0.0, 0.015, away));
}

vec3 layDrawing(vec3 wood, vec2 at)
{
    vec2 inHouse = vec2(abs(at.x), at.y + 0.15);
    float lines = max(line(edge(at, vec2(1.28, 0.88))), line(edge(inHouse, vec2(0.45, 0.3))));
    lines = max(lines, line(edge(inHouse + vec2(0.0, 0.12), vec2(0.1, 0.18))));
    lines = max(lines, line(dot(inHouse - vec2(0.0, 0.68), vec2(0.64, 0.768))) * step(0.27, inHouse.y) * step(inHouse.y, 0.7));
    vec2 cell = abs(fract(at / 0.2) - 0.5);
    float grid = 0.12 * smoothstep(0.44, 0.49, max(cell.x, cell.y));
    return lay(wood, mix(vec3(0.33, 0.58, 0.76), vec3(0.95), max(grid, lines * 0.85)), edge(at, vec2(1.4, 1.0)));
}

vec3 layRuler(vec3 wood, vec2 at)
{
    float mark = step(0.05, at.y) * smoothstep(0.4, 0.46, abs(fract(at.x / 0.14) - 0.5));
    return lay(wood, vec3(0.93, 0.74, 0.33) * (1.0 - 0.45 * mark), edge(at, vec2(1.5, 0.14)));
}

vec3 layPencil(vec3 wood, vec2 at, vec3 paint)
{
    float thickness = 0.065 * clamp((1.0 - at.x) / 0.22, 0.0, 1.0);
    vec3 color = at.x > 0.93 ? vec3(0.25, 0.2, 0.2) : at.x > 0.78 ? vec3(0.93, 0.8, 0.62) : at.x < -0.88 ? vec3(0.9, 0.55, 0.5) : paint;
    return lay(wood, color * (1.0 - 0.15 * step(0.02, -at.y)), max(abs(at.y) - thickness, abs(at.x) - 1.0));
}

// What a model maker leaves lying around the model.
vec3 withThings(vec3 wood, vec2 at)
{
    if (abs(length(at) - 5.0) > 2.4) return wood;
    wood = layDrawing(wood, turned(at - vec2(-4.6, 0.9), 0.3));
    wood = layPencil(wood, turned(at - vec2(-4.3, -1.1), -0.5), vec3(0.84, 0.33, 0.25));
    wood = layRuler(wood, turned(at - vec2(4.4, 1.5), -0.35));
    wood = layPencil(wood, turned(at - vec2(4.5, -0.3), 0.7), vec3(0.27, 0.6, 0.5));
    wood = layDrawing(wood, turned(at - vec2(1.2, -5.0), -1.2));
    return layRuler(wood, turned(at - vec2(-3.7, 4.3), 0.5));
}

Surface look()
{
    float plank = floor(place.x / 1.3 + 0.5);
    float across = fract(place.x / 1.3 + 0.5);
    float along = place.z + chance(plank) * 9.0;
    float wave = across * 18.0 + sin(along * 0.5 + plank * 2.0) * 3.0;
    float grain = sin(wave) + 0.6 * sin(wave * 2.7 + along * 0.8);
    float seam = smoothstep(0.0, 0.012, min(across, 1.0 - across));
    float shade = 0.94 + 0.08 * chance(plank + 3.0) + 0.011 * grain;

    float away = length(place.xz);
    shade *= mix(0.72, 1.0, seam) * mix(1.0, 0.8, smoothstep(1.5, 7.0, away));
    return Surface(withThings(_Color.rgb * shade, place.xz), 1.0 - smoothstep(4.0, 13.0, away), 0.03, 0.0, vec3(0));
}
