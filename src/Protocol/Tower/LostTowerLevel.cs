namespace Brenvale.Protocol;

/// <summary>A won floor whose reward was not taken, or not all of it.</summary>
/// <param name="status"><see cref="Plain"/>, <see cref="Video"/>, or 0 when nothing waits any more.</param>
/// <param name="adsGoldNum">What the video brings in an attribute tower.</param>
public sealed record LostTowerLevel(int towerId, int levelId, int status, int towerToken, int adsGoldNum)
{
    /// <summary>The plain reward waits.</summary>
    public const int Plain = 1;

    /// <summary>The plain reward was taken, and a video brings as much again.</summary>
    public const int Video = 2;
}
