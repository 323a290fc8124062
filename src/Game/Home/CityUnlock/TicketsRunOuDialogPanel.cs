using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>Tells that the plane tickets have run out, counts down to tomorrow's, and offers one for diamonds.</summary>
public sealed class TicketsRunOuDialogPanel : Component
{
    private static readonly TimeSpan RefillTime = new(0, 1, 1);

    public Text LeftTime = null!;
    public Text ButtonName = null!;

    private DateTime finishDateTime;

    public void OnClickYes()
    {
        HideThis();
        if (HomeUi.IsPaymentEnabled) PlayerDataManager.Instance.BuyTicketWindow();
    }

    public void HideThis() => UIManager.Instance.HideUI(GameState.TicketsRunOuDialog);

    protected override void OnCreated()
    {
        finishDateTime = TimeManager.Now.Date.AddDays(1) + RefillTime;
        ButtonName.Text = Texts.Get(HomeUi.IsPaymentEnabled ? TextId.GetMore : TextId.DialogOk);
        OnSelectionChange(TimeManager.Now);
        this.Listen(PlayerDataManager.Instance.TicketsChanged, _ => HideThis());
        this.Listen(TimeManager.OnMinutesChange, OnSelectionChange);
    }

    private void OnSelectionChange(DateTime now)
    {
        var left = finishDateTime > now ? finishDateTime - now : TimeSpan.Zero;
        LeftTime.Text = Texts.Labelled(TextId.TimeLeft, U2TimeUtils.CommonTimeFormat((long)left.TotalSeconds));
    }
}
