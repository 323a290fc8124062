using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Gacha;

/// <summary>What the kit catalogue asks.</summary>
public sealed partial class GachaManager : IKitOwner, IRunningKits, IUpcomingKits
{
    public override int KitPlace => 10;

    protected override PlayMode KitMode => PlayMode.PlayMode_Gacha;

    protected override int? KitIcon => 119;

    public IEnumerable<int> UpcomingKits => NotOfferedYet(kitIds);

    public override IEnumerable<RunningKit> RunningKits => RunningKit.Of(IsActived(), StartDate, kitIds);

    public override KitRun? RunOf(Kit kit) => kitIds.Contains((int)kit) ? new(IsActived(kit), IsEnd(kit)) : null;

    private protected override ActivityKitState StateOf(Kit kit) =>
        ActivityKitStates.Unlock(this, kit) with { Layout = ActivityKitLayout.Gacha, Countdown = U2TimeUtils.TimeLeft(LeftTime()) };
}
