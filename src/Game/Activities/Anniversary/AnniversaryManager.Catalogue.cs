using Brenvale.Game.Activities.Festival;

namespace Brenvale.Game.Activities.Anniversary;

/// <summary>What the kit catalogue asks.</summary>
public sealed partial class AnniversaryManager : IKitOwner, IRunningKits, IUpcomingKits
{
    public override int KitPlace => 30;

    public IEnumerable<int> UpcomingKits => NotOfferedYet(KitIds);

    /// <summary>Its own kits, and that of the festival's rewards for spent diamonds.</summary>
    public override IEnumerable<RunningKit> RunningKits =>
    [
        .. RunningKit.Of(IsActivated(), StartDate, KitIds.Where(kit => IsActivated((Kit)kit))),
        .. RunningKit.Of(FestivalManager.Instance.IsActivated(), StartDate, FestivalManager.Instance.GetDiamondCostTotalKitId()),
    ];

    public override KitRun? RunOf(Kit kit) => KitIds.Contains((int)kit) ? new(IsActivated(kit), IsEnd(kit)) : null;
}
