namespace Brenvale.Protocol;

/// <summary>The reply with another opponent.</summary>
public sealed class ArenaRequestRefreshOpponentParse : MessageDataTemplate<ArenaSwitchOpponentData>;
