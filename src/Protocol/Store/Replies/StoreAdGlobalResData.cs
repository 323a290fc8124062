namespace Brenvale.Protocol;

/// <summary>The reply to the request for the ad shop.</summary>
public sealed class StoreAdGlobalResData : MessageDataTemplate<StoreAdGlobalData>;
