namespace Brenvale.Protocol;

/// <summary>The part of the championships.</summary>
public sealed partial class OverAllActivityOpenStateRetDataConfig
{
    /// <summary>When the days on which an ended event can still be visited are over; 0 for an activity without them.</summary>
    public long closeTime;
}
