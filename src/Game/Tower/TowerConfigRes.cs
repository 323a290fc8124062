using Brenvale.Game.Framework;

namespace Brenvale.Game.Tower;

/// <summary>The reply with the state of the towers.</summary>
public sealed class TowerConfigRes
{
    [Pending("tower")]
    public int code;

    [Pending("tower")]
    public TowerConfigResData? data;
}
