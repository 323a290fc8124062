namespace Brenvale.Game.Framework;

/// <summary>Hears that a scene goes from one interactive state to another.</summary>
public delegate void OnInteractiveStateChanged(int from, int to);
