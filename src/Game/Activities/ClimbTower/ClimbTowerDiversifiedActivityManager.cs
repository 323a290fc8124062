using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The diversified climb tower.</summary>
[Pending("climb tower")]
public sealed class ClimbTowerDiversifiedActivityManager : InnerSingleton<ClimbTowerDiversifiedActivityManager>
{
    /// <summary>The stored keys of earlier seasons.</summary>
    public IReadOnlyList<string> GetDeleteKeepAcountKeyList() => [];
}
