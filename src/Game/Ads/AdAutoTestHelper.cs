using Brenvale.Game.Framework;

namespace Brenvale.Game.Ads;

/// <summary>Watches ads by itself, for tests.</summary>
public static class AdAutoTestHelper
{
    [Pending("ads")]
    public static void Initialize(bool open)
    {
    }
}
