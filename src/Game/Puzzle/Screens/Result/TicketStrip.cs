using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.Store;

namespace Brenvale.Game.Puzzle;

/// <summary>Lets the holder of a month card take three times the coins for one of its tickets.</summary>
public sealed class TicketStrip : Component
{
    public Text LeftCount = null!;
    public SceneObject VipBadge = null!;
    public SceneObject RenewBtn = null!;

    private static VipDataManager MonthCard => VipDataManager.Instance;

    private static int TicketsLeft => MonthCard.GetMonthCardTripleRewardLeftCount();

    /// <summary>The strip shows while it is allowed and tickets are left.</summary>
    public void Refresh(bool isAllowed)
    {
        Owner.SetActive(isAllowed && TicketsLeft >= 1);
        ShowTickets();
        var isRenewalDue = MonthCard.IsReminderBuyMonthCard();
        RenewBtn.SetActive(isRenewalDue);
        VipBadge.SetActive(!isRenewalDue);
    }

    private void OnClickClaim() => Owner.GetAbove<ITicketPayer>()!.PayForTicket(SpendTicket);

    private void BuyMonthHandler() => MonthCard.BuyMonthCard(MonthCardEnterType.Result);

    private void SpendTicket()
    {
        MonthCard.ChangeMonthCardTripleRewardTicketCount(-1);
        ShowTickets();
    }

    private void ShowTickets() => LeftCount.Text = TicketsLeft.ToString(CultureInfo.InvariantCulture);
}
