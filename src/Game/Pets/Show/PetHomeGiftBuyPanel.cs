/*
 * Turns a gift's id into the goods, currency and price that the common purchase panel works with,
 * and sends the chosen count to PetHomeManager. The answer arrives through GiftBuyAnswered, which
 * PetDetailsPanel also listens to for refreshing its rows.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>Sells any number of one kind of gift. Its input is the gift.</summary>
public sealed class PetHomeGiftBuyPanel : CommonPropsBuyPanel
{
    private int giftId;

    private static PetHomeManager Home => PetHomeManager.Instance;

    public override void Init(object? data)
    {
        // Input that isn't the id of a listed gift ends here, before the base panel is given goods
        // to sell.
        if (data is not int id || PetDataManager.Instance.GetPetGiftList().Find(gift => gift.Id == id) is not { } gift) return;

        giftId = id;
        // Every buy type other than Diamond is paid in coins.
        var currency = (PetGiftBuyType)gift.BuyType == PetGiftBuyType.Diamond ? GoodsType.Diamond : GoodsType.Coin;
        base.Init(new CommonBuyGoodsData(gift.GiftGoodId, (int)currency, gift.BuyVar));
    }

    protected override void OnStart() => this.Listen(Home.GiftBuyAnswered, OnBought);

    protected override void Buy(int count) => Home.RequestBuyGift(giftId, count);

    /// <summary>The gifts fly to their row in the showcase.</summary>
    protected override Vector3? GetFlyTarget(CommonAnimationType type) =>
        HomeUi.Find<PetDetailsPanel>(GameState.PetDetailsPanel).OrNone()?.GetGiftItem(giftId).OrNone()?.Icon.Owner.Position;

    private void OnBought(NetReply<PetHomeConfigResData> reply)
    {
        if (reply.Code == PetCode.TooFewGifts) OfferCurrency();
        else if (PetUi.Accept(reply)) OnDone();
    }
}
