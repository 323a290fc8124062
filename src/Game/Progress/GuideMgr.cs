using Brenvale.Game.Framework;

namespace Brenvale.Game.Progress;

/// <summary>Leads new players.</summary>
[Pending("tutorial")]
public sealed class GuideMgr : InnerSingleton<GuideMgr>
{
    public void Init()
    {
    }
}
