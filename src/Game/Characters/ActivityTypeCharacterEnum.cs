namespace Brenvale.Game.Characters;

/// <summary>Where the character of a level can be obtained.</summary>
public enum ActivityTypeCharacterEnum
{
    NONE = -1,
    ClimbTowerActivity = 0,
    Fortune = 1,
    Arena = 2,
    TravelDiary = 3,
    Gache = 4,
    DailyGacha = 5,
    ArenaShop = 6,
    Direct_Purchase = 7,
    MysteryStore = 9,
    SecondWorldCityGift = 11,
    CharacterLottery = 12,
    LimitedCollect = 13,
    Championships = 14,
    DailyGachaUp = 15,
    TimeUp = 16,
}
