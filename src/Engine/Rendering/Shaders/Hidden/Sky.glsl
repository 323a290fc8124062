//@ flat
// The room around the model maker's table: light from above, the table's warm top below the horizon.
uniform vec4 _Forward = vec4(0);
uniform vec4 _Right = vec4(0);
uniform vec4 _Up = vec4(0);
uniform vec4 _Top = vec4(1);
uniform vec4 _Horizon = vec4(1);
uniform vec4 _Table = vec4(1);

vec4 look()
{
    vec2 at = vec2(uv.x, 1.0 - uv.y) * 2.0 - 1.0;
    vec3 way = normalize(_Forward.xyz + _Right.xyz * at.x + _Up.xyz * at.y);
    vec3 above = mix(_Horizon.rgb, _Top.rgb, smoothstep(0.0, 0.5, way.y));
    vec3 color = mix(above, _Table.rgb, smoothstep(0.0, 0.45, -way.y));
    color *= 1.0 - 0.12 * dot(at, at) * 0.5;
    // A trace of grain hides the steps between neighbouring shades.
    float grain = fract(52.98 * fract(dot(gl_FragCoord.xy, vec2(0.0671, 0.00584)))) - 0.5;
    return vec4(color + grain / 255.0, 1);
}
