/*
 * Advance sets the morning hint's flag a hundred years ahead, whatever the stage; TryOpen returns
 * true only for the city dialogs it opens itself.
 */
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Home;

/// <summary>Opens the city dialogs for prepared players, and spares them the morning's hint.</summary>
public sealed class HomePlayerSetup : IPlayerSetup
{
    public void Advance(PlayerStage stage) => new DailyFlag(MorningHint.ShownKey).SetUntil(TimeManager.Now.AddYears(100));

    public bool TryOpen(GameState state)
    {
        // Kyoto steps in when no next city is left, so the dialogs get a real city.
        var (ui, city) = (UIManager.Instance, FirstWorldLocks.Next == City.None ? City.Kyoto : FirstWorldLocks.Next);
        switch (state)
        {
            case GameState.CityUnlockConfirmDialog or GameState.HowToGetPhotoDialog:
                ui.ShowUIWithInputData(state, UIGroup.SECOND, city);
                return true;
            case GameState.CommonDialogUnlockLevel:
                ui.ShowCityUnlock(city);
                return true;
            case GameState.MainUI or GameState.WorldChoicePanel or GameState.ExplorePanel:
                // Clears MyWorld away if it is open, but opens nothing, hence false.
                HomeUi.Close(GameState.MyWorld);
                return false;
            default:
                return false;
        }
    }
}
