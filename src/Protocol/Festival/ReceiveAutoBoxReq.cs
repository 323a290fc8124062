namespace Brenvale.Protocol;

/// <summary>Opens a box whose content the player chooses.</summary>
/// <param name="giftIds">The chosen rows of the table of bags.</param>
/// <param name="goodId">The box.</param>
public sealed record ReceiveAutoBoxReq(int id, List<int> giftIds, int goodId);
