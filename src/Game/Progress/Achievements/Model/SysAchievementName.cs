namespace Brenvale.Game.Progress;

/// <summary>The achievements beside those of the cities, by the ids of their rows.</summary>
public enum SysAchievementName
{
    Builder = 1,
    PunchMadam = 2,
    PropControl = 3,
    BabyControl = 4,
    FashionPerson = 5,
    LoveSSR = 6,
    SpendBigMoney = 7,
    ThemeControl = 8,
    LoveAvaterFrame = 9,
    TowerRanking100 = 601010,
    TowerRanking10 = 601020,
    TowerRanking1 = 601030,
    Ranking100 = 1001000,
    Ranking3 = 1001001,
    Ranking2 = 1001002,
    Ranking1 = 1001003,
    Win100 = 2002000,
    Win500 = 2002001,
    Win1000 = 2002002,
    Win3000 = 2002003,
    TravelFever = 3003000,
    AllKnown = 4003000,
    CivilizationConqueror = 5003000,
}
