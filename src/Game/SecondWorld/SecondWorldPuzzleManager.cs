using Brenvale.Game.Framework;

namespace Brenvale.Game.SecondWorld;

/// <summary>The level of the second world that is played.</summary>
[Pending("second world")]
public sealed class SecondWorldPuzzleManager : InnerSingleton<SecondWorldPuzzleManager>
{
    /// <summary>Begins the burning mode when the player was quick enough.</summary>
    public void CheckIsTriggerBurnMode()
    {
    }
}
