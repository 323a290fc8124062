//@ flat
// Mixes neighbours, across in the first pass, upward in the second.
uniform sampler2D _MainTex;
uniform float _Pixel = 0;

vec4 look()
{
#if PASS == 0
    vec2 way = vec2(_Pixel, 0);
#else
    vec2 way = vec2(0, _Pixel);
#endif
    // Between two pixels the GPU mixes them for us: five readings weigh nine of them.
    return read_MainTex(uv) * 0.22703
        + (read_MainTex(uv + way * 1.38462) + read_MainTex(uv - way * 1.38462)) * 0.31622
        + (read_MainTex(uv + way * 3.23077) + read_MainTex(uv - way * 3.23077)) * 0.07027;
}
