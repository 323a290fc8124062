namespace Brenvale.Game.Progress;

/// <summary>Gives the rich player tasks to claim, and opens the gift dialog with a box.</summary>
public sealed class TaskPlayerSetup : IPlayerSetup
{
    public void Advance(PlayerStage stage)
    {
        if (stage == PlayerStage.Rich) TaskDebugOptions.Report(DailyTaskNewType.CompleteModels, 3);
    }

    public bool TryOpen(GameState state)
    {
        if (state is not (GameState.DailyTaskPanel or GameState.DailyTaskGiftRewardPanel)) return false;
        UIManager.Instance.ShowUIWithInputData(state, UIGroup.SECOND, DailyTaskManager.Instance.GetPlayerTaskGiftDataList()[0]);
        return true;
    }
}
