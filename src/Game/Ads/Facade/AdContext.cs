namespace Brenvale.Game.Ads;

/// <summary>Where an ad was asked for; it is only reported.</summary>
/// <param name="scene1">An <see cref="InterstitialScene"/> or a <see cref="WatchVideoRewardType"/>.</param>
/// <param name="cid">The level or item concerned.</param>
public readonly record struct AdContext(long scene1, int cid = 0, int completion = 0, int retry_show = 0);
