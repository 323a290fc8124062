namespace Brenvale.Game.Activities.Fortune;

/// <summary>What the wheel has given, for the panel that shows it.</summary>
public sealed record TurnTableRewards(List<TurnTableSlot> Won, Action OnClosed);
