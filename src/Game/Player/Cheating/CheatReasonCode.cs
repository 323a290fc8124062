/*
 * Numbers the reasons that AntiCheatingManager stores as plain integers, so renumbering a member
 * would change what a stored reason means.
 */
namespace Brenvale.Game.Player;

/// <summary>Why a player carries the cheat flag.</summary>
public enum CheatReasonCode
{
    NONE = -1,
    CoinLimit = 1,
    DimondLimit = 2,
    DelayPropLimit = 3,
    TipPropLimit = 4,
    SingleAddCoinLimit = 5,
    SingleAddDimondLimit = 6,
    SingleAddDelayPropLimit = 7,
    SingleAddTipPropLimit = 8,
    ClimbTowerRankData = 200,
    ServerDecide = 201,
}
