namespace Brenvale.Game.Player;

/// <summary>One city of either world.</summary>
public struct LevelCityData
{
    public City CityIndex;

    /// <summary>The text with its name.</summary>
    public int CityNameId;

    public string CityName;
    public List<int> LevelIdList;
    public List<int> AllLevelIdList;

    /// <summary>The levels to finish before the next city can be unlocked; null when the table names none.</summary>
    public List<int>? UnlockTheConditionsList;

    public int MusicId;

    /// <summary>The name of its colour strip.</summary>
    public string? CityColorBg;
}
