/*
 * Lays a mark on the board under the piece of each slot that waits for no other piece. Add looks
 * for a mark the slot already has or lets Make build one from the outline that OutlineOf finds,
 * then sets its place and ink. It can run again on the same slots without doubling their marks.
 */
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Marks the place of every piece on a big kit's board, which has no drawing to go by.</summary>
internal static class KitFootprints
{
    private const int DirectionCount = 24;

    // Pieces stand a little sunk into the board.
    private const float Lift = 0.03f;
    private static readonly Vector2[] Directions = [.. Enumerable.Range(0, DirectionCount).Select(DirectionAt)];
    private static readonly Color Ink = new(0.42f, 0.26f, 0.12f, 0.7f);

    public static void Add(IEnumerable<AssemblyController> slots)
    {
        var ink = new Material("Mark") { Color = Ink };
        foreach (var slot in slots.Where(slot => slot.HideObjList.Count == 0))
        {
            if (slot.ItemObj.OrNone()?.Get<MeshRenderer>() is not { Mesh: { } mesh } piece) continue;
            var mark = slot.HideObjFinishList.Find(item => item.Get<Footprint>() != null).OrNone() ?? Make(slot, mesh);
            mark.Position = piece.Owner.Position with { Y = piece.Bounds.Min.Y + Lift };
            mark.GetOrAdd<MeshRenderer>().SharedMaterial = ink;
        }
    }

    private static Vector2 DirectionAt(int number)
    {
        // The half step keeps the directions off the axes: the first lies 7.5 degrees from Z
        // towards X. Along an axis, two corners of an aligned box would tie.
        var (sin, cos) = MathF.SinCos(MathF.Tau * (number + 0.5f) / DirectionCount);
        return new Vector2(sin, cos);
    }

    private static SceneObject Make(AssemblyController slot, Mesh piece)
    {
        var mark = new SceneObject(slot.Name + "_footprint", slot.Owner.Parent);
        mark.SetActive(false);
        mark.Add<Footprint>().Outline = [.. OutlineOf(piece).SelectMany(corner => new[] { corner.X, corner.Y })];
        mark.SetActive(!slot.IsFilled);
        // Add searches this list, so a second call finds this mark and reuses it.
        slot.HideObjFinishList.Add(mark);
        return mark;
    }

    /// <summary>The corners that lie farthest out in evenly spread directions.</summary>
    private static IEnumerable<Vector2> OutlineOf(Mesh piece)
    {
        Span<(float Distance, Vector2 Corner)> farthest = stackalloc (float, Vector2)[Directions.Length];
        // Minus infinity lets the first vertex win even where its distance is negative.
        farthest.Fill((float.NegativeInfinity, default));
        foreach (ref readonly var vertex in piece.Vertices)
        {
            var corner = new Vector2(vertex.Position.X, vertex.Position.Z);
            for (var i = 0; i < farthest.Length; i++)
            {
                var distance = Vector2.Dot(corner, Directions[i]);
                if (distance > farthest[i].Distance) farthest[i] = (distance, corner);
            }
        }

        // The corners come in turning order, and one that wins several directions appears once: an
        // aligned box gives 4, not 24.
        return farthest.ToArray().Select(found => found.Corner).Distinct();
    }
}
