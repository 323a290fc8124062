namespace Brenvale.Game.Framework;

/// <summary>Called when a scene goes from one interactive state to another.</summary>
public delegate void OnInteractiveStateChanged(int from, int to);
