namespace Brenvale.Game.Characters;

/// <summary>The status of the activity that gives a character.</summary>
/// <param name="TipId">What to tell while it is neither running nor over; 0 for nothing.</param>
internal readonly record struct WayStatus(bool IsEnded, bool IsRunning, int TipId = 0);
