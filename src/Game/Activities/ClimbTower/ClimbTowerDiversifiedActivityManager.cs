using Brenvale.Game.Framework;
using Brenvale.Game.Player;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The tower whose floors differ.</summary>
public sealed class ClimbTowerDiversifiedActivityManager : PendingTimedActivity<ClimbTowerDiversifiedActivityManager>, ITicketTower
{
    /// <summary>Whether this is the tower of the present version.</summary>
    [Pending("climb towers")]
    public bool IsMustRealeseClimber() => false;

    /// <summary>The stored keys of earlier seasons.</summary>
    [Pending("climb towers")]
    public IReadOnlyList<string> GetDeleteKeepAcountKeyList() => [];

    [Pending("climb towers")]
    public PlayerIconBg? GetCurrIconBg() => null;

    [Pending("climb towers")]
    public int GetKitSuiteFaultTolerantVal() => -1;

    [Pending("climb towers")]
    public void DataFaultTolerance()
    {
    }

    [Pending("climb towers")]
    public void ClearKitSuiteFaultTolerantVal()
    {
    }

    [Pending("climb towers")]
    public void ChangeCardVolumeTicket(int change, bool isAnimated)
    {
    }

    [Pending("climb towers")]
    public void ChangeUpStairKeyCount(int tickets, int cardVolume = 0, bool isAnimated = false)
    {
    }

    [Pending("climb towers")]
    public bool IsContainsKitId(Kit kit) => false;
}
