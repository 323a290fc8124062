using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>The limited offer in use, which announces itself once a day, or once a week while its end is far away.</summary>
public sealed class LimitedPurchaseManager()
    : LimitedPurchase<LimitedPurchaseManager>(8, Kit.DinosaurEmpire, PayProductEnum.coinkitLimitedDinosaur)
{
    internal const string ShownKey = "limitedPurchaseTimeKey";
    private const int LevelsBeforePopUp = 5;
    private const int DaysOfCalm = 7;

    public override void InitLocalData() =>
        PopupWindowManager.Instance.Offer(GameState.LimitedPurchasePopPanel, TryShowPopUp, true);

    public override bool IsMustReleaseLimited() => GameReleaseManager.Instance.GetCurVerLimitRelease();

    /// <summary>Whether any cycle features the kit, also a future one.</summary>
    public bool KitIsInActivity(Kit kit) => Cycles.Any(row => row.KitId == (int)kit);

    public bool TryShowPopUp()
    {
        if (PlayerData.FinishLevelNum < LevelsBeforePopUp || !IsActive() || IsKitUnlockAll()) return false;
        var quietSince = TimeManager.Now.Date.AddDays(IsEndInSight ? -1 : -DaysOfCalm);
        if (!PlayerData.CanShowActivityPanelAboutMainUi() || UserData.GetDataTime(ShownKey, null, KeyStore.Account)?.Date > quietSince)
            return false;

        Panels.ShowUI(GameState.LimitedPurchasePopPanel, UIGroup.SECOND);
        UserData.SetDataTime(ShownKey, TimeManager.Now, KeyStore.Account);
        return true;
    }
}
