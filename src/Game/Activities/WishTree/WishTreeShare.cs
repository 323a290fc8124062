using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Activities.WishTree;

/// <summary>The coins that the first shared picture of one tree, or of all three, pays.</summary>
internal sealed class WishTreeShare(string key, int coins)
{
    private readonly StoredBool isPaid = new(key);

    public bool IsPaid => isPaid.Value;

    /// <summary>What the button says.</summary>
    public string Label => IsPaid ? Texts.Get(TextId.WishTreeShare) : Texts.Get(TextId.WishTreeShareForCoins, coins);

    /// <param name="flyTo">Where the coins fly to.</param>
    public void Pay(SceneObject flyTo)
    {
        if (IsPaid) return;

        isPaid.Value = true;
        var target = flyTo.Position;
        PlayerDataManager.Instance.AddGoods(
            GoodsType.Coin, coins, scene: (int)ThinkingCoinsProductScene.Coins_ShareScene,
            callBack: isAdded =>
            {
                if (isAdded) UIManager.Instance.ShowAnimation([CommonAnimationType.Coin], [target]);
            });
    }
}
