namespace Brenvale.Game.Ads;

/// <summary>One unit of the waterfall, and its source.</summary>
public sealed record ExternalAdsInfoData(string AdUnitId, ExternalAdType AdType);
