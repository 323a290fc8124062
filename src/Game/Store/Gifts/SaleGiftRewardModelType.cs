namespace Brenvale.Game.Store;

/// <summary>What a reward row of a sale gift shows.</summary>
public enum SaleGiftRewardModelType
{
    Goods = 0,
    AirTicket = 1,
}
