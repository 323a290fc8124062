/*
 * Turns a level into a place name: its city if either city table has the index, else its kit, and
 * an empty string for an unknown level.
 */
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>Names the city or kit that a level belongs to.</summary>
internal static class LevelPlaces
{
    public static string Of(PuzzleName name)
    {
        var player = PlayerDataManager.Instance;
        if (player.GetLevelDataById(name) is not { } level) return "";
        // The second table is searched only when the first has no entry.
        var isFound = player.CityDataDic.TryGetValue(level.CityIndex, out var city)
            || player.SecondCityDataDic.TryGetValue(level.CityIndex, out city);
        return isFound ? Texts.Get(city.CityNameId) : LevelNames.Of(level.KitIndex);
    }
}
