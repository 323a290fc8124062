//@ flat
// A picture as it is; on models, a surface that no light touches.
uniform sampler2D _MainTex;
uniform vec4 _Color = vec4(1);

vec4 look()
{
    return read_MainTex(uv) * tint * multiplied(_Color);
}
