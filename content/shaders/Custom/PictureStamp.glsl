//@ flat
// A picture with the logo, a QR code and a rank sign on it. Boxes are left, top, width and height; an empty one shows nothing.
uniform sampler2D _MainTex;
uniform sampler2D _GridTexGrid;
uniform sampler2D _QRCodeTex;
uniform sampler2D _Sign;
uniform vec4 _LogoBox = vec4(0);
uniform vec4 _QRCodeBox = vec4(0);
uniform vec4 _SignBox = vec4(0);

vec2 inBox(vec4 box)
{
    return (uv - box.xy) / max(box.zw, vec2(0.000001));
}

vec4 over(vec4 below, vec4 mark, vec2 at)
{
    mark *= step(0.0, min(at.x, at.y)) * step(max(at.x, at.y), 1.0);
    return mark + below * (1.0 - mark.a);
}

vec4 look()
{
    vec4 color = over(read_MainTex(uv), read_GridTexGrid(inBox(_LogoBox)), inBox(_LogoBox));
    color = over(color, read_QRCodeTex(inBox(_QRCodeBox)), inBox(_QRCodeBox));
    return over(color, read_Sign(inBox(_SignBox)), inBox(_SignBox));
}
