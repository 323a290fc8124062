namespace Brenvale.Protocol;

/// <summary>The reply to claiming a sale gift.</summary>
public sealed class SaleGiftRewardResData : MessageDataTemplate<SaleGiftRewardData>;
