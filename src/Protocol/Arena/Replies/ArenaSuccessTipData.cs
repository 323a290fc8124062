namespace Brenvale.Protocol;

/// <summary>The reply with ways to win.</summary>
public sealed class ArenaSuccessTipData : MessageDataTemplate<List<ArenaSuccessTipItemData>>;
