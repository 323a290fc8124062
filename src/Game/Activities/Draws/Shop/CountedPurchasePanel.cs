using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Draws;

/// <summary>Sells any number of one thing for diamonds. The number is typed, or changed by one.</summary>
public abstract class CountedPurchasePanel : DataPanelBase
{
    private readonly PurchasePause pause = new();
    private int first = 1;

    public InputField TicketInputField = null!;
    public Text NeedDiamondNumTxt = null!;
    public Button PlusBtn = null!;
    public Button ReduceBtn = null!;

    protected int Count { get; private set; }

    /// <summary>Diamonds for one.</summary>
    protected abstract int Price { get; }

    public override void Reset()
    {
    }

    protected void StartWith(int count) => Choose(first = count);

    /// <param name="onBought">Runs after the purchase; the dialog stays open.</param>
    protected abstract void Buy(Action onBought);

    private void Choose(int count)
    {
        if (count > BuyTicketReqData.Most) HomeUi.Toast(TextId.PurchaseLimitReached);
        Count = Math.Clamp(count, 1, BuyTicketReqData.Most);
        NeedDiamondNumTxt.Text = Texts.Number(Count * Price);
        (ReduceBtn.Interactable, PlusBtn.Interactable) = (Count > 1, Count < BuyTicketReqData.Most);
        if (TicketInputField.Text != $"{Count}") TicketInputField.Text = $"{Count}";
    }

    /// <summary>An empty field is left alone, since the player is still typing.</summary>
    private void OnInputValueChanged(string text)
    {
        if (int.TryParse(text, CultureInfo.InvariantCulture, out var count)) Choose(count);
    }

    private void OnInputValueEnd(string text) =>
        Choose(int.TryParse(text, CultureInfo.InvariantCulture, out var count) ? count : first);

    private void OnClickExchangeTicket()
    {
        if (!pause.IsRunning) Buy(onBought: pause.Start);
    }

    private void OnClickPlus() => Choose(Count + 1);

    private void OnClickReduce() => Choose(Count - 1);
}
