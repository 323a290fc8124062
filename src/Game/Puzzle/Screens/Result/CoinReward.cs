using Brenvale.Game.Ads;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;

namespace Brenvale.Game.Puzzle;

/// <summary>The coins of one finish and the ways to pay them. Whichever way is taken first is the only one that pays.</summary>
internal sealed class CoinReward
{
    public const int Triple = 3;

    private readonly Action onPaying;
    private readonly bool countsForLottery;
    private bool isClosed;

    /// <param name="onPaying">Runs when a payment is booked.</param>
    /// <param name="countsForLottery">False on a screen that never offers the lottery.</param>
    public CoinReward(PuzzleName level, Action onPaying, bool countsForLottery = true)
    {
        (Level, this.onPaying, this.countsForLottery) = (level, onPaying, countsForLottery);
        var row = LocalModelManager.Instance.LevelConfig_Level.GetBeanById((int)level);
        IsInterruptedVideo = row is not null && !Play.IsPreviewMode && HasVideoRecord(level);
        if (IsInterruptedVideo) Play.SetReward(Play.Reward with { Coins = LevelCoins.For(row!.PieceNum) });
        else if (countsForLottery && Player.LotteryGetCoinInitCount >= Player.ShowAdRewardCoinCount) Player.AddAdRewardCoinCount(1);
        if (!Play.IsPreviewMode) SyncUnclaimed();
        Coins = Play.Reward.Coins;
    }

    public PuzzleName Level { get; }

    public int Coins { get; }

    /// <summary>A video for this level's coins was watched before, but its payment failed.</summary>
    public bool IsInterruptedVideo { get; }

    /// <summary>An interrupted video of an earlier day takes none of today's uses.</summary>
    public bool CostsDailyUse => !(IsInterruptedVideo && Player.IsCrossDayForAdCoin);

    public bool IsBooked { get; private set; }

    public bool IsLottery => Stored(VideoRelief.CoinLotteryKey) > 0 || IsLotteryDue;

    /// <summary>A video, a ticket or the lottery can bring more than the plain coins.</summary>
    public bool HasExtras => IsLottery || (Player.AdGetCoinCount >= 1 && Level != PuzzleName.Windmill)
        || VipDataManager.Instance.IsShowMonthTakeEffect();

    private static PuzzleManager Play => PuzzleManager.Instance;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    private static bool IsLotteryDue =>
        Player.GetLotteryGetCoinCount() >= 1 && Player.LotteryGetCoinInitCount < Player.ShowAdRewardCoinCount;

    /// <param name="onDone">Gets whether the coins arrived, as do the callbacks below.</param>
    public void Claim(Action<bool> onDone) => Pay(1, ThinkingCoinsProductScene.Coins_FinishLevelScene, false, null, onDone);

    public void PayTripleForVideo(bool costsAdTicket, Action<bool> onDone) => PayForVideo(
        Triple, ThinkingCoinsProductScene.Coins_ADLevelFinishScene, costsAdTicket, Player.AddAdGetCoinCount, onDone);

    public void PayLottery(int factor, bool costsAdTicket, Action<bool> onDone) =>
        PayForVideo(factor, ThinkingCoinsProductScene.Coins_LotteryLevelFinishScene, costsAdTicket, Player.AddLotteryGetCoinCount, onDone);

    public void PayTripleForTicket(Action spendTicket, Action<bool> onDone) =>
        Pay(Triple, ThinkingCoinsProductScene.Coins_VipLevelFinishScene, false, spendTicket, onDone);

    /// <summary>For exits that skip the reward page; they go on whether the payment worked or not.</summary>
    public void PayOwed(Action goOn)
    {
        if (Coins > 0 && (Play.Reward.IsDue || IsInterruptedVideo))
            Pay(1, ThinkingCoinsProductScene.Coins_ADLevelFinishScene, false, null, _ => goOn());
        else if (!IsBooked) goOn();
    }

    /// <summary>The screen has closed: late replies open nothing, and an offered lottery starts its count again.</summary>
    public void Close()
    {
        isClosed = true;
        if (countsForLottery && IsLotteryDue) Player.AddAdRewardCoinCount(-Player.ShowAdRewardCoinCount);
    }

    private static bool HasVideoRecord(PuzzleName level) =>
        Stored(VideoRelief.CoinPuzzleKey) == (int)level || Stored(VideoRelief.CoinLotteryKey) == (int)level;

    private static int Stored(string key) => UserDataManager.Instance.GetInt(key, 0, KeyStore.Account);

    private static void ClearVideoRecord(string key, int reportType)
    {
        var level = Stored(key);
        if (level == 0) return;
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.ad_request, reportType, level, 3);
        UserDataManager.Instance.SetInt(key, 0, KeyStore.Account);
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.ad_request, reportType, level, 8);
    }

    /// <summary>Coins that stay unclaimed are offered again by the level's next result, or paid at the next login.</summary>
    private void SyncUnclaimed()
    {
        if (Play.Reward.Coins > 0) LevelCoins.SetUnclaimed(Level, Play.Reward.Coins);
        else if (LevelCoins.GetUnclaimed(Level) is > 0 and var coins) Play.SetReward(new(coins, IsDue: true));
    }

    private void PayForVideo(int factor, ThinkingCoinsProductScene scene, bool costsAdTicket, Action<int> addUses, Action<bool> onDone)
    {
        if (IsBooked) return;
        Player.ClearDailyFinishNewLevelCount();
        Pay(factor, scene, costsAdTicket, onDone: onDone, onPaid: () =>
        {
            if (CostsDailyUse) addUses(-1);
            Player.SetAfDataRewardCoin(1);
        });
    }

    private void Pay(int factor, ThinkingCoinsProductScene scene, bool costsAdTicket, Action? onPaid, Action<bool> onDone)
    {
        if (IsBooked || isClosed) return;
        IsBooked = true;
        onPaying();
        LevelCoins.Pay(Level, Coins * factor, scene, costsAdTicket, Answer);

        void Answer(bool isPaid)
        {
            if (isPaid)
            {
                ClearVideoRecord(VideoRelief.CoinPuzzleKey, 2);
                ClearVideoRecord(VideoRelief.CoinLotteryKey, 3);
                onPaid?.Invoke();
            }

            if (!isClosed) onDone(isPaid);
        }
    }
}
