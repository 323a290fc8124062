/*
 * Opens the festival's hub on the given tab, through a step handed to UIManager.GoTo that closes
 * the main screen before it shows the hub.
 */
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Festival;

/// <summary>The way into the festival's hub.</summary>
public sealed partial class FestivalManager
{
    public void ShowFestivalUIByType(FestivalUIType type) => UIManager.Instance.GoTo(() =>
    {
        HomeUi.Close(GameState.MainUI);
        UIManager.Instance.ShowUIWithInputData(GameState.FestivalMainPanel, UIGroup.FIRST, type);
    });
}
