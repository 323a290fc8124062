namespace Brenvale.Protocol;

/// <summary>Whether a pack can be bought now.</summary>
/// <param name="buySaleGiftFlag">1 when this period's pack was bought.</param>
public sealed record ChampionshipsSaleGiftData(long roomId, int buySaleGiftFlag);
