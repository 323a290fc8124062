using System.Numerics;
using Brenvale.ContentBuilder.Models.Geometry;
using Brenvale.Engine;

namespace Brenvale.ContentBuilder.Levels;

/// <summary>One piece of a level: what the player finds in the tray and puts into its slot.</summary>
internal sealed class Piece
{
    /// <summary>Group letter and number: the name of its slot and of its picture.</summary>
    public required string Id { get; init; }

    /// <summary>The stage that this piece is made of, if it is one that was put together before.</summary>
    public string? Group { get; init; }

    /// <summary>The number of the level that has to be finished before this piece can be used; 0 for none.</summary>
    public int Opener { get; init; }

    /// <summary>The box around it, where it stands.</summary>
    public required (Vector3 Min, Vector3 Max) Bounds { get; init; }

    /// <summary>Its triangles, around <see cref="Middle"/>.</summary>
    public required Solid Solid { get; set; }

    /// <summary>The same without the hands of its clocks, which move in the finished model.</summary>
    public required Solid StillSolid { get; init; }

    public required IReadOnlyList<Clock> Clocks { get; init; }

    /// <summary>On the grid of vertices, so that the piece and the same part of the finished model take the space of one.</summary>
    public Vector3 Middle => MiddleOf(Bounds);

    /// <summary>The sides from which it is well seen, and its slot can be hit.</summary>
    public Side From { get; set; }

    /// <summary>Further sides from which its slot can be hit.</summary>
    public Side OpenFrom { get; set; }

    /// <summary>The pieces that hide its slot from some of the further sides while they stand.</summary>
    public List<(Side Side, IReadOnlyList<string> Pieces)> Covers { get; } = [];

    /// <summary>The side that the recipe names first, from which the tray shows the piece if it is not seen edge-on there.</summary>
    public Side FirstSide { get; init; }

    /// <summary>The sides from which it vanishes, because it would hide what lies behind it.</summary>
    public Side Away { get; init; }

    /// <summary>The pieces that have to stand before it.</summary>
    public required IReadOnlyList<string> After { get; init; }

    /// <summary>The pieces that it may stand in.</summary>
    public required IReadOnlyList<string> Joins { get; init; }

    /// <summary>How it moves in the finished model; null when it stands still.</summary>
    public Movement? Movement { get; init; }

    public Matrix4x4 Place => Matrix4x4.CreateTranslation(Middle);

    public static Vector3 MiddleOf((Vector3 Min, Vector3 Max) bounds) => ModelFile.ToGrid((bounds.Min + bounds.Max) / 2);
}
