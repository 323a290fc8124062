/*
 * Opens the goods dialog with rewards from the table instead of a server reply, and returns false
 * for any other state.
 */
namespace Brenvale.Game.Activities.SignIn;

/// <summary>Opens the sign-ins' dialog that needs goods.</summary>
public sealed class SignPlayerSetup : IPlayerSetup
{
    public bool TryOpen(GameState state)
    {
        if (state != GameState.AnniversaryRewardGoodsDialog) return false;

        // Five goods fill one row of one and one of four; days without goods are dropped.
        List<GoodsItemData> goods = [.. AnniversarySignManager.Instance.Days.Take(5)
            .Select(day => AnniversarySignManager.RewardOf(day.RewardID)).OfType<GoodsItemData>()];
        UIManager.Instance.ShowUIWithInputData(state, UIGroup.FIRST, goods);
        return true;
    }
}
