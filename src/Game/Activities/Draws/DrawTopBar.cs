/*
 * Sends newly gained tickets and coins flying to the chips that count them, and opens the store
 * for coins or diamonds from the two add callbacks.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.Draws;

/// <summary>The player's tickets, coins and diamonds above a gacha's screens; the chips count by themselves.</summary>
public sealed class DrawTopBar : Component
{
    public SceneObject Tickets = null!;
    public SceneObject Coins = null!;
    public SceneObject Diamonds = null!;

    /// <summary>Lets goods fly to their chips.</summary>
    public void Fly(int tickets, int coins = 0)
    {
        // Counts of 0 or less are dropped, so Fly(3) leaves the ticket chip alone and Fly(0)
        // starts no animation.
        var gains = new[] { (Chip: Coins.Get<GoodsCounter>()!, Count: coins), (Chip: Tickets.Get<GoodsCounter>()!, Count: tickets) }
            .Where(gain => gain.Count > 0).ToList();
        if (gains.Count == 0) return;

        // The lists are parallel: entry i of each belongs to the same chip, so they must all be
        // built from the same filtered gains.
        UIManager.Instance.ShowAnimation(
            gains.ConvertAll(gain => UIManager.Instance.GetAnimationTypeByGoodsType(gain.Chip.Goods)),
            gains.ConvertAll(gain => gain.Chip.Icon.Owner.Position),
            UIGroup.SECOND,
            spArr: gains.ConvertAll(gain => gain.Chip.Icon.Sprite!),
            numArr: gains.ConvertAll(gain => gain.Count));
    }

    private void OnAddCoinBtnCallBack() => PlayerDataManager.Instance.OnGoToShopStore(GoodsType.Coin);

    private void OnAddDiamondBtnCallBack() => PlayerDataManager.Instance.OnGoToShopStore(GoodsType.Diamond);
}
