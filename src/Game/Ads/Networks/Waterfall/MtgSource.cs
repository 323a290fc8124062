using static Brenvale.Game.Ads.PELLIXIronSourceSetting;

namespace Brenvale.Game.Ads;

/// <summary>The waterfall's Mtg source: it adds the keys and placements of the settings, so that the waterfall knows only units.</summary>
internal sealed class MtgSource
{
    private readonly DesktopMtgKit kit = new();
    private readonly HashSet<AdsStyles> registeredFormats = [];

    public MtgSource(bool isAgreed, Action<AdEvent> listener)
    {
        kit.InitSDK(MtgSdkAppId, MtgSdkAppKey, ad => listener(ad with { UnitId = UnitOf(ad.UnitId) }));
        kit.ConsentStatus = isAgreed ? 1 : 0;
    }

    /// <summary>The kit's events may put the placement and a hyphen before the unit.</summary>
    public static string UnitOf(string eventId) => eventId.Split('-') is [_, var unit, ..] ? unit : eventId;

    public void Load(AdsStyles format, string unit)
    {
        var units = format == AdsStyles.Video ? MtgVideoAdUnitId : MtgInterAdUnitId;
        if (registeredFormats.Add(format)) kit.Register(PlacementOf(format), units.Split('|'));
        kit.Request(format, PlacementOf(format), unit);
    }

    public bool IsReady(AdsStyles format, string unit) => kit.IsReady(format, PlacementOf(format), unit);

    public bool Show(AdsStyles format, string unit) => kit.Show(format, PlacementOf(format), unit);

    private static string PlacementOf(AdsStyles format) => format == AdsStyles.Video ? MtgVideoPlacementId : MtgInterPlacementId;
}
