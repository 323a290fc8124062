using Brenvale.Game.Framework;

namespace Brenvale.Game.Ads;

/// <summary>Recommends other games of the maker.</summary>
[Pending("ads")]
public sealed class InnerRecommandManager : InnerSingleton<InnerRecommandManager>
{
    public void Init()
    {
    }
}
