using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Draws;

/// <summary>Buys a gacha's tickets for diamonds, one purchase at a time.</summary>
public sealed class TicketPurchase(IDrawActivity activity)
{
    private bool isBuying;

    /// <summary>Offers diamonds instead when the player has too few.</summary>
    /// <param name="price">Diamonds for one ticket.</param>
    public void Buy(int count, int price, Action onBought)
    {
        if (isBuying || count < 1) return;
        if (!PlayerDataManager.Instance.CanPay(GoodsType.Diamond, count * price))
        {
            OfferUi.OfferDiamonds(count * price);
            return;
        }

        isBuying = true;
        activity.Request<BuyTicketData>(activity.Setup.BuyTicketMessage, new BuyTicketReqData(count), OnBought,
            onTooPoor: () => ActivityDialogs.Tell(Texts.Get(TextId.GoodsTooFewDiamonds)), onAnswered: () => isBuying = false);

        void OnBought(BuyTicketData counts)
        {
            DrawGoods.Adopt(GoodsType.Diamond, counts.diamond, activity.Setup.DiamondsSpentScene);
            GoodsTotals.Adopt([counts.tickItem]);
            HomeUi.PlaySound("buy");
            onBought();
        }
    }
}
