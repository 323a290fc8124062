//@ solid blended
// A mark painted on the ground that slowly pulses; the opacity of its corners says how strong it is.
uniform vec4 _Color = vec4(1);

Surface look()
{
    float pulse = 0.82 + 0.18 * sin(SECONDS * 2.6);
    return Surface(vec3(0), _Color.a * openness * pulse, 0.0, 0.0, _Color.rgb * _Color.rgb);
}
