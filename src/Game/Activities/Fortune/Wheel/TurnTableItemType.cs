/*
 * Names the ItemType numbers of the item table, which are cast without a check.
 */
namespace Brenvale.Game.Activities.Fortune;

/// <summary>The prizes on the turntable.</summary>
public enum TurnTableItemType
{
    None = 0,
    NoPrize = 1,
    Gold = 2,
    Ticket = 3,
    Tips = 4,
    Silver = 5,
    NormalHead = 6,
    HerHead = 7,
    HerCharactor = 8,
    NormalCharactor = 9,
}
