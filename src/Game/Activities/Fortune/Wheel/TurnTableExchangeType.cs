namespace Brenvale.Game.Activities.Fortune;

/// <summary>What the pieces from the lucky wheel can be traded for.</summary>
public enum TurnTableExchangeType
{
    NormalHead = 0,
    HeterochromiaHead = 1,
    HeterochromiaCharactor = 2,
}
