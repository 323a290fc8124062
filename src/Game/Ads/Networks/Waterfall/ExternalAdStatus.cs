namespace Brenvale.Game.Ads;

/// <summary>The status of the request for one unit of the waterfall.</summary>
public enum ExternalAdStatus
{
    None = 0,
    Loading = 1,
    LoadFailed = 2,
    LoadSuccess = 3,
    LoadTimeOut = 4,
    ShowFailed = 5,
    Closed = 6,
}
