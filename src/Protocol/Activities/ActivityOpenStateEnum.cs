namespace Brenvale.Protocol;

/// <summary>Whether an activity is open.</summary>
public enum ActivityOpenStateEnum
{
    None = -1,
    UnStarted = 1,
    Started = 2,
    Ended = 3,
}
