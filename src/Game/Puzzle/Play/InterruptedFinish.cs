using Brenvale.Engine;
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Puzzle;

/// <summary>
/// Completes, at the next login, a first finish that the end of the game has interrupted. Its record is stored before the level's
/// finish flag, so a level that counts as finished always gets its counters, its city and its coins.
/// </summary>
internal static class InterruptedFinish
{
    private static readonly StoredText stored = new("FinishUnderWay");

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    public static void Begin(PuzzleName level, int coins, int completions)
    {
        stored.Value = Json.Write(new Record(level, Player.GetLevelCompleteCount() + completions));
        LevelCoins.SetUnclaimed(level, coins);
    }

    public static void End()
    {
        // The cleared progress is the device's, and only the record could clear it again.
        App.Current.Get<Settings>().SaveAgainstKill();
        stored.Value = "";
    }

    public static void Complete()
    {
        // A login in the middle of a level has interrupted nothing.
        if (PuzzleManager.Instance.IsEnterBattle) return;

        CompleteStored();
        foreach (var stairs in ActivityManagers.All<StairActivity>()) stairs.FinishKitModels();
        LevelCoins.PayAllUnclaimed();
    }

    /// <summary>
    /// Books the first finish of a level that was built in an event. Its coins wait for <see cref="LevelCoins.PayAllUnclaimed"/>.
    /// </summary>
    public static void Book(PuzzleName level)
    {
        if (Player.GetFinishStatus(level) || Player.GetLevelDataById(level) is not { } data) return;

        Begin(level, LevelCoins.For(data.PieceNum), OrdinaryPlay.Instance.CompletionsOf(level));
        Player.SetFinishStatus(level, true);
        CompleteStored();
    }

    private static void CompleteStored()
    {
        if (stored.ReadRecord<Record>() is { } finish && Player.GetFinishStatus(finish.Level))
        {
            if (finish.CompleteCount - Player.GetLevelCompleteCount() is > 0 and var missing) Player.AddLevelCompleteCount(missing);
            Player.SetPuzzleProgress(finish.Level, "");
            PuzzleManager.LevelFinish.RecordCityAndKit(finish.Level, isForAchievement: true);
        }

        End();
    }

    private sealed record Record(PuzzleName Level, int CompleteCount);
}
