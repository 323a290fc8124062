using Brenvale.Engine;
using Brenvale.Protocol;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>The month card: when it runs, and what it allows each day.</summary>
public sealed class VipDataManager : InnerSingleton<VipDataManager>
{
    public const int MonthCardRemindDayCount = 3;
    private const int RewardWaiting = -1;
    private const int RewardTaken = 1;

    private static readonly StoredDate start = new("MonthCardStartTimeStamp");
    private static readonly StoredDate end = new("MonthCardEndTimeStamp");
    private static readonly StoredDate renewed = new("LastGetMonthCardTimeStampketDateKey");
    private static readonly StoredInt tickets = new("MonthCardGetTripleRewardTicketCountDataKey");
    private static readonly StoredInt rewardState = new("MonthCardRewardGetStateDataKey");
    private static readonly StoredDate reminded = new("MonthCardCountDownPopDataKey", KeyStore.Account);

    /// <summary>The month card was bought, renewed or has ended.</summary>
    public Signal StateChanged { get; } = new();

    public Signal RewardClaimed { get; } = new();
    public Signal Bought { get; } = new();
    public Signal PanelClosed { get; } = new();
    public MonthCardEnterType BuyMonthCardEnterType = MonthCardEnterType.None;
    private bool isInited;

    public DateTime MonthCardEndTimeStamp => end.Value ?? DateTime.MinValue;

    private static DateTime Now => TimeManager.Now;

    public void Init()
    {
        if (isInited) return;
        isInited = true;
        TimeManager.OnMinutesChange.Add(_ => FreshDate());
        PopupWindowManager.Instance.Offer(GameState.MonthCardCountDownPanel, TryShowReminder, true);
    }

    public void ResetDataFromServer() => FreshDate();

    public bool MonthCardIsActivated() => start.Value <= Now && Now <= end.Value;

    public bool IsShowMonthTakeEffect() => MonthCardIsActivated();

    public bool IsMonthCardOpened() => true;

    public bool IsVip() => IsShowMonthTakeEffect();

    public bool IsActivatedByEndDate(DateTime endDate) => Now <= endDate;

    public int MonthCardLeftDays() => (MonthCardEndTimeStamp - Now).Days;

    /// <summary>The card's last day, such as 2024.03.30.</summary>
    public string EndDate() => LastDayBefore(MonthCardEndTimeStamp);

    public bool MonthCardRewardIsCanGet() => Today(rewardState) == RewardWaiting;

    public int MonthCardFreeGiveTripleRewardTicketCount() => Channel.IsHardCodeChannel() ? 20 : 10;

    public int GetMonthCardTripleRewardLeftCount() => MonthCardIsActivated() ? Today(tickets) : 0;

    public void ChangeMonthCardTripleRewardTicketCount(int count) => tickets.Value = Today(tickets) + count;

    public bool IsReminderBuyMonthCard() => IsShowMonthTakeEffect() && MonthCardLeftDays() <= MonthCardRemindDayCount;

    /// <summary>Renews the tickets and the reward on the first check of each day; nothing carries over.</summary>
    public void FreshDate()
    {
        if (!MonthCardIsActivated() || renewed.Last(Now)?.Date >= Now.Date) return;
        tickets.Value = MonthCardFreeGiveTripleRewardTicketCount();
        rewardState.Value = RewardWaiting;
        renewed.Set(Now);
    }

    /// <summary>Marks today's reward as collected; <see cref="VipDailyReward"/> fetches its goods.</summary>
    public void MarkRewardClaimed()
    {
        rewardState.Value = RewardTaken;
        RewardClaimed.Raise();
    }

