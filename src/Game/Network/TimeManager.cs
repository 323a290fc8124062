using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Network;

/// <summary>The running clock of the game, set by the server.</summary>
[Pending("network")]
public sealed class TimeManager : Component
{
    private static readonly AppLocal<Action<DateTime>?> secondsChanage = new();

    /// <summary>Raised about every second with the time.</summary>
    public static ref Action<DateTime>? OnSecondsChanage => ref secondsChanage.Value;
}
