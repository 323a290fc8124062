namespace Brenvale.Protocol;

/// <summary>The reply to claiming the reward for last week's rank.</summary>
public sealed class ArenaRequestResultRewardParse : MessageDataTemplate<ArenaWeekRewardResponseData>;
