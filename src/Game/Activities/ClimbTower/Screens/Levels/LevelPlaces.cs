using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>Names the city or kit that a level belongs to.</summary>
internal static class LevelPlaces
{
    public static string Of(PuzzleName name)
    {
        var player = PlayerDataManager.Instance;
        if (player.getLevelDataByID(name) is not { } level) return "";
        var isFound = player.cityDataDic.TryGetValue(level.cityIndex, out var city)
            || player.secondCityDataDic.TryGetValue(level.cityIndex, out city);
        return isFound ? Texts.Get(city.cityNameId) : LevelNames.Of(level.kitIndex);
    }
}
