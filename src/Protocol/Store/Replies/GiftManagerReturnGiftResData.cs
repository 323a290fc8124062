namespace Brenvale.Protocol;

/// <summary>The reply to claiming the return pack.</summary>
public sealed class GiftManagerReturnGiftResData : MessageDataTemplate<GiftManagerReturnGiftData>;
