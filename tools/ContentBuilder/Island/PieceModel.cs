using Brenvale.ContentBuilder.Levels;
using Brenvale.ContentBuilder.Models;
using Brenvale.Engine;

namespace Brenvale.ContentBuilder.Island;

/// <summary>The model of a piece, in the units of its recipe.</summary>
/// <param name="Root">Has a node for all that stands still, one for each moving part, and one for the plate below.</param>
/// <param name="Movements">By the names of the moving parts.</param>
/// <param name="Bounds">Around all but the plate.</param>
/// <param name="Scale">From the recipe's units to those of the scene.</param>
internal sealed record PieceModel(ModelNode Root, IReadOnlyDictionary<string, Movement> Movements, Box3 Bounds, float Scale)
{
    public const string Still = "Still";
    public const string Plate = "Ground";
}
