namespace Brenvale.Game.Characters;

/// <summary>The ways to get a character, which the goods table also uses for tickets.</summary>
public enum CharacterGetManner
{
    NONE = -1,
    ClimbTowerActivity = 0,
    Direct_Purchase = 1,
    Fortune = 2,
    Arena = 3,
    TravelDiary = 4,
    ArenaShop = 5,
    GaCha = 6,
    UnlockLevel = 7,
    DailyGaCha = 8,
    MysteryStore = 9,
    SecondWorldCityGift = 11,
    SevenSign = 12,
    CharacterLottery = 13,
    LimitedCollect = 14,
    CoinAndProp = 15,
    Tower = 16,
    Championships = 17,
}
