namespace Brenvale.Game.Tower;

/// <summary>What the kit catalogue asks.</summary>
public sealed partial class TowerDataManager : IKitOwner, IRunningKits
{
    public override int KitPlace => 70;

    protected override PlayMode KitMode => PlayMode.PlayMode_Tower;

    protected override int? KitIcon => 128;

    /// <summary>Without the kit that the player has completed.</summary>
    public override IEnumerable<RunningKit> RunningKits =>
        base.RunningKits.Where(entry => !PlayerDataManager.Instance.IsKitComplete((Kit)entry.Kit));

    /// <summary>Its kit shows between two rounds, too.</summary>
    public override KitRun? RunOf(Kit kit) => base.RunOf(kit) is { } run ? run with { IsRunning = true } : null;
}
