//@ flat
// A picture without its colours: what is locked or not yet there.
uniform sampler2D _MainTex;
uniform vec4 _Color = vec4(1);

vec4 look()
{
    vec4 color = read_MainTex(uv) * tint * multiplied(_Color);
    return vec4(vec3(lightness(color.rgb)), color.a);
}
