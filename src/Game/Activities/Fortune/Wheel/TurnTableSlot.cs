namespace Brenvale.Game.Activities.Fortune;

/// <summary>One of the twelve places on the lucky wheel.</summary>
public readonly record struct TurnTableSlot(int ItemId, TurnTableItemData Item, bool IsTaken);
