namespace Brenvale.Game.SecondWorld;

/// <summary>A row of the second world's list: a city's header, or two of its levels.</summary>
/// <param name="LevelCityId">The city of a header; -1 for levels.</param>
/// <param name="LevelId1">-1 for a header.</param>
/// <param name="LevelId2">-1 when the last row of a city has one level.</param>
/// <param name="PosType1">Alternates from row to row of a city, beginning with true.</param>
/// <param name="LevelBeCityId">The city of the levels.</param>
public readonly record struct CityAndLevelsId(int LevelCityId, int LevelId1, int LevelId2, bool PosType1, int LevelBeCityId);
