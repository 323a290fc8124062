/*
 * Debug actions that skip the normal progress of the towers. One marks as finished the levels of
 * the two second-world cities whose numbers TowerDataManager gives as unlock needs; the other
 * force-finishes both tower guides.
 */
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Tower;

/// <summary>The debug tab of the towers.</summary>
public sealed class TowerDebugOptions : IDebugOptions
{
    private static PlayerDataManager Player => PlayerDataManager.Instance;

    private static TowerDataManager Towers => TowerDataManager.Instance;

    /// <summary>Finishes the cities of the second world that open the towers.</summary>
    public void UnlockTowers()
    {
        Finish(Towers.GetUnlockNeedNum(TowerAttributeValue.Activity));
        Finish(Towers.GetUnlockNeedNum(TowerAttributeValue.RW));
    }

    public void ResetTowerGuides()
    {
        GuideHelper.Instance.ForceFinishModule(GuideIdType.Tower, false);
        GuideHelper.Instance.ForceFinishModule(GuideIdType.AttributeTower, false);
    }

    private static void Finish(int city)
    {
        // A city that isn't found, or has no level list, counts as an empty one, so nothing is
        // finished and nothing fails.
        foreach (var level in Player.GetSecondWorldCityById((City)city)?.LevelIdList ?? []) Player.SetFinishStatus((PuzzleName)level, true);
    }
}
