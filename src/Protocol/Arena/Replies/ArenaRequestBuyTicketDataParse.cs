namespace Brenvale.Protocol;

/// <summary>The reply to buying a ticket.</summary>
public sealed class ArenaRequestBuyTicketDataParse : MessageDataTemplate<ArenaBuyChallengeCountData>;
