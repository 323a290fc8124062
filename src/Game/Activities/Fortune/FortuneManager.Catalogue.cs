using Brenvale.Game.Activities.Championships;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>What the kit catalogue asks.</summary>
public sealed partial class FortuneManager : IKitOwner, IPuzzleGiver, IRunningKits
{
    public override int KitPlace => 180;

    protected override PlayMode KitMode => PlayMode.PlayMode_Fortune;

    protected override int? KitIcon => 45;

    /// <summary>All kits of the tower until the player has chosen one.</summary>
    public override IEnumerable<RunningKit> RunningKits => GetSelectAssociatedIndex() >= 0
        ? base.RunningKits
        : RunningKit.Of(IsActivated(), StartDate, GetFortuneAllKitIdList());

    public override KitRun? RunOf(Kit kit) => IsFortuneKit(kit) ? new(true, IsEnd(kit)) : null;

    internal override bool HasBox(Kit kit, PlayMode mode) => IsFortuneKit(kit);

    /// <summary>While it runs, the kit detail screen offers the model itself.</summary>
    private protected override LevelRoute RouteOf(LevelEntry entry) => LevelRoute.To(this, entry.Kit, () => { });

    private protected override ActivityKitState StateOf(Kit kit) =>
        ActivityKitStates.Finish(IsActivated(kit), IsEnd(kit), IsKitFinished(kit), LeftTimeOfKit(kit)) with { AlwaysHasIcon = true };
}
