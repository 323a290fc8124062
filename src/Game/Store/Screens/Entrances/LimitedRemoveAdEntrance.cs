/*
 * Counts down StoreManager's time left, but lets StoreManager's own check, not that time, decide
 * whether the entrance is open.
 */
namespace Brenvale.Game.Store;

/// <summary>The entrance of the limited remove-ads offer.</summary>
public sealed class LimitedRemoveAdEntrance : OfferEntrance
{
    protected override GameState Panel => GameState.LimitedRemoveAdPanel;

    protected override long MillisecondsLeft => StoreManager.Instance.GetLeftTimeByDateTime();

    protected override bool IsOpen => StoreManager.Instance.IsShowLimitedRemoveAdEntrance();

    protected override int ModelsNeeded => 0;
}
