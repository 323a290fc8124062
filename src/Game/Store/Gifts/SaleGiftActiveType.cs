/*
 * Numbers the triggers that a gift names in its activateType, so renumbering one would break its
 * match with the configured gifts.
 */
namespace Brenvale.Game.Store;

/// <summary>What brings up a sale gift.</summary>
public enum SaleGiftActiveType
{
    None = 0,
    UpLevel = 1,
    UpStar = 2,
    UnlockSpecifyRarityNormalRole = 3,
    UnlockSpecifyIdNormalRole = 4,
    ActiveSpecifyRarityHeteroRole = 5,
    ActiveSpecifyIdHeteroRole = 6,
    ArenaTotalWinTimes = 7,
    WanTowerChanllengeFailed = 8,
    AirTicketBuyClosed = 9,
}
