namespace Brenvale.Game.Tower;

/// <summary>Where the board numbers of each kind of rank list begin.</summary>
public enum ActivityIdentifierType
{
    ClimbTowerRankList = 0,
    ClimbTowerPlayerRankList = 10000,
    PuzzleModelRankList = 20000,
}
