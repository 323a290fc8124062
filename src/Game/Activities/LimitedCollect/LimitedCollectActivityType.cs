namespace Brenvale.Game.Activities.LimitedCollect;

/// <summary>The activities in which the points of the limited collection are found.</summary>
public enum LimitedCollectActivityType
{
    None = 0,
    Gacha = 1,
    TravelDiary = 2,
    GraffitiChamber = 3,
    CombosPop = 4,
    Climb = 5, // the climb tower that is running
    DailyGacha = 6,
    LimitedCollect = 7,
    WorkShop = 8,
    TreasuerHunt = 9,
}
