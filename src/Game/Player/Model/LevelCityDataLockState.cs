namespace Brenvale.Game.Player;

/// <summary>Whether a city of the first world is open.</summary>
public sealed class LevelCityDataLockState
{
    /// <summary>The city may be unlocked.</summary>
    public bool CanLock;

    public bool IsUnlocked;
}