    public void BuyMonthCard(MonthCardEnterType entry)
    {
        BuyMonthCardEnterType = entry;
        var enterType = entry switch
        {
            MonthCardEnterType.Shop => IsShowMonthTakeEffect() ? PurchaseEnterType.Store_CountinueBuy : PurchaseEnterType.Store_Purchase,
            MonthCardEnterType.MonthCardPop => PurchaseEnterType.Pop_Purchase,
            MonthCardEnterType.MonthCardDetail or MonthCardEnterType.MonthCardCountDown => PurchaseEnterType.Pop_End,
            MonthCardEnterType.Result => PurchaseEnterType.Result_ContinueBuy,
            _ => PurchaseEnterType.None,
        };
        PayMgr.Instance.BuyProduct(PayProductEnum.MonthCard_Id, enterType, isNeedConfirm: false, isCheckAntiAddiction: true);
    }

    public void BuyMonthCardSuccess() => Extend(Now, Now.Date.AddDays(MonthCardTerms.Days));

    /// <summary>
    /// Adopts the server's end when the device's dates would cost the player days: a clock that was wrong at the purchase, or at a later
    /// login, has set them.
    /// </summary>
    public void CorrectDates(long serverEndTimeStamp)
    {
        var serverEnd = CurrencyVerificationManager.Instance.ConvertLongToDateTime(serverEndTimeStamp);
        var isAhead = start.Value > Now.AddDays(1);
        var isMissing = !MonthCardIsActivated() && serverEnd > Now.AddDays(1);
        if (serverEndTimeStamp < 1 || !(isAhead || isMissing)) return;

        start.Set(Now);
        end.Set(serverEnd.Date);
    }

    /// <summary>On some Chinese channels, adopts an end from the server that is more than a day later than the device's.</summary>
    public void TryUpdateCnMonthCardEndTime(long serverEndTimeStamp)
    {
        if (serverEndTimeStamp < 1 || !(Channel.IsCnChannel() || Channel.IsTaptapChannel() || Channel.IsDouyinChannel())) return;
        var serverEnd = CurrencyVerificationManager.Instance.ConvertLongToDateTime(serverEndTimeStamp);
        if (serverEnd <= MonthCardEndTimeStamp.AddDays(1)) return;

        var serverStart = serverEnd.AddDays(-MonthCardTerms.Days);
        Extend(serverStart < Now ? serverStart : Now, serverEnd.Date);
    }

    /// <summary>Opens the reminder that the card ends soon, at most once a day.</summary>
    public bool TryShowReminder()
    {
        if (!IsReminderBuyMonthCard() || reminded.Value?.Date == Now.Date) return false;
        Panels.ShowUI(GameState.MonthCardCountDownPanel);
        reminded.Set(Now);
        return true;
    }

    public void ChangeUserVipHeadBg()
    {
        if (PlayerData.GetPlayerIconBg(true) != PlayerIconBg.IconBg02) PlayerData.SetPlayerIconBg(PlayerIconBg.IconBg02, true);
    }

    public void ChangeUserVipCard() => PlayerHeadManager.Instance.ChangeUserVipCard();

    internal static string LastDayBefore(DateTime endDate) =>
        Texts.Date(endDate.Date > DateTime.MinValue ? endDate.AddDays(-1) : endDate);

    internal static void NoteRewardTime(DateTime time) => renewed.Set(time);

    /// <summary>Reads a daily value; a new day may have begun since the last minute's check.</summary>
    private int Today(StoredInt allowance)
    {
        FreshDate();
        return allowance.Value;
    }

    /// <summary>A running card gets 30 days more; otherwise a new one runs for the given times.</summary>
    private void Extend(DateTime newStart, DateTime newEnd)
    {
        var isOver = Now > MonthCardEndTimeStamp;
        if (isOver) start.Set(newStart);
        end.Set(isOver ? newEnd : MonthCardEndTimeStamp.AddDays(MonthCardTerms.Days));

        FreshDate();
        ChangeUserVipHeadBg();
        ChangeUserVipCard();
        Bought.Raise();
        PlayerData.RedDotChanged.Raise();
        StateChanged.Raise();
        RefreshAllEntrances();
    }
}
