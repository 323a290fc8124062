//@ flat
// The model in front of what the device's camera sees.
uniform sampler2D _MainTex;
uniform sampler2D _GridTexGrid;
uniform float _RotatingZ = 0;

vec4 look()
{
    float angle = radians(_RotatingZ);
    vec2 upright = mat2(cos(angle), -sin(angle), sin(angle), cos(angle)) * (uv - 0.5) + 0.5;
    vec4 model = read_GridTexGrid(uv);
    return model + vec4(read_MainTex(upright).rgb, 1.0) * (1.0 - model.a);
}
