//@ solid unlit
// Scenery that turns with the camera: its light turns with it, and a haze keeps it paler than the model in front.
uniform vec4 _Haze = vec4(1, 0.96, 0.88, 0.16);

Surface look()
{
    vec3 own = normalize(normal.x * uObject[3].xyz + normal.y * uObject[4].xyz + normal.z * uObject[5].xyz);
    float light = (0.84 + 0.22 * dot(own, vec3(-0.45, 0.65, -0.6))) * mix(0.8, 1.0, openness);
    vec3 color = mix(tint.rgb * light, _Haze.rgb, _Haze.a);
    return Surface(vec3(0), 1.0, 0.0, 0.0, color * color);
}
