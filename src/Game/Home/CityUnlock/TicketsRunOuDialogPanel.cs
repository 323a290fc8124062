/*
 * Closes itself when the ticket count changes or the player confirms, and leads on to the purchase
 * only where payment is enabled.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>Tells that the plane tickets have run out, counts down to tomorrow's, and offers one for diamonds.</summary>
public sealed class TicketsRunOuDialogPanel : Component
{
    private static readonly TimeSpan RefillTime = new(0, 1, 1);

    public Text LeftTime = null!;
    public Text ButtonName = null!;

    public void OnClickYes()
    {
        HideThis();
        if (HomeUi.IsPaymentEnabled) PlayerDataManager.Instance.BuyTicketWindow();
    }

    public void HideThis() => UIManager.Instance.HideUI(GameState.TicketsRunOuDialog);

    protected override void OnCreated()
    {
        // One minute and one second past the next midnight: opened at 23:00, the countdown starts
        // at 1:01:01.
        Deadline refill = new(TimeManager.Now.Date.AddDays(1) + RefillTime);
        Countdown.Show(LeftTime, refill, seconds => Texts.Labelled(TextId.TimeLeft, U2TimeUtils.Clock(seconds)));
        ButtonName.Text = Texts.Get(HomeUi.IsPaymentEnabled ? TextId.GetMore : TextId.DialogOk);
        this.Listen(PlayerDataManager.Instance.TicketsChanged, _ => HideThis());
    }
}
