using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Framework;
using Brenvale.Game.Home;
using Brenvale.Game.Store;
using Brenvale.Game.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.DailyGacha;

/// <summary>Sells any number of tickets for diamonds. Its data is the number that it starts with.</summary>
public sealed class DailyGachaExchangeTicketPanel : DataPanelBase
{
    private readonly TicketPurchase purchase = new(DailyGachaManager.Instance);
    private int oriTicketNum = 1;
    private int curTicketNum;

    public InputField ticketInputField = null!;
    public Text needDiamondNumTxt = null!;
    public Button plusBtn = null!;
    public Button reduceBtn = null!;

    private static int Price => DailyGachaManager.Instance.TicketPrice;

    public override void Init(object? data) => Choose(oriTicketNum = data as int? ?? 1);

    public override void Reset()
    {
    }

    private void Choose(int count)
    {
        if (count > BuyTicketReqData.Most) HomeUi.Toast(TextId.PurchaseLimitReached);
        curTicketNum = Math.Clamp(count, 1, BuyTicketReqData.Most);
        needDiamondNumTxt.Text = $"{curTicketNum * Price}";
        (reduceBtn.Interactable, plusBtn.Interactable) = (curTicketNum > 1, curTicketNum < BuyTicketReqData.Most);
        if (ticketInputField.Text != $"{curTicketNum}") ticketInputField.Text = $"{curTicketNum}";
    }

    /// <summary>An empty field is left alone, since the player is still typing.</summary>
    private void OnInputValueChanged(string text)
    {
        if (int.TryParse(text, CultureInfo.InvariantCulture, out var count)) Choose(count);
    }

    private void OnInputValueEnd(string text) =>
        Choose(int.TryParse(text, CultureInfo.InvariantCulture, out var count) ? count : oriTicketNum);

    private void OnClickPlus() => Choose(curTicketNum + 1);

    private void OnClickReduce() => Choose(curTicketNum - 1);

    private void OnClickExchangeTicket()
    {
        var count = curTicketNum;
        purchase.Buy(count, Price, () =>
        {
            DailyGachaReports.Exchanged(count);
            OfferUi.FindOpen<DrawTopBar>()?.Fly(count);
        });
    }

    private void OnClickClose() => UIManager.Instance.HideUI(GameState.DailyGachaExchangeTicketPanel);
}
