using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Network;

/// <summary>The running clock of the game, set by the server.</summary>
[Pending("network")]
public sealed class TimeManager : Component
{
}
