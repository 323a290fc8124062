namespace Brenvale.Protocol;

/// <summary>The timed activities as the server numbers them when it tells which are open.</summary>
public enum ActivityOpenStateType
{
    TravelDiary = 1,
    GraffitiChamber = 2,
    CumulateRecharge = 3,
    AnniversarySign = 4,
    CombosPop = 5,
    CivilizationTree = 6,
    Gacha = 7,
    DailyGacha = 8,
    Mystery = 9,
    GiftReward = 10,
    SevenSign = 11,
    Invite = 12,
    CharLottery = 13,
    Anniversary = 14,
    LimitedCollect = 15,
    WorkShop = 16,
    Festival = 17,
    TreasureHunt = 18,
    Tower = 19,
    PetHomeBattle = 20,
    DailyTimeGacha = 21,
    Adventure = 22,
    Championships = 23,
    ChallengeStar = 24,

    // Asked for only once they have a manager: 100 plus the number of their tab.
    PuzzleModel = 102,
    ClimbTowerFragment = 104,
    Fortune = 105,
    ClimbTowerAroundWorld = 106,
    FastFurious = 107,
    LostPieces = 109,
    Troy = 110,
    ClimbTowerDiversified = 111,
    PuzzleDiversified = 112,

    // Without a tab.
    WishTree = 161,
    Christmas = 201,
    ChangAn = 202,
}
