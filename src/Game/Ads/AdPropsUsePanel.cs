using Brenvale.Game.Framework;

namespace Brenvale.Game.Ads;

/// <summary>Offers an ad ticket in place of a video.</summary>
public static class AdPropsUsePanel
{
    /// <summary>Without tickets there is nothing to choose, so the video starts at once.</summary>
    [Pending("ads")]
    public static void Show(AdPropsUseData offer) => offer.OnClickWatchVideo();
}
