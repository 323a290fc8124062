/*
 * Chooses its product on creation, either the offer pushed for the player's tier or a fixed
 * default, and gives the base dialog callbacks that restart the level's clock.
 */
using Brenvale.Game.Puzzle;
using static Brenvale.Game.Store.OfferUi;

namespace Brenvale.Game.Store;

/// <summary>Offers, in a level, the auto-finish pack of the player's pay tier.</summary>
public sealed class BuyAutoFinishDialog : MoneyDialog
{
    private const PushScene Scene = PushScene.InBattle_BuyAutoFinishGift;

    protected override GameState State => GameState.BuyAutoFinishDialog;

    protected override void OnCreated()
    {
        base.OnCreated();
        var pushed = ProductPush.FindPushProduct(PlayerHierarchyHelper.GetPlayerHierarchy(), Scene, true);
        var product = pushed is { } item
            ? PayMgr.Instance.GetProductIdEnumByProductId(item.ProductId)
            : PayProductEnum.AutoFinishLevelProps0;
        // The amount shown is the count of the product's last reward, or 0 without rewards.
        Offer(product, RewardOf(product).LastOrDefault()?.Count ?? 0, true, Scene);
        Report(null, ResumeClock, ResumeClock);
    }

    /// <summary>
    /// Does nothing when no battle panel is open.
    /// </summary>
    private static void ResumeClock() => FindOpen<BattlePanel>()?.SetClockRunning(true);
}
