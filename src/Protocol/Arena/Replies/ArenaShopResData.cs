namespace Brenvale.Protocol;

/// <summary>The reply with the rows of the shop.</summary>
public sealed class ArenaShopResData : MessageDataTemplate<ArenaShopData>;
