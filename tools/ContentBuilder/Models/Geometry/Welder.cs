/*
 * Rebuilds a solid so that triangles share a corner wherever position, normal, colour, Uv and
 * openness agree after rounding. Corners are reached through the triangles, so those that no
 * triangle uses are left behind, and the given solid stays as it is.
 */
using System.Numerics;

namespace Brenvale.ContentBuilder.Models.Geometry;

/// <summary>Merges equal vertices.</summary>
internal static class Welder
{
    /// <summary>Makes one corner of all that are the same.</summary>
    public static Solid Weld(Solid solid)
    {
        var welded = new Solid();
        var numbers = new Dictionary<Corner, int>(solid.Corners.Count);
        // Several triangles share a corner, which is rounded and looked up only once.
        var renumbered = new int?[solid.Corners.Count];
        foreach (var (material, triangles) in solid.Triangles)
        {
            var list = welded.ListOf(material);
            list.Capacity = triangles.Count;
            foreach (var old in triangles) list.Add(renumbered[old] ??= NumberOf(Round(solid.Corners[old])));
        }

        return welded;

        int NumberOf(Corner corner)
        {
            // The number offered is the one that the corner gets if it is new.
            if (!numbers.TryAdd(corner, welded.Corners.Count)) return numbers[corner];
            welded.Corners.Add(corner);
            return welded.Corners.Count - 1;
        }
    }

    /// <summary>
    /// Positions snap to 0.00001: 0.123456 becomes 0.12346. Uv and Openness are not rounded and
    /// must match exactly.
    /// </summary>
    private static Corner Round(Corner corner) => corner with
    {
        Position = Round(corner.Position, 1e5f),
        Normal = Round(corner.Normal, 500),
        Color = Round(Vector3.Clamp(corner.Color, Vector3.Zero, Vector3.One), 255),
    };

    private static Vector3 Round(Vector3 value, float steps) =>
        new(MathF.Round(value.X * steps) / steps, MathF.Round(value.Y * steps) / steps, MathF.Round(value.Z * steps) / steps);
}
