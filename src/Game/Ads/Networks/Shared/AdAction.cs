namespace Brenvale.Game.Ads;

/// <summary>The steps of an ad as the report rows number them.</summary>
internal enum AdAction
{
    Opened = 1,
    Clicked = 2,
    VideoStarted = 3,
    Rewarded = 4,
    ButtonUnavailable = 6,
    Closed = 7,
    LoadSent = 8,
    NotReady = 10,
    ButtonAvailable = 11,
    RequestCalled = 101,
    ShowCalled = 102,
    Loaded = 103,
    LoadFailed = 104,
    AlreadyLoaded = 105,
    AlreadyLoading = 106,
}
