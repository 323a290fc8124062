//@ flat
// The wish tree on paper, with a banner above it and a couplet on either side.
uniform sampler2D _MainTex;
uniform sampler2D _HorizontalBatch;
uniform sampler2D _Left;
uniform sampler2D _Right;

vec4 over(vec4 below, vec4 mark, vec2 at)
{
    mark *= step(0.0, min(at.x, at.y)) * step(max(at.x, at.y), 1.0);
    return mark + below * (1.0 - mark.a);
}

vec4 look()
{
    vec2 tree = (uv - vec2(0.17, 0.22)) / vec2(0.66, 0.66);
    vec2 banner = (uv - vec2(0.28, 0.04)) / vec2(0.44, 0.11);
    vec2 left = (uv - vec2(0.04, 0.2)) / vec2(0.11, 0.7);
    vec2 right = (uv - vec2(0.85, 0.2)) / vec2(0.11, 0.7);
    vec4 color = over(vec4(1.0, 0.95, 0.86, 1.0), read_MainTex(tree), tree);
    color = over(color, read_HorizontalBatch(banner), banner);
    return over(over(color, read_Left(left), left), read_Right(right), right);
}
