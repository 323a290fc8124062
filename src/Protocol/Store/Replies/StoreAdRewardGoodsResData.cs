namespace Brenvale.Protocol;

/// <summary>The reply to a claim of an ad rule's coins.</summary>
public sealed class StoreAdRewardGoodsResData : MessageDataTemplate<StoreAdRewardGoodsData>;
