using Brenvale.Game.Progress;

namespace Brenvale.Game.Tests;

/// <summary>Moves a test's player on by marking levels as finished.</summary>
public static class Progression
{
    public static void Unlock(FunctionIdType function) => FinishLevels(GuideHelper.Instance.GetUnlockNeedNum(function));

    /// <summary>Finishes levels in the order of the cities until the player has so many.</summary>
    public static void FinishLevels(int total)
    {
        var player = PlayerDataManager.Instance;
        foreach (var level in player.CityOrder.SelectMany(city => player.GetCityLevelList(city) ?? []).Select(id => (PuzzleName)id))
        {
            if (player.GetFirstWorldLevelFinishCount() >= total) return;
            if (!player.GetFinishStatus(level)) player.SetFinishStatus(level, true);
        }
    }
}
