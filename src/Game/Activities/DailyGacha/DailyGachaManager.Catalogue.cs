/*
 * Answers the kit catalogue by telling the featured kit, which runs on the banner's period, from
 * the regular kits, which run as long as the gacha itself. RunningKits and RunOf cover both sorts,
 * while the signs come from the banner alone.
 */
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.DailyGacha;

/// <summary>What the kit catalogue asks.</summary>
public sealed partial class DailyGachaManager : IKitOwner, IRunningKits, IUpcomingKits
{
    public override int KitPlace => 50;

    protected override PlayMode KitMode => PlayMode.PlayMode_DailyGacha;

    protected override int? KitIcon => 127;

    public IEnumerable<int> UpcomingKits => NotOfferedYet(KitIdsAll);

    /// <summary>The featured kit, then those that the player has not completed.</summary>
    public override IEnumerable<RunningKit> RunningKits =>
    [
        .. RunningKit.Of(IsUpActivated(), Banner.Period.StartDate, Banner.KitId),
        .. RunningKit.Of(IsActivated(), default, OrderKitIds.Where(kit =>
            IsActivated((Kit)kit) && !PlayerDataManager.Instance.IsKitComplete((Kit)kit))),
    ];

    /// <summary>
    /// Null means that the kit is not in this gacha; a kit that is over still gets an answer, with
    /// its end marked.
    /// </summary>
    public override KitRun? RunOf(Kit kit) =>
        Banner.Features(kit) || KitIds.Contains((int)kit) ? new(IsActivated(kit), IsEnd(kit)) : null;

    /// <summary>Only the featured kit has signs.</summary>
    internal override ActivityKitState? StateOf(Kit kit, PlayMode mode) => Banner.Features(kit) ? base.StateOf(kit, mode) : null;

    /// <summary>
    /// Reached through StateOf above, which has already turned away all but the featured kit, so
    /// the banner's clock fits.
    /// </summary>
    private protected override ActivityKitState StateOf(Kit kit) => ActivityKitStates.State(
        kit, ActivityKitLayout.Gacha, IsUpActivated(kit), IsEnd(kit), PlayerDataManager.Instance.IsAllLevelFinishedInKit(kit),
        ActivityKitStates.Clock(Banner.MillisecondsLeft));
}
