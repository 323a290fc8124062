namespace Brenvale.Engine;

/// <summary>The batch key: what triangles must share to be drawn in one call.</summary>
internal readonly record struct FlatKey(Texture? Texture, UniformBlock Look, PixelBox? Clip, DrawState State)
{
    public bool Matches(in FlatKey other) =>
        ReferenceEquals(Texture, other.Texture) && ReferenceEquals(Look, other.Look) && State == other.State && Clip == other.Clip;
}
