namespace Brenvale.Game.Progress;

/// <summary>What a daily or weekly task counts.</summary>
public enum DailyTaskNewType
{
    None = 0,
    CompleteModels = 1,
    Prompt = 2, // used tips
    JoinAreanTimes = 3,
    JoinFortune = 4,
    TotalConsumeDiamondNum = 5,
    BuyTravelVal = 6,
    JoinClimbTower = 7,
    JoinWorkshop = 8,
    JoinGraffitiChamber = 9,
    JoinCivilizationTree = 10,
    JoinCombos = 11,
    JoinGacha = 12,
    JoinDailyGacha = 13,
    JoinStoreWatchAd = 14,
    ArenaWinTimes = 15,
    ArenaMaxTier = 16, // the highest tier of the week
    JoinExpMystery = 17, // sent on a level mystery
    JoinStarMystery = 18, // sent on a star mystery
    JoinMystery = 19,
    GetModel = 20,
    WatchVideoAd = 21,
    JoinHunt = 22, // spent energy
    SendPetGift = 23,
    JoinTower = 24,
    JoinAdventure = 25,
}
