using Brenvale.Engine;
using Brenvale.Game.Activities.TreasureHunt;
using Brenvale.Game.Framework;
using Brenvale.Game.Kits;
using Brenvale.Game.Network;
using Brenvale.Game.Player;
using Brenvale.Game.Ui;
using Brenvale.Protocol;
using static Brenvale.Game.Store.OfferUi;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>Sells a case of energy for the treasure hunt, at the price that its server sets.</summary>
public sealed class BuyEnergyDialog : DataPanelBase
{
    private TreasureHuntBuyCasePropData? offer;
    private CBagItem? paid;

    public Text infoTxt = null!;

    private static TreasureHuntManager Hunt => TreasureHuntManager.Instance;

    private CBagItem Cost => offer!.consumeItemList[0];

    public override void Init(object? data)
    {
        if (data is not TreasureHuntBuyCasePropData { consumeItemList.Count: > 0 } next) return;
        offer = next;
        infoTxt.Text = Texts.Get(TextId.StoreEnergyOffer, Cost.itemNum, NameOf((GoodsType)Cost.itemId), next.energySum);
    }

    public override void Reset()
    {
    }

    public void OnBuyClick()
    {
        if (offer is null) return;
        paid = Cost;
        if (CanPay((GoodsType)Cost.itemId, Cost.itemNum)) Hunt.RequestBuyCasePropData(offer.caseGoodsId, 1, false);
        else OfferCurrency((GoodsType)Cost.itemId);
    }

    public void OnCancelClick() => Panels.HideUI(GameState.BuyEnergyDialog);

    protected override void OnCreated() => this.Listen<RemoteCallBackState, TreasureHuntBuyCasePropResData?>(
        h => Hunt.BuyCasePropResDataAction += h, h => Hunt.BuyCasePropResDataAction -= h, OnReply);

    protected override void OnDestroyed() => Hunt.UpdateGoodsNum.Raise();

    private void OfferCurrency(GoodsType currency)
    {
        var pack = CoinPack.For(1);
        if (currency == GoodsType.Diamond) OfferDiamonds(Cost.itemNum);
        else
        {
            Panels.Show<BuyCoinDialog>(GameState.BuyCoinDialog, UIGroup.SECOND)
                ?.Init(buyFailCallBack: () => OfferDiamonds(pack.Diamonds), coinNum: pack.Coins, diamondNum: pack.Diamonds);
        }
    }

    private void OnReply(RemoteCallBackState state, TreasureHuntBuyCasePropResData? reply)
    {
        if (state != RemoteCallBackState.SUCCESS || reply is null)
        {
            OfferRetry(TextId.ConnectionLost, () => Hunt.RequestBuyCasePropData(offer!.caseGoodsId, 1, true));
            return;
        }

        if (reply.data is not { } data) return;
        if (Team(data.caseGoodsId).Exists(goods => goods.type == GoodsType.Energy)) Init(data);
        if (reply.code == NetWorkErrorCode.OK && data.obtainItemList is [var got, ..]) OnBought((GoodsType)got.itemId, got.itemNum);
        if (reply.code is NetWorkErrorCode.USER_RESOURCE_NOTENOUGH or NetWorkErrorCode.IO_ERROR && data.changeItemList is [var lacking, ..])
            Tell(Texts.Get(TextId.StoreNeedMore, NameOf((GoodsType)lacking.itemId)), () => OfferCurrency((GoodsType)lacking.itemId));
    }

    private void OnBought(GoodsType goods, int count)
    {
        PlaySound("buy");
        Fly([new GoodsItemData(goods, count)]);
        var kind = Array.IndexOf([GoodsType.Energy, GoodsType.Hammer, GoodsType.Magic], goods) + 1;
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_hunt_buy, paid?.itemId == (int)GoodsType.Diamond ? 2 : 1, kind,
            paid?.itemNum ?? 0);
    }
}
