/*
 * Shows a gift box with its plain and its larger content, and lets the player take either. Both
 * buttons lead to the offer's Take, which gets OnTaken as its callback, so the panel closes there
 * and not at the click. Until the box is full, both buttons are off.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Hub;

/// <summary>Hands out one of an event's gift boxes, or shows what will be in it.</summary>
public sealed class GiftBoxPanel : DrawPanel<GiftBoxOffer>
{
    private const int Threefold = 3;

    public Text Title = null!;
    public Text ProgressText = null!;
    public GoodsTile PlainTile = null!;
    public GoodsTile LargerTile = null!;
    public Text FactorText = null!;
    public Text PriceText = null!;
    public Button TakeBtn = null!;
    public Button BuyBtn = null!;

    protected override void OnStart()
    {
        Title.Text = Data.Title;
        ProgressText.Text = Data.Progress;
        ProgressText.Owner.SetActive(!Data.IsFull);
        PlainTile.Show((GoodsType)Data.Plain.itemId, Data.Plain.itemNum);
        LargerTile.Show((GoodsType)Data.Larger.itemId, Data.Larger.itemNum);
        // Whole division: 30 to 10 gives 3 and the triple label, 25 to 10 gives 2 and the double.
        // Max prevents a division by zero.
        FactorText.Text = Texts.Get(Data.Larger.itemNum / Math.Max(Data.Plain.itemNum, 1) == Threefold ? TextId.Triple : TextId.Double);
        PriceText.Text = Texts.Number(Data.Coins);
        TakeBtn.Interactable = BuyBtn.Interactable = Data.IsFull;
    }

    private void OnTakeClick() => Data.Take(false, OnTaken);

    private void OnBuyClick()
    {
        if (!PlayerDataManager.Instance.CanPay(GoodsType.Coin, Data.Coins)) Payment.OfferCoinExchange();
        else Data.Take(true, OnTaken);
    }

    private void OnTaken()
    {
        // The panel may be gone by the time the box is taken.
        if (this == null) return;

        HomeUi.PlaySound("reward");
        Close();
    }
}
