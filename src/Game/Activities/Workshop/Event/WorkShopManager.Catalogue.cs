/*
 * Answers the kit catalogue for the workshop by passing its questions to IsKitActivated,
 * IsKitEnded and IsKitFinished, so RunOf and StateOf agree on whether a kit is running.
 */
using Brenvale.Game.Home;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Activities.Workshop;

/// <summary>What the kit catalogue asks.</summary>
public sealed partial class WorkShopManager : IKitOwner, IRunningKits
{
    public bool SellsKit => !IsOverAllFinished();

    public ThinkingDiamondsConsumeScene KitPaymentScene => ThinkingDiamondsConsumeScene.Diamond_WorkShopBuyKit;

    /// <summary>
    /// Takes the path of a new store purchase, so it also sets the season's round count.
    /// </summary>
    public void DeliverKit() => BuyWorkShopKitSuccess(null, isRestore: false);

    public override int KitPlace => 170;

    protected override PlayMode KitMode => PlayMode.PlayMode_WorkShop;

    protected override int? KitIcon => 33;

    /// <summary>
    /// Null tells the catalogue that no season in the table has this kit.
    /// </summary>
    public override KitRun? RunOf(Kit kit) => IsWorkShopKit(kit) ? new(IsKitActivated(kit), IsKitEnded(kit)) : null;

    internal override bool HasBox(Kit kit, PlayMode mode) => IsWorkShopKit(kit);

    private protected override ActivityKitState StateOf(Kit kit) =>
        ActivityKitStates.Finish(IsKitActivated(kit), IsKitEnded(kit), IsKitFinished(kit), LeftTimeOfKit(kit));
}
