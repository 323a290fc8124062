using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The tower around the world.</summary>
public sealed class ClimbTowerAroundWorldActivityManager : PendingTimedActivity<ClimbTowerAroundWorldActivityManager>
{
    /// <summary>The stored keys of earlier seasons.</summary>
    [Pending("climb towers")]
    public IReadOnlyList<string> GetDeleteKeepAcountKeyList() => [];

    [Pending("climb towers")]
    public bool IsOpen() => false;

    [Pending("climb towers")]
    public int charactorID;

    [Pending("climb towers")]
    public bool IsContainsKitId(Kit kit) => false;

    [Pending("climb towers")]
    public void SetEnterKitInfoWithRedPointStatus(bool hasEntered)
    {
    }
}
