using Brenvale.Engine;

namespace Brenvale.Game.Ads;

/// <summary>Lets a test build get through its ads without anybody watching them.</summary>
public static class AdAutoTestHelper
{
    public static void Initialize(bool open)
    {
        if (open) App.Current.Get<DesktopAds>().Outcome = AdOutcome.PaysAtOnce;
    }
}
