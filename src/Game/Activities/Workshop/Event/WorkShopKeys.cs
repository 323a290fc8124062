using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Workshop;

/// <summary>What the workshop stores. Most keys start again with another season.</summary>
internal static class WorkShopKeys
{
    public const string Announced = "WorkShopIsShowPopPanelTimeKey";
    public const string Welfare = "WorkShopWelfareDataKey";

    private const string Visits = "WorkShopParticiateCountKey";
    private const string Rounds = "WorkShopPlayGameCountKey";
    private const string VipGift = "WorkShopVipIsGetDateKey";
    private static readonly string[] ofSeason = [Visits, Rounds, VipGift, Welfare];

    /// <summary>How often the workshop was opened.</summary>
    public static StoredInt VisitCount => new(OfSeason(Visits));

    /// <summary>The rounds of this season.</summary>
    public static StoredInt RoundCount => new(OfSeason(Rounds));

    /// <summary>The speed-up pack opens by itself once a day.</summary>
    public static DailyFlag PackOffered => new("WorkShopTodayIsShowSpeedUpPanelKey");

    public static DailyCount RoundsToday => new(OfSeason("WorkShopJoinTimesKey"));

    /// <summary>The guided round was played, in whatever season.</summary>
    public static StoredInt GuideDone => new("WorkShopIsGuideKey_1");

    /// <summary>What a round has won, until the server has it.</summary>
    public static StoredText Report => new(OfSeason("WorkShopReportKey"), KeyStore.Account);

    public static string OfSeason(string name, int season = WorkShopResData.Id) => $"{name}_{season}";

    /// <summary>The keys of earlier seasons that are still in the cloud save.</summary>
    public static IReadOnlyList<string> Outdated() =>
        [.. Enumerable.Range(1, WorkShopResData.Id - 1).SelectMany(season => ofSeason.Select(name => OfSeason(name, season)))
            .Where(key => UserDataManager.Instance.HasKey(key))];
}
