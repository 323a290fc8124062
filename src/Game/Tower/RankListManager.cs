/*
 * Accepts the start-up calls for the rank lists; both return without loading anything.
 */
using Brenvale.Game.Framework;

namespace Brenvale.Game.Tower;

/// <summary>The rank lists.</summary>
public sealed class RankListManager : InnerSingleton<RankListManager>
{
    [Pending("tower")]
    public void Init()
    {
    }

    [Pending("tower")]
    public void LoadData()
    {
    }
}
