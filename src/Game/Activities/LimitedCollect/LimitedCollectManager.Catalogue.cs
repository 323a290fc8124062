/*
 * Gives the kit catalogue this activity's place, mode and icon, and takes both the upcoming and
 * the recommended kit from GetLevelKitId. StateOf keeps the base state and replaces only the
 * layout and the badge text.
 */
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.LimitedCollect;

/// <summary>What the kit catalogue asks.</summary>
public sealed partial class LimitedCollectManager : IKitOwner, IRunningKits, IUpcomingKits
{
    public override int KitPlace => 40;

    protected override PlayMode KitMode => PlayMode.PlayMode_LimitedCollect;

    protected override int? KitIcon => 125;

    public IEnumerable<int> UpcomingKits => NotOfferedYet([GetLevelKitId()]);

    internal override bool IsRecommended(Kit kit, PlayMode mode) => GetLevelKitId() == (int)kit;

    private protected override ActivityKitState StateOf(Kit kit)
    {
        var state = base.StateOf(kit);
        return state with { Layout = ActivityKitLayout.LimitedCollect, BadgeText = TextId.TravelCollection };
    }
}
