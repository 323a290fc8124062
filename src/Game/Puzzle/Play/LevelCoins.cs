using Brenvale.Game.Ads;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Puzzle;

/// <summary>The coins of a level's first finish: how many they are, whether they are still unclaimed, and their payment.</summary>
internal static class LevelCoins
{
    private const int CoinsPerPiece = 3;
    private const int BaseCoins = 140;
    private const int LevelRewardFlag = 2;

    public static int For(int pieces) => pieces * CoinsPerPiece + BaseCoins;

    /// <summary>The coins that a finish has earned and that are not paid yet.</summary>
    public static int GetUnclaimed(PuzzleName level) => KeyOf(level).Value;

    public static void SetUnclaimed(PuzzleName level, int coins) => KeyOf(level).Value = coins;

    /// <summary>Pays what the last run left unclaimed. A video for more, cut off by the end of that run, is no longer offered.</summary>
    public static void PayAllUnclaimed()
    {
        VideoRelief.Clear(WatchVideoRewardType.COIN_PUZZLE);
        VideoRelief.Clear(WatchVideoRewardType.COIN_LOTTERY);
        var player = PlayerDataManager.Instance;
        var owed = player.LevelDataDic.Keys.Where(level => player.GetFinishStatus(level) && GetUnclaimed(level) > 0);
        foreach (var level in owed.ToList())
        {
            var coins = GetUnclaimed(level);
            Pay(level, coins, ThinkingCoinsProductScene.Coins_FinishLevelScene, costsAdTicket: false, isPaid =>
            {
                if (isPaid) UIManager.Instance.ShowToast(Texts.Get(TextId.UnclaimedCoinsPaid, coins));
            });
        }
    }

    /// <param name="onDone">Gets whether the coins arrived; otherwise they stay unclaimed.</param>
    public static void Pay(PuzzleName level, int coins, ThinkingCoinsProductScene scene, bool costsAdTicket, Action<bool> onDone)
    {
        PuzzleManager.Instance.SetReward(PuzzleManager.Instance.Reward with { IsDue = false });
        var unclaimed = GetUnclaimed(level);
        var flag = new AddGoodsFlagData(LevelRewardFlag, (int)level, IsCanRewardMulti: 0);
        PlayerDataManager.Instance.AddGoods(
            GoodsType.Coin, coins, scene: (int)scene, callBack: OnAnswered, rewardFlag: flag, isCostAds: costsAdTicket);

        // Only now that the request is on record; the server pays a level once, should a kill leave both.
        SetUnclaimed(level, 0);

        void OnAnswered(bool isPaid)
        {
            if (!isPaid) SetUnclaimed(level, unclaimed);
            onDone(isPaid);
        }
    }

    private static StoredInt KeyOf(PuzzleName level) => new(level + "_unclaimedCoins");
}
