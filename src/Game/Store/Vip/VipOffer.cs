namespace Brenvale.Game.Store;

/// <summary>The screen that sells VIP: the month card, or the subscription where there is no card.</summary>
public static class VipOffer
{
    /// <summary>Nothing while neither is on sale.</summary>
    public static GameState State
    {
        get
        {
            if (VipDataManager.Instance.IsMonthCardOpened())
                return PlayerDataManager.Instance.IsShowMonthCardInfo() ? GameState.VipBannerPopPanel : GameState.NONE;
            return SubscriptionDataManager.Instance.IsOpened() ? GameState.SubscriptionPoplPanel : GameState.NONE;
        }
    }

    public static void Open()
    {
        if (State is var state and not GameState.NONE) UIManager.Instance.ShowUI(state, UIGroup.SECOND);
    }
}
