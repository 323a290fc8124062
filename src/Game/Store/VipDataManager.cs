/*
 * Answers questions about the month card with constants and keeps no state. The card counts as
 * opened for sale but not as running, so VIP, reward, reminder and ticket queries report nothing
 * to use. The remaining methods have empty bodies, and calling them, in any order, changes no
 * answer.
 */
using Brenvale.Game.Framework;

namespace Brenvale.Game.Store;

/// <summary>The month card.</summary>
public sealed class VipDataManager : InnerSingleton<VipDataManager>
{
    [Pending("store")]
    public bool MonthCardIsActived() => false;

    [Pending("store")]
    public bool MonthCardRewardIsCanGet() => false;

    [Pending("store")]
    public bool IsMonthCardOpened() => true;

    [Pending("store")]
    public void Init()
    {
    }

    [Pending("store")]
    public void ResetDataFromServer()
    {
    }

    [Pending("store")]
    public bool IsShowMonthTakeEffect() => false;

    [Pending("store")]
    public bool IsVip() => false;

    [Pending("store")]
    public void TryUpdateCnMonthCardEndTime(long endTimestamp)
    {
    }

    [Pending("store")]
    public int GetMonthCardTripleRewardLeftCount() => 0;

    [Pending("store")]
    public void ChangeMonthCardTripleRewardTicketCount(int count)
    {
    }

    [Pending("store")]
    public bool IsReminderBuyMonthCard() => false;

    [Pending("store")]
    public void BuyMonthCard(MonthCardEnterType entry)
    {
    }
}
