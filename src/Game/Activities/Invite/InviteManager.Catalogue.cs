/*
 * Describes the invitation kit to the catalogue.
 */
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Invite;

/// <summary>What the kit catalogue asks.</summary>
public sealed partial class InviteManager : IKitOwner, IRunningKits, IUpcomingKits
{
    public override int KitPlace => 20;

    protected override PlayMode KitMode => PlayMode.PlayMode_Invite;

    protected override int? KitIcon => 123;

    /// <summary>
    /// The activity has a single kit, so the list that is checked holds one entry.
    /// </summary>
    public IEnumerable<int> UpcomingKits => NotOfferedYet([GetLevelKitId()]);

    /// <summary>
    /// Takes the shared whole-kit state and replaces only the badge text.
    /// </summary>
    private protected override ActivityKitState StateOf(Kit kit) =>
        ActivityKitStates.Whole(this, kit, ActivityKitLayout.Festival) with { BadgeText = TextId.InviteFriends };
}
