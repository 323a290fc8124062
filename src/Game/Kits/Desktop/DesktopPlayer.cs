namespace Brenvale.Game.Kits;

/// <summary>Stands in for the engine's own class on the platform.</summary>
internal sealed record DesktopPlayer(DesktopActivity currentActivity);
