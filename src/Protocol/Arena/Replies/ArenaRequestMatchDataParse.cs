namespace Brenvale.Protocol;

/// <summary>The reply with a match.</summary>
public sealed class ArenaRequestMatchDataParse : MessageDataTemplate<ArenaMatchData>;
