using Brenvale.Game.Framework;

namespace Brenvale.Game.Ads;

/// <summary>Recommends other games of the maker.</summary>
public sealed class InnerRecommandManager : InnerSingleton<InnerRecommandManager>
{
    [Pending("ads")]
    public void Init()
    {
    }

    [Pending("ads")]
    public void ShowOpenScreen()
    {
    }
}
