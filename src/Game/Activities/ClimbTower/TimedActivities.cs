using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>Finds the stair event or climb tower that a level was entered from.</summary>
public static class TimedActivities
{
    public static StairActivity? Of(PuzzleLevelEnterType route) => route switch
    {
        PuzzleLevelEnterType.UPSTAIR => UpStairsActivityManager.Instance,
        PuzzleLevelEnterType.FLOURISHCHANGAN => UpStairChangAnActivityManager.Instance,
        PuzzleLevelEnterType.TROY => UpStairTroyActivityManager.Instance,
        PuzzleLevelEnterType.FASTFURIOUS => ClimbTowerFastFuriousActivityManager.Instance,
        PuzzleLevelEnterType.ClimbTowerFragment => ClimbTowerFragmentActivityManager.Instance,
        PuzzleLevelEnterType.ClimbTowerAroundWorld => ClimbTowerAroundWorldActivityManager.Instance,
        PuzzleLevelEnterType.ClimbTowerDiversified => ClimbTowerDiversifiedActivityManager.Instance,
        _ => null,
    };
}
