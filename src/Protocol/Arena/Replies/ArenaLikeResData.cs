namespace Brenvale.Protocol;

/// <summary>The reply to a like.</summary>
public sealed class ArenaLikeResData : MessageDataTemplate<ArenaLikeData>;
