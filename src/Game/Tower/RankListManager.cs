using Brenvale.Game.Framework;

namespace Brenvale.Game.Tower;

/// <summary>The rank lists.</summary>
[Pending("tower")]
public sealed class RankListManager : InnerSingleton<RankListManager>
{
    public void Init()
    {
    }
}
