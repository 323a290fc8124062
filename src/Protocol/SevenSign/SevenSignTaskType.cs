namespace Brenvale.Protocol;

/// <summary>What a task of the first seven days counts.</summary>
public enum SevenSignTaskType
{
    None = 0,
    Login = 1,
    JoinCivilizationTree = 2,
    UpLevelCharactor = 3,
    UpStarCharactor = 4,
    JoinDailyGacha = 5,
    JoinArena = 6,
    JoinMystery = 7,
    OpenSecondWorldCity = 8,
    JoinSecondWorldLevel = 9,
    TwoCharactorUpLevel = 10,
}
