using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Puzzle;

/// <summary>The coins that the first shared pictures of a day pay.</summary>
public static class ShareReward
{
    private const int Coins = 100;

    public static bool IsOffered => PlayerDataManager.Instance.CheckPuzzleResultShare();

    /// <summary>Counts a share and pays for it, if it still counts today.</summary>
    public static void Pay(SceneObject flyTo)
    {
        var player = PlayerDataManager.Instance;
        if (!player.SetPuzzleResultShareCount()) return;
        var target = flyTo.Position;
        player.AddGoods(
            GoodsType.Coin, Coins, (int)ThinkingCoinsProductScene.Coins_ShareScene, GoodsProductSynScene.Coins_LevelShare,
            isAdded =>
            {
                if (isAdded) UIManager.Instance.ShowAnimation([CommonAnimationType.Coin], [target]);
            });
    }
}
