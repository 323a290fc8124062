using Brenvale.Engine;
using Brenvale.Game.Activities.Festival;
using Brenvale.Game.Network;

namespace Brenvale.Game.Store;

/// <summary>Shows one of the festival's two entries on the diamond tab: its limited gifts or its diamond cards.</summary>
public sealed class StoreFestivalEntries : Component
{
    public FestivalPurchaseLimitItem festivalPurchaseLimitItem = null!;
    public Anniversary2PurchaseLimitItem festivalLimitedPurchaseItem = null!;

    private static FestivalManager Festival => FestivalManager.Instance;

    protected override void OnCreated()
    {
        this.Listen<RemoteCallBackState, FestivalGlobalCfgRes?>(
            h => Festival.OnFestivalConfigResDataAction += h, h => Festival.OnFestivalConfigResDataAction -= h, OnConfig);
        this.Listen(
            h => Festival.OnRefreshMainUiAction += h,
            h => Festival.OnRefreshMainUiAction -= h,
            () => ShowDiamondCards(Festival.configData));
    }

    private void OnConfig(RemoteCallBackState state, FestivalGlobalCfgRes? reply)
    {
        if (reply?.data is not { } data) festivalPurchaseLimitItem.Owner.SetActive(false);
        else if (Festival.IsPurchaseItemActivedInCurVersion())
            festivalLimitedPurchaseItem.Owner.SetActive(Festival.IsShowLimitedPurchaseItem());
        else if (Festival.IsLimitedPurchaseItemActivedInCurVersion()) ShowDiamondCards(data);
    }

    private void ShowDiamondCards(FestivalConfigData? data)
    {
        var isShown = Festival.IsShowFestivalPurchaseLimitItem();
        festivalPurchaseLimitItem.Owner.SetActive(isShown);
        if (isShown) festivalPurchaseLimitItem.Refresh(data);
    }
}
