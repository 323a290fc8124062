namespace Brenvale.Game.Tower;

/// <summary>
/// Turns the id of an activity into that of its board, and back. Activities whose ids overlap have their boards in ranges of their own.
/// </summary>
public static class RankListIdentifierManager
{
    public static int GetRankListIdentifierID(ActivityIdentifierType type, int activity) =>
        activity > LastShared(type) ? activity + (int)type : activity;

    /// <summary>Up to this id, boards keep the number of their activity.</summary>
    private static int LastShared(ActivityIdentifierType type) => type switch
    {
        ActivityIdentifierType.ClimbTowerPlayerRankList => 1,
        ActivityIdentifierType.PuzzleModelRankList => 4,
        _ => 0,
    };
}
