using Brenvale.Game.Ads;
using Brenvale.Game.Framework;
using Brenvale.Game.Kits;
using Brenvale.Game.Player;

namespace Brenvale.Game.Puzzle;

/// <summary>The coins of a level's first finish: how many they are, whether they are still unclaimed, and their payment.</summary>
internal static class LevelCoins
{
    private const int CoinsPerPiece = 3;
    private const int BaseCoins = 140;
    private const int MostCoins = 999_999_999;
    private const int LevelRewardFlag = 2;

    public static int For(int pieces) => pieces * CoinsPerPiece + BaseCoins;

    /// <summary>The coins that a result screen offered when the game was closed.</summary>
    public static int GetUnclaimed(PuzzleName level) => UserDataManager.Instance.GetInt(KeyOf(level), 0, OnlyLoadLocal: true);

    public static void SetUnclaimed(PuzzleName level, int coins) =>
        UserDataManager.Instance.SetInt(KeyOf(level), coins, storageLocal: true);

    /// <summary>A video for the level's coins was started and is not paid yet; until then the level offers its coins again.</summary>
    public static bool HasVideoRecord(PuzzleName level) => new[] { VideoRelief.CoinPuzzleKey, VideoRelief.CoinLotteryKey }
        .Any(key => UserDataManager.Instance.GetInt(key, 0, OnlyLoadLocal: true) == (int)level);

    /// <param name="onDone">Gets whether the coins arrived.</param>
    public static void Pay(PuzzleName level, int coins, ThinkingCoinsProductScene scene, bool costsAdTicket, Action<bool> onDone)
    {
        var player = PlayerDataManager.Instance;
        PuzzleManager.Instance.IsNeedReward = false;
        SetUnclaimed(level, 0);

        // At the limit AddGoods changes nothing and never calls back.
        if (player.GetGoods(GoodsType.Coin) >= MostCoins)
        {
            onDone(true);
            return;
        }

        var flag = new AddGoodsFlagData(LevelRewardFlag, (int)level, isCanRewardMulty: 0);
        player.AddGoods(
            GoodsType.Coin, coins, true, (int)scene, GoodsProuductSynScene.NONE, (_, _) => onDone(true), _ => onDone(false), flag,
            costsAdTicket, isClaimedInCallback: HasVideoRecord(level));
    }

    internal static string KeyOf(PuzzleName level) => level + "_unclaimedCoins";
}
