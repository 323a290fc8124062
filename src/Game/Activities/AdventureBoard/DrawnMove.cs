namespace Brenvale.Game.Activities.AdventureBoard;

/// <summary>How far a cell sends the player; below 0 it leads back.</summary>
internal sealed record DrawnMove(int Cells, Action OnConfirmed);
