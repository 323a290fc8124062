//@ solid blended
// A wooden table: planks that lose themselves in the distance.
uniform vec4 _Color = vec4(1);

float chance(float number)
{
    return fract(number * 0.618 + number * number * 0.137);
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
    return Surface(_Color.rgb * shade, 1.0 - smoothstep(4.0, 13.0, away), 0.03, 0.0, vec3(0));
}
