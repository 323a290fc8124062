namespace Brenvale.Game.SecondWorld;

/// <summary>Whether a city of the second world can be entered.</summary>
public enum CityLockStatue
{
    Lock = 0,

    /// <summary>Every condition holds, so the player may open it.</summary>
    CanLock = 1,
    UnLock = 2,
}
