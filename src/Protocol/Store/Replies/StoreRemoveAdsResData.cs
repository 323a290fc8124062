namespace Brenvale.Protocol;

/// <summary>The reply to the request for the time without ads.</summary>
public sealed class StoreRemoveAdsResData : MessageDataTemplate<StoreRemoveAdsData>;
