/*
 * Answers the kit catalogue from the round's kit list and the calendar's state. KitIds decides
 * which kits belong here.
 */
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Gacha;

/// <summary>What the kit catalogue asks.</summary>
public sealed partial class GachaManager : IKitOwner, IRunningKits, IUpcomingKits
{
    public override int KitPlace => 10;

    protected override PlayMode KitMode => PlayMode.PlayMode_Gacha;

    protected override int? KitIcon => 119;

    public IEnumerable<int> UpcomingKits => NotOfferedYet(KitIds);

    public override IEnumerable<RunningKit> RunningKits => RunningKit.Of(IsActivated(), StartDate, KitIds);

    /// <summary>
    /// Null means that the kit isn't in this round, which differs from a run that is inactive or
    /// ended.
    /// </summary>
    public override KitRun? RunOf(Kit kit) => KitIds.Contains((int)kit) ? new(IsActivated(kit), IsEnd(kit)) : null;

    private protected override ActivityKitState StateOf(Kit kit) =>
        ActivityKitStates.Unlock(this, kit) with { Layout = ActivityKitLayout.Gacha, Countdown = U2TimeUtils.TimeLeft(LeftTime()) };
}
