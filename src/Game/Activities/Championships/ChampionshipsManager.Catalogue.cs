using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Championships;

/// <summary>What the kit catalogue asks.</summary>
public sealed partial class ChampionshipsManager : IRunningKits
{
    public bool SellsKit => IsShowPurchaseBtn() && !IsUnlockAllLevel();

    public override int KitPlace => 280;

    protected override PlayMode KitMode => PlayMode.PlayMode_Championships;

    protected override int? KitIcon => 130;

    /// <summary>Also in the days before the player may take part.</summary>
    public override IEnumerable<RunningKit> RunningKits => RunningKit.Of(IsActivatedNotDelay(), StartDate, GetLevelKitId());

    private protected override ActivityKitState StateOf(Kit kit) =>
        base.StateOf(kit) with { Layout = ActivityKitLayout.Championships, IsRunning = IsActivatedNotDelay(kit) };
}
