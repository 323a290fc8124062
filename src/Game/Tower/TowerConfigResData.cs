using Brenvale.Game.Framework;

namespace Brenvale.Game.Tower;

/// <summary>The state of the towers.</summary>
public sealed class TowerConfigResData
{
    [Pending("tower")]
    public object? wanTowerData;
}
