/*
 * Connects the top-up gifts to the shared entrance button: the manager decides whether it is open
 * and has a red point, and a click opens the panel.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>The entrance of the top-up gifts.</summary>
public sealed class CumulateRechargeEntrance : FeatureEntrance
{
    /// <summary>With so many finished models the button appears.</summary>
    internal const int Models = 21;

    protected override GameState Panel => GameState.CumulateRechargePanel;

    protected override bool IsOpen => Recharge.IsActivated();

    protected override int ModelsNeeded => Models;

    protected override bool HasRedPoint => Recharge.CanShowIconRedPoint();

    private static CumulateRechargeManager Recharge => CumulateRechargeManager.Instance;

    public override void OnEnterClick() => Panels.ShowUI(Panel, UIGroup.SECOND);

    /// <summary>
    /// Without this subscription, a change in the manager would not trigger RefreshGiftEntrances
    /// from here.
    /// </summary>
    protected override void OnCreated() => this.Listen(Recharge.Changed, RefreshGiftEntrances);
}
