using Brenvale.Engine;
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Kits;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Ui;

/// <summary>Reports that the player went from a tower into a level that had to be loaded first.</summary>
internal static class TowerEntry
{
    public static void Report(PuzzleLevelEnterType way)
    {
        var world = App.Current.World;
        int? index = way switch
        {
            PuzzleLevelEnterType.ClimbTowerFragment
                when world.FindComponent<ClimbTowerFramentChallengePanel>() is not { isBuyChallenge: true } =>
                ClimbTowerFragmentActivityManager.Instance.GetReportIndex(),
            PuzzleLevelEnterType.ClimbTowerAroundWorld => ClimbTowerAroundWorldActivityManager.Instance.GetReportIndex(),
            PuzzleLevelEnterType.ClimbTowerDiversified
                when world.FindComponent<ClimbTowerDiversifiedChallengePanel>() is not { isBuyChallenge: true } =>
                ClimbTowerDiversifiedActivityManager.Instance.GetReportIndex(),
            _ => null,
        };
        if (index is { } state) ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_tower_enter, 1, state, 1);
    }
}
