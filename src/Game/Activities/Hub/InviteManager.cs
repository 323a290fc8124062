using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Hub;

/// <summary>Invitations of friends.</summary>
public sealed class InviteManager : PendingKitActivity<InviteManager>
{
    /// <summary>True while the home screen comes up only to open the invitations.</summary>
    [Pending("activity hub")]
    public bool IsShowInvitePanel { get; set; }

    [Pending("activity hub")]
    public void SetIsNewPlayer(long ticksAway)
    {
    }
}
