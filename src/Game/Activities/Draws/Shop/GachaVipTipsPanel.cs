using Brenvale.Engine;
using Brenvale.Game.Player;
using Brenvale.Game.Store;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Activities.Draws;

/// <summary>Says that an offer is for VIP players, and leads to the month card or the subscription.</summary>
public sealed class GachaVipTipsPanel : Component
{
    private static GameState? Target => VipDataManager.Instance.IsMonthCardOpened()
        ? PlayerDataManager.Instance.IsShowMonthCardInfo() ? GameState.VipBannerPopPanel : null
        : SubscriptionDataManager.Instance.IsOpened() ? GameState.SubscriptionPoplPanel : null;

    private void OnGotoBtnClick()
    {
        if (Target is not { } target) return;

        CloseUI();
        UIManager.Instance.ShowUI(target, UIGroup.SECOND);
    }

    private void CloseUI() => UIManager.Instance.HideUI(GameState.GachaVipTipsPanel);
}
