namespace Brenvale.ContentBuilder.Models.Light;

/// <summary>What a ray met first.</summary>
/// <param name="Distance">How far away it is, or how far the ray went when it met nothing.</param>
/// <param name="Thing">The number of the thing; 0 for none.</param>
/// <param name="IsBehind">The ray met a surface from behind: it began inside something.</param>
internal readonly record struct RayHit(float Distance, short Thing, bool IsBehind)
{
    public bool IsMet => Thing != 0;
}
