/*
 * Closes the main screen before showing the hub on the requested tab, both inside the callback
 * handed to GoTo.
 */
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Anniversary;

/// <summary>The way into the celebration's hub.</summary>
public sealed partial class AnniversaryManager
{
    public void ShowAnniversaryUIByType(AnniversaryUIType tab) => UIManager.Instance.GoTo(() =>
    {
        HomeUi.Close(GameState.MainUI);
        UIManager.Instance.ShowUIWithInputData(GameState.AnniversaryMainPanel, UIGroup.FIRST, tab);
    });
}
