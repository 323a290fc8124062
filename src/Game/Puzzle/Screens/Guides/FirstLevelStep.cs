namespace Brenvale.Game.Puzzle;

/// <summary>One step of the first level's guide. It is left out when its piece is not in the tray.</summary>
/// <param name="Facing">From where the piece's slot can be hit.</param>
internal sealed record FirstLevelStep(FirstLevelTask Task, string Piece, int? Text, Direction Facing = Direction.Direction_Front)
{
    public static IReadOnlyList<FirstLevelStep> All =>
    [
        new(FirstLevelTask.Place, "A2", TextId.FirstLevelDrag),
        new(FirstLevelTask.Scroll, "A6", TextId.FirstLevelScroll),
        new(FirstLevelTask.Place, "A6", TextId.FirstLevelPlace),
        new(FirstLevelTask.Turn, "A8", TextId.FirstLevelTurnRight, Direction.Direction_Left),
        new(FirstLevelTask.Place, "A8", null, Direction.Direction_Left),
        new(FirstLevelTask.Turn, "A3", TextId.FirstLevelTurnBack),
        new(FirstLevelTask.Place, "A3", TextId.FirstLevelNext),
        new(FirstLevelTask.Place, "A4", TextId.FirstLevelNext),
    ];
}
