using Brenvale.Game.Framework;

namespace Brenvale.Game.Progress;

/// <summary>Leads new players.</summary>
public sealed class GuideMgr : InnerSingleton<GuideMgr>
{
    [Pending("tutorial")]
    public void Init()
    {
    }
}
