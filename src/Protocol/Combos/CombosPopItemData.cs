namespace Brenvale.Protocol;

/// <summary>So many likes, hearts or stars.</summary>
public sealed record CombosPopItemData(PopItemsType popItemType, int popItemNum);
