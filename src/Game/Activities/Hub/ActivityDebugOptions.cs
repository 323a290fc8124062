using Brenvale.Game.Framework;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Activities.Hub;

/// <summary>The debug tab of the activity hub.</summary>
public sealed class ActivityDebugOptions : IDebugOptions
{
    public void ShowTieIns()
    {
        TamberloManager.Instance.IsSwitchedOn = EntityModelManager.Instance.IsSwitchedOn = true;
        OverallActivityManager.Instance.OpenOverallActivityUI(OverallActivityType.Tamberlo);
    }

    /// <summary>Earns the tokens of every level that the limited collection counts.</summary>
    public void EarnCollectionTokens() => LimitedCollectManager.Instance.SendGetPuzzle(LimitedCollectManager.Instance.GetSyncLevelIds());

    public void ShowWorkshopWelfare() => UIManager.Instance.ShowUI(GameState.WelfareWorkShopPanel, UIGroup.SECOND);
}
