namespace Brenvale.Protocol;

/// <summary>The player's diamonds after an entry.</summary>
public sealed record CombosPopChangeTicketData(long diamond);
