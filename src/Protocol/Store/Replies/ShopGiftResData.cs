namespace Brenvale.Protocol;

/// <summary>The reply to listing or claiming funds.</summary>
public sealed class ShopGiftResData : MessageDataTemplate<ShopGiftData>;
