namespace Brenvale.Protocol;

/// <summary>The reply to listing or buying shop rows.</summary>
public sealed class SelectShopResData : MessageDataTemplate<SelectShopData>;
