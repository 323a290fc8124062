/*
 * The catalogue reaches the tower through these members: the kit is on sale until the tower is
 * finished overall, delivery goes through WinAll, and modes other than KitMode get no box and no
 * state.
 */
using Brenvale.Game.Home;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>What the kit catalogue asks.</summary>
public abstract partial class CardTower : IRunningKits
{
    public bool SellsKit => !IsOverAllFinished();

    public ThinkingDiamondsConsumeScene KitPaymentScene => ThinkingDiamondsConsumeScene.Diamond_ClimberBuyKit;

    public void DeliverKit() => WinAll();

    internal override bool HasBox(Kit kit, PlayMode mode) => mode == KitMode;

    internal override ActivityKitState? StateOf(Kit kit, PlayMode mode) => mode == KitMode ? ActivityKitStates.Tower(this, kit) : null;
}
