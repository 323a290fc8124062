//@ flat
// A picture with an edge and a shadow around all that is not transparent in it. Its triangles must reach as far as those do.
uniform sampler2D _MainTex;
uniform vec4 _Color = vec4(1);
uniform vec4 _OutlineColor = vec4(0, 0, 0, 1);
// The part of the texture that belongs to the picture: from the first two numbers to the others.
uniform vec4 _Area = vec4(0, 0, 1, 1);
// Pixels of the screen.
uniform float _Width = 1;
uniform vec2 _Shadow = vec2(0);

const int DIRECTIONS = 12;

vec4 own(vec2 at)
{
    bool isInside = all(greaterThanEqual(at, _Area.xy)) && all(lessThanEqual(at, _Area.zw));
    return isInside ? read_MainTex(at) : vec4(0);
}

float around(vec2 at, mat2 pixel)
{
    float most = own(at).a;
    for (int i = 0; i < DIRECTIONS; i++)
    {
        float angle = 6.2831853 * float(i) / float(DIRECTIONS);
        most = max(most, own(at + pixel * vec2(cos(angle), sin(angle)) * _Width).a);
    }

    return most;
}

vec4 look()
{
    // How far the texture moves on from one pixel of the screen to the next.
    mat2 pixel = mat2(dFdx(uv), dFdy(uv));
    vec4 picture = own(uv) * tint * multiplied(_Color);
    float behind = max(around(uv, pixel), around(uv - pixel * _Shadow, pixel));
    return picture + multiplied(_OutlineColor) * behind * tint.a * (1.0 - picture.a);
}
