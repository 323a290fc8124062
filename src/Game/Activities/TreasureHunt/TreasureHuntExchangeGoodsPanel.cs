/*
 * Sells hammers or eyes in a number the player chooses. Init reads the kind from the offer and
 * sets the texts and picture, the base class keeps the count, and Buy hands both offer and count
 * to TreasureHuntOffers.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.TreasureHunt;

/// <summary>Sells any number of hammers or eyes for diamonds. Its data is the offer.</summary>
public sealed class TreasureHuntExchangeGoodsPanel : CountedPurchasePanel
{
    public Text Title = null!;
    public Text DescText = null!;
    public RewardPicture Picture = null!;

    private TreasureHuntBuyCasePropData offer = new();

    /// <summary>
    /// Taken from the first item to be paid; an offer without one gives 0.
    /// </summary>
    protected override int Price => offer.consumeItemList.FirstOrDefault()?.itemNum ?? 0;

    public override void Init(object? data)
    {
        offer = data as TreasureHuntBuyCasePropData ?? offer;
        // An offer without goods gives None. Whatever is not a hammer gets the texts for eyes.
        var goods = OfferUi.Team(offer.caseGoodsId).FirstOrDefault()?.Type ?? GoodsType.None;
        var isHammer = goods == GoodsType.Hammer;
        Title.Text = Texts.Get(TextId.HuntGetProp, Texts.Get(isHammer ? TextId.HuntHammers : TextId.HuntEyes));
        DescText.Text = Texts.Get(isHammer ? TextId.HuntHammerHelp : TextId.HuntEyeHelp);
        Picture.ShowGoods(goods);
        // Comes last, when Price already reads the new offer.
        StartWith(1);
    }

    protected override void Buy(Action onBought) => TreasureHuntOffers.Buy(offer, Count, onBought);

    private void OnClickClose() => HomeUi.Close(GameState.TreasureHuntExchangeGoodsPanel);
}
