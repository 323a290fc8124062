namespace Brenvale.Protocol;

/// <summary>The reply to a claim in the ad shop.</summary>
public sealed class StoreAdReceiveResData : MessageDataTemplate<StoreAdGlobalData>;
