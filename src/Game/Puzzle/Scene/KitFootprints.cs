using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Marks the place of every piece on a big kit's board, which has no drawing to go by.</summary>
internal static class KitFootprints
{
    private const int Directions = 24;

    // Pieces stand a little sunk into the board.
    private const float Lift = 0.03f;
    private static readonly Color Ink = new(0.42f, 0.26f, 0.12f, 0.7f);

    public static void Add(IEnumerable<AssemblyController> slots)
    {
        var ink = new Material("Mark") { Color = Ink };
        foreach (var slot in slots.Where(slot => slot.hideObjList.Count == 0))
        {
            if (slot.itemObj.OrNone()?.Get<MeshRenderer>() is not { Mesh: { } mesh } piece) continue;
            var mark = slot.hideObjFinishList.Find(item => item.Get<Footprint>() != null).OrNone() ?? Make(slot, mesh);
            mark.Position = piece.Owner.Position with { Y = piece.Bounds.Min.Y + Lift };
            mark.GetOrAdd<MeshRenderer>().SharedMaterial = ink;
        }
    }

    private static SceneObject Make(AssemblyController slot, Mesh piece)
    {
        var mark = new SceneObject(slot.Name + "_footprint", slot.Owner.Parent);
        mark.SetActive(false);
        mark.Add<Footprint>().Outline = [.. OutlineOf(piece).SelectMany(corner => new[] { corner.X, corner.Y })];
        mark.SetActive(!slot.isAssemblyFinish);
        slot.hideObjFinishList.Add(mark);
        return mark;
    }

    private static IEnumerable<Vector2> OutlineOf(Mesh piece)
    {
        var points = piece.Vertices.ToArray().Select(vertex => new Vector2(vertex.Position.X, vertex.Position.Z)).Distinct().ToList();
        return Enumerable.Range(0, Directions).Select(i => MathF.Tau * (i + 0.5f) / Directions)
            .Select(angle => points.MaxBy(point => point.X * MathF.Sin(angle) + point.Y * MathF.Cos(angle))).Distinct();
    }
}
