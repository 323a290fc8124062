namespace Brenvale.Protocol;

/// <summary>The reply to claiming the prize for last week's place.</summary>
public sealed class ArenaLastRankRewardResData : MessageDataTemplate<ArenaLastRankRewardData>;
