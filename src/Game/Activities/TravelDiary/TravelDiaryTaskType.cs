namespace Brenvale.Game.Activities.TravelDiary;

/// <summary>What a task of the travel diary counts.</summary>
public enum TravelDiaryTaskType
{
    None = 0,
    TotalCompleteModel = 1,
    PerDayUseTipsNum = 2,
    TotalJoinAreanTimes = 3,
    PerDayJoinFortune = 4,
    TotalConsumeDiamondNum = 5,
    BuyTravelVal = 6,
    JoinGacha = 12,
    PetSendGift = 23,
}
