namespace Brenvale.Game.Store;

/// <summary>The screen that sells VIP, which is the month card.</summary>
public static class VipOffer
{
    /// <summary>Nothing while it is not on sale.</summary>
    public static GameState State =>
        VipDataManager.Instance.IsMonthCardOpened() && PlayerDataManager.Instance.IsShowMonthCardInfo()
            ? GameState.VipBannerPopPanel
            : GameState.NONE;

    public static void Open()
    {
        if (State is var state and not GameState.NONE) UIManager.Instance.ShowUI(state, UIGroup.SECOND);
    }
}
