namespace Brenvale.Protocol;

/// <summary>The reply with a page of last week's list.</summary>
public sealed class ArenaLastRankResData : MessageDataTemplate<ArenaLastRankData>;
