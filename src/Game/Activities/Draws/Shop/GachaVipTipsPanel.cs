using Brenvale.Engine;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.Draws;

/// <summary>Says that an offer is for VIP players, and leads to the month card or the subscription.</summary>
public sealed class GachaVipTipsPanel : Component
{
    private void OnGotoBtnClick()
    {
        if (VipOffer.State == GameState.NONE) return;

        CloseUI();
        VipOffer.Open();
    }

    private void CloseUI() => UIManager.Instance.HideUI(GameState.GachaVipTipsPanel);
}
