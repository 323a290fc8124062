using Brenvale.ContentBuilder.Models.Geometry;

namespace Brenvale.ContentBuilder.Levels;

/// <summary>A level as its recipe tells it.</summary>
/// <param name="Tray">The pieces in the order of the tray.</param>
/// <param name="Previews">The name of an object with a see-through copy of each piece; empty for none.</param>
/// <param name="Ground">What stands there before the first piece.</param>
/// <param name="TitleYaw">How far round the model its title picture is taken.</param>
/// <param name="IsBig">The board of a whole kit, over which the camera pans.</param>
/// <param name="Sign">Shows the player's rank on a finished big level.</param>
internal sealed record Level(
    string Name, IReadOnlyList<Stage> Stages, IReadOnlyList<string> Tray, string Previews,
    Solid Ground, IReadOnlyList<Decoration> Decorations, float TitleYaw, bool IsBig, RankSign? Sign = null)
{
    public IEnumerable<Piece> Pieces => Stages.SelectMany(stage => stage.Pieces);

    /// <summary>The pieces that are no groups of others: the finished model has each of them once.</summary>
    public IEnumerable<Piece> Parts => Pieces.Where(piece => piece.Group is null);

    public IEnumerable<Clock> Clocks => Parts.SelectMany(piece => piece.Clocks);

    /// <summary>What moves in the finished model, by the ids of pieces and decorations.</summary>
    public IEnumerable<(string Id, Movement Movement)> Movements =>
        Parts.Select(piece => (piece.Id, piece.Movement)).Concat(Decorations.Select(item => (item.Id, item.Movement)))
            .Where(item => item.Movement is not null).Select(item => (item.Id, item.Movement!));

    /// <summary>All pieces that have to stand before one, directly or not.</summary>
    public IEnumerable<Piece> Before(Piece piece)
    {
        var ids = piece.After.Distinct().ToList();
        for (var i = 0; i < ids.Count; i++) ids.AddRange([.. Pieces.First(other => other.Id == ids[i]).After.Except(ids)]);
        return Pieces.Where(other => ids.Contains(other.Id));
    }

    /// <summary>The tray reads from a picture's name what its piece waits for: a stage, or another level.</summary>
    public string PictureNameOf(Piece piece) => piece switch
    {
        { Group: { } group } => $"{piece.Id}_{group}_gray",
        { Opener: > 0 } => $"{piece.Id}_{piece.Opener}_gray",
        _ => IsBig ? piece.Id + "_p_0" : piece.Id,
    };
}
