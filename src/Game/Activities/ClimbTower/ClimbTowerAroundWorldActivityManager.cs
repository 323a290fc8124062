using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The climb around the world.</summary>
[Pending("climb tower")]
public sealed class ClimbTowerAroundWorldActivityManager : InnerSingleton<ClimbTowerAroundWorldActivityManager>
{
    /// <summary>The stored keys of earlier seasons.</summary>
    public IReadOnlyList<string> GetDeleteKeepAcountKeyList() => [];
}
