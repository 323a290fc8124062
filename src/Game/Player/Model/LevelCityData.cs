namespace Brenvale.Game.Player;

/// <summary>One city of either world.</summary>
public struct LevelCityData
{
    public City cityIndex;

    /// <summary>The text with its name.</summary>
    public int cityNameId;

    public string cityName;
    public List<int> levelIdList;
    public List<int> allLevelIdList;

    /// <summary>The levels to finish before the next city can be unlocked; null when the table names none.</summary>
    public List<int>? unlockTheConditionsList;

    public int musicId;

    /// <summary>The name of its colour strip.</summary>
    public string? cityColorBg;
}
