using Brenvale.Engine;

namespace Brenvale.Game.Ads;

/// <summary>Keeps two ads of one format loaded or loading, and goes down its list of sources when one fails or stays silent.</summary>
/// <param name="tryLoad">Asks a source for an ad; false when it has one already.</param>
internal sealed class AdWaterfall(List<ExternalAdsInfoData> priorities, Func<ExternalAdsInfoData, bool> tryLoad)
{
    private const int WantedAds = 2;
    private const float TimeOutSeconds = 30;

    private readonly Dictionary<string, ExternalAdStatus> requests = [];
    private readonly HashSet<string> buffer = [];

    public List<ExternalAdsInfoData> Priorities => priorities;

    /// <summary>Names the unit of a source that loads without being asked, while it has an ad.</summary>
    public Func<string?>? SelfLoadedUnit { get; init; }

    public bool HasAd => buffer.Count > 0;

    public int LoadingCount => requests.Values.Count(status => status == ExternalAdStatus.Loading);

    /// <summary>Alternates between the two networks' units; the mediation service fills in where both have run out.</summary>
    public static List<ExternalAdsInfoData> Order(string gdtUnits, string mtgUnits, string mediationKey)
    {
        var (gdt, mtg) = (Split(gdtUnits, ExternalAdType.Gdt), Split(mtgUnits, ExternalAdType.Mtg));
        return [.. Enumerable.Range(0, gdt.Count + mtg.Count + 1).Select(i => i % 2 == 0 ? At(gdt, mtg, i / 2) : At(mtg, gdt, i / 2))];

        ExternalAdsInfoData At(List<ExternalAdsInfoData> first, List<ExternalAdsInfoData> second, int index) =>
            first.ElementAtOrDefault(index) ?? second.ElementAtOrDefault(index) ?? new(mediationKey, ExternalAdType.Irons);
    }

    /// <summary>The first unit of every source is asked at once.</summary>
    public void Start()
    {
        foreach (var entry in priorities.DistinctBy(entry => entry.AdType)) TryRequest(entry);
    }

    public void Run(int fromIndex = 0)
    {
        if (!App.Current.Get<Device>().IsOnline) return;
        if (SelfLoadedUnit?.Invoke() is { } loaded) Follow(AdStep.Loaded, loaded);
        var missing = WantedAds - buffer.Count - LoadingCount;
        for (var i = fromIndex < priorities.Count ? fromIndex : 0; i < priorities.Count && missing > 0; i++)
        {
            if (TryRequest(priorities[i])) missing--;
        }
    }

    public void RunAfter(string unit) => Run(IndexOf(unit) + 1);

    public bool IsLast(string unit) => IndexOf(unit) == priorities.Count - 1;

    public void Follow(AdStep step, string unit)
    {
        if (step == AdStep.Loaded) buffer.Add(unit);
        else buffer.Remove(unit);
        requests[unit] = step switch
        {
            AdStep.Loaded => ExternalAdStatus.LoadSuccess,
            AdStep.FailedToLoad => ExternalAdStatus.LoadFailed,
            _ => ExternalAdStatus.None,
        };
    }

    private static List<ExternalAdsInfoData> Split(string units, ExternalAdType source) =>
        [.. units.Split('|', StringSplitOptions.RemoveEmptyEntries).Select(unit => new ExternalAdsInfoData(unit, source))];

    private int IndexOf(string unit) => priorities.FindIndex(entry => entry.AdUnitId == unit);

    private bool TryRequest(ExternalAdsInfoData entry)
    {
        var unit = entry.AdUnitId;
        if (requests.GetValueOrDefault(unit) is ExternalAdStatus.Loading or ExternalAdStatus.LoadTimeOut || !tryLoad(entry)) return false;
        requests[unit] = ExternalAdStatus.Loading;
        Animate.Call(TimeOutSeconds, () => TimeOut(unit));
        return true;
    }

    private void TimeOut(string unit)
    {
        if (requests[unit] != ExternalAdStatus.Loading) return;
        requests[unit] = ExternalAdStatus.LoadTimeOut;
        RunAfter(unit);
    }
}
