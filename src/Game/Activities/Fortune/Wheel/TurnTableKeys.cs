namespace Brenvale.Game.Activities.Fortune;

/// <summary>What the lucky wheel stores.</summary>
internal static class TurnTableKeys
{
    public static readonly StoredDate LastRefresh = new(FortuneKeys.Of("TurnTableLastRefreshTicketDateKey"));
    public static readonly StoredInt FreeSpins = new(FortuneKeys.Of("TurnTableTodayFreeTicketCountKey"));

    /// <summary>On the wheel that is up.</summary>
    public static readonly StoredInt PaidSpins = new(FortuneKeys.Of("TurnTableTodayBuyTicketTimesKey"));
    public static readonly StoredInt AllSpins = new(FortuneKeys.Of("TurnTableTotalJoinTimesKey"));

    /// <summary>1 once a wheel of today is empty.</summary>
    public static readonly StoredInt WasEmptied = new(FortuneKeys.Of("TurnTableRewardResetKey"));

    /// <summary>The wheels of today that were bought out before the free spin.</summary>
    public static readonly StoredInt BoughtBeforeFreeSpin = new(FortuneKeys.Of("TurnTableRewardResetHavFreeKey"));
    public static readonly StoredText Wheel = new(FortuneKeys.Of("turnTableDataKey"));

    /// <summary>How many wheels of a kind were up today.</summary>
    public static StoredInt WheelsOf(int type) => new(FortuneKeys.Of($"turnTableRandomKey_{type}"));
}
