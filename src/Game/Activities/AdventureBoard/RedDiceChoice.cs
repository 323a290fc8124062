namespace Brenvale.Game.Activities.AdventureBoard;

/// <summary>Lets the player choose the number of a red dice.</summary>
internal sealed record RedDiceChoice(Action<int> OnChosen);
