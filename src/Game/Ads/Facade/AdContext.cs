namespace Brenvale.Game.Ads;

/// <summary>Where an ad was asked for; it is only reported.</summary>
/// <param name="Scene1">An <see cref="InterstitialScene"/> or a <see cref="WatchVideoRewardType"/>.</param>
/// <param name="Cid">The level or item concerned.</param>
public readonly record struct AdContext(long Scene1, int Cid = 0, int Completion = 0, int Retry_show = 0);
