//@ solid blended
// A piece that is not there yet: clear in the middle, drawn by its edges.
uniform vec4 _Color = vec4(0.62, 0.82, 1, 0.35);
uniform float _Edge = 0.9;

Surface look()
{
    float slant = 1.0 - abs(dot(normalize(normal), normalize(EYE - place)));
    float alpha = mix(_Color.a, _Edge, slant * slant);
    return Surface(_Color.rgb, alpha, 0.2, 0.6, _Color.rgb * _Color.rgb * 0.35);
}
