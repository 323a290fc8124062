namespace Brenvale.Protocol;

/// <summary>The reply with the result of a battle.</summary>
public sealed class ArenaRequestArenaResultDataParse : MessageDataTemplate<ArenaMatchResultData>;
