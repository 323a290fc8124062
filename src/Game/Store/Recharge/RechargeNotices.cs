namespace Brenvale.Game.Store;

/// <summary>The progress notices after a purchase.</summary>
internal static class RechargeNotices
{
    /// <summary>A notice for the last tier that the purchase completed, if any, then one for the tier in which it ends.</summary>
    public static List<BroadCastAccumulativePayData> For(List<CumulateRechargeModelData> tiers, int before, int after)
    {
        var ahead = tiers.ConvertAll(tier => tier.LevelExchangeUSPrice).FindAll(threshold => threshold > before);
        var (completed, next) = (ahead.FindLast(threshold => threshold <= after), ahead.Find(threshold => threshold > after));
        List<BroadCastAccumulativePayData> notices = [];
        if (completed > 0) notices.Add(Notice(completed, before, completed));
        if (next > 0 && after > completed) notices.Add(Notice(next, Math.Max(before, completed), after));
        return notices;
    }

    private static BroadCastAccumulativePayData Notice(int target, int from, int to) => new()
    {
        Title = $"{Texts.Get(TextId.StoreTopUpGifts)} {Texts.Dollars(target)}",
        Info = $"{Texts.Dollars(to)} / {Texts.Dollars(target)}",
        CurrentProgress = (float)from / target,
        TargetProgress = (float)to / target,
    };
}
