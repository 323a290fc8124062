using Brenvale.Game.Framework;

namespace Brenvale.Game.SecondWorld;

/// <summary>The level of the second world that is played.</summary>
public sealed class SecondWorldPuzzleManager : InnerSingleton<SecondWorldPuzzleManager>
{
    [Pending("second world")]
    public void ResetData() { }

    [Pending("second world")]
    public void SWSetStopUpdateTime(float seconds) { }

    /// <summary>Begins the burning mode when the player was quick enough.</summary>
    [Pending("second world")]
    public void CheckIsTriggerBurnMode()
    {
    }
}
