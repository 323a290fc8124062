namespace Brenvale.Protocol;

/// <summary>The reply to buying props.</summary>
public sealed class BuyItemRes : MessageDataTemplate<BuyItemResData>;
