namespace Brenvale.Protocol;

/// <summary>The reply to an exchange in the arena shop or the mystery store.</summary>
public sealed class ArenaRequestShopExchangeParse : MessageDataTemplate<ArenaShopExchangeData>;
