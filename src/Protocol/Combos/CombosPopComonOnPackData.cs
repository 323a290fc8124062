namespace Brenvale.Protocol;

/// <summary>The pack of likes, hearts and stars, and its price.</summary>
public sealed record CombosPopComonOnPackData(List<CombosPopItemData> popsItem, int diamondNum);
