using System.Numerics;
using Brenvale.ContentBuilder.Models;

namespace Brenvale.ContentBuilder.Levels;

/// <summary>How large the box is that a held piece has to hit.</summary>
internal static class SlotSize
{
    // Half a finger's width beside its place a piece still hits its slot, however flat or small it is, but not over the next window.
    private static readonly Vector3 Least = new(0.55f);

    // Nothing tells where exactly on the grass a cow stands, and the board of a kit is seen from further away.
    private static readonly Vector3 LeastFree = new(1);
    private static readonly Vector3 Margin = new(0.15f);

    /// <param name="first">The piece that the stage begins with.</param>
    public static Vector3 Of(Level level, Piece piece, Piece first)
    {
        var isFree = level.IsBig || piece.After.All(id => id == first.Id);
        var (min, max) = piece.Solid.Bounds();
        return Vector3.Max(max - min + Margin * 2, isFree ? LeastFree : Least);
    }
}
