//@ flat over
// Light that spills over the edges of what is bright. The passes are: bright parts at half the size, half of half, back to
// the double size, onto the picture, and the light alone.
uniform sampler2D _MainTex;
// Where light begins to spill, where the soft knee below that starts, its width, and the factor of its curve.
uniform vec4 _Filter = vec4(1, 0.5, 1, 0.5);
uniform float _Intensity = 1;

vec3 box(float reach)
{
    vec2 far = reach / vec2(textureSize(_MainTex, 0));
    return (read_MainTex(uv - far).rgb + read_MainTex(uv + far).rgb
        + read_MainTex(uv + vec2(far.x, -far.y)).rgb + read_MainTex(uv + vec2(-far.x, far.y)).rgb) / 4.0;
}

vec3 brightPart(vec3 color)
{
    float brightness = max(color.r, max(color.g, color.b));
    float knee = clamp(brightness - _Filter.y, 0.0, _Filter.z);
    return color * max(knee * knee * _Filter.w, brightness - _Filter.x) / max(brightness, 0.00001);
}

// Opaque pixels replace what is there, half transparent ones mix with it, and transparent ones add to it. Mixing keeps the
// light as strong as it was, however far it reaches.
vec4 look()
{
#if PASS == 0
    return vec4(brightPart(box(1.0)), 1);
#elif PASS == 1
    return vec4(box(1.0), 1);
#elif PASS == 2
    return vec4(box(0.5), 1) * 0.5;
#elif PASS == 3
    return vec4(box(0.5) * _Intensity, 0);
#else
    return vec4(box(0.5) * _Intensity, 1);
#endif
}
