namespace Brenvale.Protocol;

/// <summary>The reply to swapping tokens.</summary>
public sealed class ArenaRequestTokenExchangeToken2Parse : MessageDataTemplate<TokenExchangeToken2Res>;
