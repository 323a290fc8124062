namespace Brenvale.Protocol;

/// <summary>The reply with the state of the season.</summary>
public sealed class ArenaRequestStateParse : MessageDataTemplate<ArenaStateData>;
