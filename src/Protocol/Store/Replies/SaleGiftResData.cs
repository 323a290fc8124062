namespace Brenvale.Protocol;

/// <summary>The reply to the request for the sale gifts.</summary>
public sealed class SaleGiftResData : MessageDataTemplate<SaleGiftConfigData>;
