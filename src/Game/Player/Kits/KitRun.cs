namespace Brenvale.Game.Player;

/// <summary>How an activity stands for one of its kits. Neither is true before it begins.</summary>
public readonly record struct KitRun(bool IsRunning, bool IsEnded);
