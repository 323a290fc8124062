/*
 * Offers one item for coins. A click checks that the player can pay, then hands over to Data.Buy,
 * which receives OnBought to call once the item is bought. OnBought starts the pause that makes
 * further clicks return early and redraws the prices.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Hub;

/// <summary>Sells what an event's next turn takes, piece by piece.</summary>
public sealed class PieceOfferPanel : DrawPanel<PieceOffer>
{
    private readonly PurchasePause pause = new();

    public RewardPicture Picture = null!;
    public Text PriceText = null!;
    public Text OldPriceText = null!;
    public SceneObject Discount = null!;

    /// <summary>
    /// Asks Data.Price() at each read, so the label and the coin check follow a price that changes
    /// after a purchase.
    /// </summary>
    private int Price => OverAllActivityBase.IsVip ? Data.Price().Vip : Data.Price().Usual;

    protected override void OnStart()
    {
        Picture.ShowGoods(Data.Goods);
        Show();
    }

    private void Show()
    {
        PriceText.Text = Texts.Number(Price);
        OldPriceText.Text = Texts.Number(Data.Price().Usual);
        Discount.SetActive(OverAllActivityBase.IsVip);
    }

    private void OnBuyClick()
    {
        if (pause.IsRunning) return;

        if (!PlayerDataManager.Instance.CanPay(GoodsType.Coin, Price)) Payment.OfferCoinExchange();
        else Data.Buy(OnBought);
    }

    private void OnBought()
    {
        // The purchase may be answered after the panel is gone; its texts must not be touched
        // then.
        if (this == null) return;

        pause.Start();
        HomeUi.PlaySound("buy");
        Show();
    }
}
