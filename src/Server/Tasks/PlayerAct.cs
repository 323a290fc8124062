namespace Brenvale.Server;

/// <summary>What tasks, seasons and diaries count. Up to 25 the numbers are the types of daily tasks, which the game reports.</summary>
internal enum PlayerAct
{
    FinishModel = 1,
    UseTip = 2,
    FightInArena = 3,
    EnterFortuneTower = 4,
    SpendDiamonds = 5,
    BuyTravelMiles = 6,
    EnterClimbTower = 7,
    EnterWorkshop = 8,
    EnterGraffitiChamber = 9,
    PickFlowers = 10,
    EnterComboChallenge = 11,
    DrawGacha = 12,
    DrawDailyGacha = 13,
    TakeStoreVideoGoods = 14,
    WinInArena = 15,

    /// <summary>The amount is the tier: the highest one counts.</summary>
    ReachArenaTier = 16,
    DispatchForLevels = 17,
    DispatchForStars = 18,
    Dispatch = 19,
    ObtainModel = 20,
    WatchVideo = 21,
    SpendHuntEnergy = 22,
    GivePetGift = 23,
    EnterTower = 24,
    EnterAdventure = 25,

    LogIn = 101,
    SpendCoins,
    StartGardenRun,
    RaiseCharacterLevel,
    RaiseCharacterStar,

    /// <summary>Built by hand, whatever the result.</summary>
    BuildSecondWorldLevel,

    /// <summary>The subject is the gift's number in its city.</summary>
    TakeCityGift,

    /// <summary>Once for all that waits on the island.</summary>
    CollectHomeTokens,

    /// <summary>Takes what a pet has found for its owner.</summary>
    HelpPet,

    /// <summary>The subject is the gift, while that of <see cref="GivePetGift"/> is the pet.</summary>
    UseUpPetGift,
    MakeFurniture,
    MakeFlyingFurniture,
    MakeHouseModel,

    /// <summary>One of the boxes that appear on the island.</summary>
    OpenHomeBox,

    /// <summary>From a box or the pass; the areas of the island bring theirs.</summary>
    WinDecoration,
}
