namespace Brenvale.Protocol;

/// <summary>One condition that opens a city of the second world.</summary>
/// <param name="Id">The character, kit or city that it is about.</param>
/// <param name="Count">The models or stars that it asks for.</param>
public sealed record CityCondition(CityConditionKind Kind, int Id, int Count);
