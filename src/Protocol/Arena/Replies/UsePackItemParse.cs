namespace Brenvale.Protocol;

/// <summary>The reply to spending goods.</summary>
public sealed class UsePackItemParse : MessageDataTemplate<UsePackItemData>;
