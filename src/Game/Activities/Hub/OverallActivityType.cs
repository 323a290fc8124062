namespace Brenvale.Game.Activities.Hub;

/// <summary>The timed activities of the activity hub.</summary>
public enum OverallActivityType
{
    None = -1,
    Tamberlo = 1, // a physical-model tie-in
    PuzzleModel = 2,
    WorkShop = 3,
    ClimbTowerFragment = 4,
    Fortune = 5,
    ClimbTowerAroundWorld = 6,
    FastFurious = 7,
    EntityModel = 8, // a physical-model tie-in
    LostPieces = 9,
    Troy = 10,
    ClimbTowerDiversified = 11,
    PuzzleDiversified = 12,
    TravelDiary = 13,
    GraffitiChamber = 14,
    CombosPop = 15,
    CharacterLottery = 16,
    LimitedCollect = 17,
    TreasureHunt = 18,
    PetHomeBattle = 19,
    Adventure = 20,
    Championships = 21,
    ChallengeStar = 22,
}
