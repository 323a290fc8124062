using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Hub;

/// <summary>Invitations of friends.</summary>
public sealed class InviteManager : PendingKitActivity<InviteManager>
{
    [Pending("activity hub")]
    public bool GetIsShowEntrance() => false;

    [Pending("activity hub")]
    public bool IsRedPoint() => false;

    [Pending("activity hub")]
    public int GetLimitVersion() => 0;

    /// <summary>True while the home screen comes up only to open the invitations.</summary>
    [Pending("activity hub")]
    public bool IsShowInvitePanel { get; set; }

    [Pending("activity hub")]
    public void SetIsNewPlayer(long ticksAway)
    {
    }
}
