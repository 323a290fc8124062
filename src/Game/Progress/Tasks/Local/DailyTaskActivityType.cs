namespace Brenvale.Game.Progress;

/// <summary>The activities that a daily task can refer to.</summary>
public enum DailyTaskActivityType
{
    None = 0,
    ClimbTowerFragmentActivity = 1,
    Fortune = 2,
    WorkShop = 3,
    ClimbTowerLostPiecesActivity = 4,
    ClimbTowerAroundWorldActivity = 5,
    ClimbTowerDiversifiedActivity = 6,
}
