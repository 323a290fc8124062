namespace Brenvale.Protocol;

/// <summary>The rank lists whose first place is shown elsewhere.</summary>
public enum ActRankListType
{
    None = -1,
    PuzzleModel = 1,
    PuzzleDiversified = 2,
    ClimbTowerFragment = 3,
    ClimbTowerDiversified = 4,
    Arena = 5,
}
