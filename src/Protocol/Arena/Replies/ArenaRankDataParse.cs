namespace Brenvale.Protocol;

/// <summary>The reply with a page of the running week's list.</summary>
public sealed class ArenaRankDataParse : MessageDataTemplate<ArenaRankContentData>;
