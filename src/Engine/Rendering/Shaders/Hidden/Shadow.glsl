//@ flat
// How far the main light reaches. The depth is bent both ways, so that averages of it still tell near from far.

vec4 look()
{
    float far = exp(40.0 * (gl_FragCoord.z - 1.0));
    float near = exp(-40.0 * gl_FragCoord.z);
    return vec4(far, far * far, near, near * near);
}
