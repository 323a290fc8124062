using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;
using Brenvale.Game.Kits;
using Brenvale.Game.Network;
using Brenvale.Game.Player;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.TreasureHunt;

/// <summary>The treasure hunt.</summary>
public sealed class TreasureHuntManager : PendingKitActivity<TreasureHuntManager>
{
    [Pending("treasure hunt")]
    public void LoadDataFromServer()
    {
    }

    /// <summary>The energy that VIP players get every day.</summary>
    [Pending("treasure hunt")]
    public int GetEnergyNumEveryDayByVip() => 30;

    [Pending("treasure hunt")]
    public bool IsTreasureHuntKit(Kit kit) => false;

    [Pending("treasure hunt")]
    public bool IsUnlockAll() => false;

    [Pending("treasure hunt")]
    public event Action<RemoteCallBackState, TreasureHuntBuyCasePropResData?>? BuyCasePropResDataAction;

    [Pending("treasure hunt")]
    public Action? UpdateGoodsNum;

    [Pending("treasure hunt")]
    public TreasureHuntBuyCasePropData GetTreasureHuntBuyCasePropData(GoodsType goods) =>
        new() { energySum = 50, consumeItemList = [new() { itemId = (int)GoodsType.Diamond, itemNum = 30 }] };

    /// <summary>Sells the one case above as a plain exchange, which lets the debug tab try its dialog.</summary>
    [Pending("treasure hunt")]
    public void RequestBuyCasePropData(int caseGoodsId, int count, bool isRetry)
    {
        var offer = GetTreasureHuntBuyCasePropData(GoodsType.Energy);
        offer.obtainItemList = [new() { itemId = (int)GoodsType.Energy, itemNum = offer.energySum }];
        OfferUi.Exchange(
            offer.consumeItemList[0].itemNum,
            (int)ThinkingDiamondsConsumeScene.Diamond_ExchangeScene,
            new GoodsItemData(GoodsType.Energy, offer.energySum),
            () => BuyCasePropResDataAction.Raise(RemoteCallBackState.SUCCESS, new TreasureHuntBuyCasePropResData { data = offer }));
    }
}
