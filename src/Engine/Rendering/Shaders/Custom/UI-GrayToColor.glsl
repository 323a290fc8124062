//@ flat
// Goes over from a grey picture to the coloured one.
uniform sampler2D _MainTex;
uniform sampler2D _GrayTex;
uniform vec4 _Color = vec4(1);
uniform float _Progress = 0;

vec4 look()
{
    return mix(read_GrayTex(uv), read_MainTex(uv), clamp(_Progress, 0.0, 1.0)) * tint * multiplied(_Color);
}
