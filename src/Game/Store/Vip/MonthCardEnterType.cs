namespace Brenvale.Game.Store;

/// <summary>Where the purchase of a month card began.</summary>
public enum MonthCardEnterType
{
    None = -1,
    Shop = 0,
    MonthCardPop = 1,
    MonthCardDetail = 2,
    MonthCardCountDown = 3,
    Result = 4,
    Activity_LasVegas = 5,
}
