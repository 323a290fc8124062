namespace Brenvale.Protocol;

/// <summary>What a city gives for stars.</summary>
/// <param name="Id">From 1 to 3.</param>
public sealed record CityGift(int Id, int Stars, List<CBagItem> Goods);
