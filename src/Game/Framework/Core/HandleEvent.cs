namespace Brenvale.Game.Framework;

/// <summary>Handles an event of the bus.</summary>
public delegate void HandleEvent(int type, object? eventObject);
