using Brenvale.ContentBuilder.Models;

namespace Brenvale.ContentBuilder.Levels;

/// <summary>A level as its recipe tells it.</summary>
/// <param name="Tray">The pieces in the order of the tray.</param>
/// <param name="Previews">The name of an object with a see-through copy of each piece; empty for none.</param>
/// <param name="Decoration">What only the finished model has.</param>
/// <param name="TitleYaw">How far round the model its title picture is taken.</param>
internal sealed record Level(
    string Name, IReadOnlyList<Stage> Stages, IReadOnlyList<string> Tray, string Previews, ModelNode Decoration, float TitleYaw)
{
    public IEnumerable<Piece> Pieces => Stages.SelectMany(stage => stage.Pieces);

    /// <summary>The pieces that are no groups of others: the finished model has each of them once.</summary>
    public IEnumerable<Piece> Parts => Pieces.Where(piece => piece.Group is null);
}
