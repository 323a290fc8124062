//@ solid
// Painted wood, plaster, card: the look of everything that has no other.
uniform sampler2D _MainTex;
uniform vec4 _Color = vec4(1);
uniform vec4 _Glow = vec4(0);
uniform float _Gloss = 0.12;
uniform float _Rim = 0.35;

Surface look()
{
    vec3 color = read_MainTex(uv).rgb * tint.rgb * _Color.rgb;
    // A lamp shines in its own colour.
    vec3 glow = _Glow.rgb * color;
    return Surface(color, _Color.a, _Gloss, _Rim, glow * glow);
}
