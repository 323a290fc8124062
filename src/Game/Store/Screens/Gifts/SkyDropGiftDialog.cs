/*
 * Fills the dialog from a gift and the push that brought it, choosing the picture, title and clock
 * by the gift's type. Init must run before the player can buy, as it makes the offer that
 * OnBuyClick pays for.
 */
using Brenvale.Engine;
using static Brenvale.Game.Store.OfferUi;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>Sells a pushed pack of coins or diamonds, or the super gift.</summary>
public sealed class SkyDropGiftDialog : GiftBaseDialog
{
    public Image Picture = null!;
    public Text TimeTxt = null!;
    public SceneObject TimeImage = null!;
    public SceneObject Once = null!;

    protected override GameState State => GameState.SkyDropGiftDialog;

    public void Init(GiftData data, GiftPushData pushData)
    {
        var isSuper = data.Type == GiftType.SkyDropSuperGift;
        // Types other than the super and the diamond gift get the coin picture.
        var picture = isSuper ? "super" : data.Type == GiftType.SkyDropDiamondGift ? "diamonds" : "coins";
        Picture.Sprite = Resources.Load<Sprite>($"store/drop_{picture}");
        Title.Text = Texts.Get(isSuper ? TextId.StoreSuperGift : TextId.StoreSkyGift);
        Once.SetActive(isSuper);
        TimeImage.SetActive(!isSuper);
        // The super gift shows the Once mark in place of a clock, so its countdown is not started.
        if (!isSuper) Countdown.Show(TimeTxt, new Deadline(pushData.ExpireTime), U2TimeUtils.Clock);
        Rewards.Show(data.ItemDict.Select(item => new GoodsItemData(item.Key, item.Value)));
        Offer(data.DiscountProductOrder, data.ProductOrderId);
        RefreshGiftEntrances();
    }

    /// <summary>
    /// Goes to the payment without the confirmation step that Buy asks for by default.
    /// </summary>
    public override void OnBuyClick() => Buy(Product, isNeedConfirm: false);
}
