namespace Brenvale.Game.Activities.Hub;

/// <summary>The way to an activity's rank list.</summary>
/// <param name="IsSettling">The round is over and its places are being counted.</param>
public sealed record ActivityRankList(Action Open, bool IsSettling);
