namespace Brenvale.Protocol;

/// <summary>A place for a pet, where it searches for home tokens.</summary>
public sealed class PetPoint
{
    private const int MinutesAnHour = 60;

    /// <summary>From 1.</summary>
    public int id;

    /// <summary>1 when the place is open.</summary>
    public int state;

    /// <summary>Below 1 when the place is free.</summary>
    public int petId;

    /// <summary>The tokens that wait here.</summary>
    public int rewardToken;

    /// <summary>The minutes of search so far; -1 when nothing can be found here today.</summary>
    public int rewardTime;

    /// <summary>The longest search, in hours.</summary>
    public int timeLimit;

    public bool IsOpen() => state == 1;

    public bool IsFree() => petId < 1;

    /// <summary>From 0 to 1; full when nothing more can be found today.</summary>
    public float SearchedShare => HasTime() ? (float)rewardTime / (timeLimit * MinutesAnHour) : 1;

    public bool HasTime() => rewardTime != -1 && rewardTime < timeLimit * MinutesAnHour;
}
