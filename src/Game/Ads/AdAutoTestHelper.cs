using Brenvale.Game.Framework;

namespace Brenvale.Game.Ads;

/// <summary>Watches ads by itself, for tests.</summary>
[Pending("ads")]
public static class AdAutoTestHelper
{
    public static void Initialize(bool open)
    {
    }
}
