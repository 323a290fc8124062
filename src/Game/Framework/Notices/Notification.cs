using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>A posted notice: its sender, name and data.</summary>
public sealed record Notification(Component? sender, string name, object? data);
