//@ flat
// Only the depth is kept.

vec4 look()
{
    return vec4(0);
}
