namespace Brenvale.Game.Player;

/// <summary>How many levels are finished, of how many.</summary>
public readonly record struct ProgressData(int FinishedCount, int AllCount);
