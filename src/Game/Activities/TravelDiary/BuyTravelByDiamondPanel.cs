/*
 * Shows what one purchase gives and costs, both read from the diary's data, and sends the
 * purchase. A press must pass the pause and the check of the held diamonds before
 * TravelDiaryManager.BuyMiles is called. The diary's Changed signal redraws the texts, so a new
 * price from the reply appears without reopening the panel.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.TravelDiary;

/// <summary>Sells miles for diamonds, until they reach the last reward.</summary>
public sealed class BuyTravelByDiamondPanel : Component
{
    private readonly PurchasePause pause = new();

    public Text TravelNumText = null!;
    public Text PriceText = null!;

    private static TravelDiaryManager Diary => TravelDiaryManager.Instance;

    private static int Miles => Diary.Data?.tavelInitVal ?? 0;

    private static int Price => Diary.Data?.costDiamondNum ?? 0;

    protected override void OnStart()
    {
        this.Listen(Diary.Changed, Refresh);
        Refresh();
    }

    private void Refresh() => (TravelNumText.Text, PriceText.Text) = ("+" + Texts.Number(Miles), Texts.Number(Price));

    private void OnBuyClick()
    {
        if (pause.IsRunning) return;

        // Saves a request that cannot be paid: with 50 diamonds and a price of 60, the offer opens
        // and nothing is sent.
        if (DrawGoods.CountOf(GoodsType.Diamond) < Price)
        {
            DiamondPayment.Offer(Price);
            return;
        }

        Diary.BuyMiles(reply =>
        {
            // The server can still refuse after the local check has passed, and that refusal leads
            // to the same offer.
            if (reply.Code == NetWorkErrorCode.USER_DIAMOND_NOTENOUGH) DiamondPayment.Offer(Price);
            else if (ActivityDialogs.Accept(reply)) ShowBought();
        });
    }

    private void ShowBought()
    {
        TravelDiaryTopInfo.FlyMiles(Miles);
        pause.Start();
        // BuyMiles adopts the new total before it calls back, so HasAllMiles already counts this
        // purchase.
        if (Diary.HasAllMiles) Close();
    }

    private void Close() => HomeUi.Close(GameState.BuyTravelByDiamondPanel);
}
