namespace Brenvale.Game.Ads;

/// <summary>What an ad network can report about an ad.</summary>
public enum AdStep
{
    Loaded,
    FailedToLoad,
    Opening,
    Closed,
    Click,
    ShowFailed,
    CanNotShow,
    Rewarded,
    LeavingApplication,
    RevenuePaid,
    Expanded,
    Collapsed,
}
