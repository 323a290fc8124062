/*
 * Picks the input for each screen it knows and shows the screen with it, reporting whether it did.
 */
namespace Brenvale.Game.Activities.Anniversary;

/// <summary>Opens the celebration's screens that need something to show.</summary>
public sealed class AnniversaryPlayerSetup : IPlayerSetup
{
    public bool TryOpen(GameState state)
    {
        // The tab is boxed here, so Anniversary is not null although its value is 0; null is left
        // for states not handled here.
        object? data = state switch
        {
            GameState.AnniversaryMainPanel => AnniversaryUIType.Anniversary,
            GameState.AnniversaryAllRewardPanel => AnniversaryManager.Instance.Data.arenaTokenTasks,
            GameState.AnniversaryLevelRewardPanel => PuzzleName.JordanTreasury,
            _ => null,
        };
        if (data is null) return false;

        UIManager.Instance.ShowUIWithInputData(state, state == GameState.AnniversaryMainPanel ? UIGroup.FIRST : UIGroup.SECOND, data);
        return true;
    }
}
