//@ flat
// Light that adds to what lies behind it: sparks, rays, shine.
uniform sampler2D _MainTex;
uniform vec4 _Color = vec4(1);

vec4 look()
{
    return vec4((read_MainTex(uv) * tint * multiplied(_Color)).rgb, 0);
}
