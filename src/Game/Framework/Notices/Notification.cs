using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>A notice on the board: who posted it, its name, and what it carries.</summary>
public sealed record Notification(Component? sender, string name, object? data);
