namespace Brenvale.Game.Activities.Fortune;

/// <summary>What the fortune tower and its wheel store. Nothing starts again with another round but the counts of a day.</summary>
internal static class FortuneKeys
{
    public const int Activity = 22;

    public static readonly StoredInt FreeTickets = new(Of("FortuneTodayFreeTicketCountKey"));
    public static readonly StoredInt VipTickets = new(Of("FortuneTodayVipTicketCountKey"));
    public static readonly StoredInt BoughtToday = new(Of("FortuneTodayBuyTicketTimesKey"));
    public static readonly StoredInt VideosToday = new(Of("FortuneTodayVideoPlayTimesKey"));
    public static readonly StoredDate LastRefresh = new(Of("FortuneLastRefreshTicketDateKey"));

    /// <summary>When the last free ride of the day began.</summary>
    public static readonly StoredDate LastFreeRide = new(Of("FortuneFreeTickedCDDateKey"));
    public static readonly StoredInt HasVipPackage = new(Of("FortuneIsGotVipPackageKey"));
    public static readonly StoredInt VipRelives = new(Of("FortuneReliveTodayVipChanceKey"));
    public static readonly StoredInt ReliveCoupons = new(Of("FortuneReliveCouponKey"));
    public static readonly StoredInt DirectCoupons = new(Of("FortuneDirectCouponKey"));

    /// <summary>VIP tickets of the last refresh that the tab has not shown yet.</summary>
    public static readonly StoredInt NewVipTickets = new(Of("FortuneNewVipTicketsKey"), KeyStore.Account);
    public static readonly StoredBool PackageOfferedToday = new(Of("FortuneTodayIsShowSpeedUpPanelKey"), KeyStore.Account);
    public static readonly StoredInt VipPackageOffered = new(Of("FortuneisShowFortuneVipInfoKey"), KeyStore.Account);

    public static readonly StoredInt Rides = new(Of("FortuneParticiateCountKey"));
    public static readonly StoredDate LastRide = new(Of("FortuneParticiateTimeKey"));

    /// <summary>The number of the last ride whose rewards are in the storage.</summary>
    public static readonly StoredInt CollectedRide = new(Of("FortuneCollectedRideKey"));

    /// <summary>Between 25 and 35; a low number makes bombs likely.</summary>
    public static readonly StoredFloat Luck = new(Of("FortuneLuckyRateKey"), fallback: 30);

    /// <summary>The rides in a row that brought no piece of the character.</summary>
    public static readonly StoredInt RidesWithoutPiece = new(Of("FortuneLuckyWinNoCharactorFragCountKey"));

    /// <summary>The place of the chosen kit among those of the activity; -1 before the choice.</summary>
    public static readonly StoredInt Kit = new(Of("FortuneSelectAssociatedIndexKey"), fallback: -1);
    public static readonly StoredCounts Storage = new(Of("FortuneRewardStorage"));

    /// <summary>Won prizes by their <see cref="TurnTableItemType"/> that the player has not got yet.</summary>
    public static readonly StoredCounts UnpaidPrizes = new(Of("FortuneUnpaidPrizesKey"));
    public static readonly StoredInt Guide = new("FortuneGuideIsComplete_1");
    public static readonly StoredInt PlanOfNewPlayer = new("CurFortuneAUserIsTriggerKey");

    // The ride that is under way.
    public static readonly StoredText Floors = new(Of("FortuneRecordJsonKey"), KeyStore.Account);
    public static readonly StoredInt Floor = new(Of("FortuneFloorIdKey"), KeyStore.Account);
    public static readonly StoredInt Relives = new(Of("FortuneReliveTimesKey"), KeyStore.Account);
    public static readonly StoredText BombsByPhase = new(Of("BombTimesInPhaseKey"), KeyStore.Account);
    public static readonly StoredText ExplodedFloors = new(Of("FortuneBoomFloorDataKey"), KeyStore.Account);
    public static readonly StoredInt BombCard = new(Of("FortuneBombCardIndex"), KeyStore.Account, -1);
    public static readonly StoredCounts Rewards = new(Of("FortuneRewardCache"), KeyStore.Account);
    public static readonly StoredText TopPrize = new(Of("FortuneTopPrizeKey"), KeyStore.Account);
    public static readonly StoredInt ReliveByVideo = new("FortuneRelieveKey", KeyStore.Account);
    public static readonly StoredInt ReliveByPurchase = new("FortuneReliveBuyDiamond", KeyStore.Account);

    public static readonly StoredInt FilmSeen = new("IsShowCgVideoKey", KeyStore.Account);

    private static readonly string[] ofEarlierActivities =
    [
        "FortuneTodayFreeTicketCountKey", "FortuneTodayBuyTicketTimesKey", "FortuneTodayVideoPlayTimesKey",
        "FortuneLastRefreshTicketDateKey", "FortuneFreeTickedCDDateKey", "FortuneParticiateCountKey", "FortuneParticiateTimeKey",
        "FortuneIsGotVipPackageKey", "FortuneReliveTodayVipChanceKey", "FortuneReliveCouponKey", "FortuneDirectCouponKey",
        "FortuneWelfareRewardKey", "FortuneLuckyRateKey", "FortuneLuckyWinNoCharactorFragCountKey",
    ];

    public static string Of(string name, int activity = Activity) => $"{name}_{activity}";

    /// <summary>The keys of the first activities that are still in the cloud save.</summary>
    public static IReadOnlyList<string> Outdated() =>
        [.. ofEarlierActivities.SelectMany(name => Enumerable.Range(1, 15).Select(activity => Of(name, activity)))
            .Where(key => UserDataManager.Instance.HasKey(key))];
}
