using Brenvale.Engine;
using Brenvale.Game.Ads;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Puzzle;

/// <summary>
/// Sells a tip: for one that the player owns, else for a video, else for diamonds. A tip that finds nothing is given back.
/// </summary>
public sealed class TipButton : LevelScreenPart<LevelScreen>
{
    private const int DiamondPrice = 15;
    private bool isPaying;
    private bool isRefundable;

    public CountBadge TipNumImg = null!;

    /// <summary>Shown instead of the count when the next tip costs a video.</summary>
    public SceneObject TipAdTitle = null!;

    /// <summary>Raised when the badges were refreshed.</summary>
    public Signal Refreshed { get; } = new();

    public static bool CostsVideo => Tips == 0 && CNChannelTools.Instance.IsAdAvaiable();

    private static int Tips => PlayerDataManager.Instance.GetGoods(GoodsType.Tip);

    private TipReport Report => Get<TipReport>()!;

    public void Init()
    {
        this.Listen(AdsMgr.Instance.VideoRewarded, kind =>
        {
            if (kind == WatchVideoRewardType.TIPS) Grant(isWatchVideo: true);
        });
        this.Listen(PlayerDataManager.Instance.GoodsChanged, _ => RefreshTipsNum());
        this.Listen(Puzzle.TipShown, (string _) => isRefundable = false);
        this.Listen(Puzzle.TipFoundNothing, GiveBack);
        this.Listen(CurrencyVerificationManager.Instance.ConnectionFailed, PropPayment.End);
        Get<WatchVideoBtn>()!.VideoStateCallBack = _ => RefreshTipsNum();
        Report.Init();
        RefreshTipsNum();
    }

    public void Buy()
    {
        if (isPaying) return;
        if (Tips > 0)
        {
            Pay(GoodsType.Tip, 1, (int)ThinkingTipsConsumeScene.Tips_LevelTipsScene);
            return;
        }

        PropPayment.Begin();
        if (CostsVideo) Get<WatchVideoBtn>()!.OnClickWatchVideo();
        else OfferForDiamonds();
    }

    /// <summary>Hides the price for good: tips are free on this screen.</summary>
    public void HidePrice() => TipNumImg.Owner.Parent!.SetActive(false);

    private void RefreshTipsNum()
    {
        TipNumImg.Show(Tips);
        TipAdTitle.SetActive(CostsVideo);
        Refreshed.Raise();
    }

    private void OfferForDiamonds() => UIManager.Instance.ShowDialog(new(Texts.Get(TextId.TipForDiamonds, DiamondPrice))
    {
        IsQuestion = true,
        OnYes = PayDiamonds,
        OnNo = PropPayment.End,
    });

    private void PayDiamonds()
    {
        if (PlayerDataManager.Instance.CanPay(GoodsType.Diamond, DiamondPrice))
        {
            Pay(GoodsType.Diamond, DiamondPrice, (int)ThinkingDiamondsConsumeScene.Diamond_TipsScene);
            return;
        }

        UIManager.Instance.ShowDialog(new(Texts.Get(TextId.TooFewDiamondsForTip)) { OnYes = PropPayment.End });
    }

    private void Pay(GoodsType goods, int count, int scene)
    {
        isPaying = true;
        PropPayment.Pay(this, goods, count, scene, isPaid =>
        {
            isPaying = false;
            if (isPaid) Grant(isWatchVideo: false);
        });
    }

    private void Grant(bool isWatchVideo)
    {
        isRefundable = true;
        DailyTaskManager.Instance.AddDailyTaskCount(DailyTaskNewType.Prompt);
        RefreshTipsNum();
        Screen.HandleTip(isWatchVideo);
        PlayerDataManager.Instance.AddUsePropCount(1);
        DailyTaskDataModule.Instance.Count(DailyTaskType.Prompt);
        Report.Add();
    }

    /// <summary>Free tips and the star challenge's hint give up in the same way, and get nothing back.</summary>
    private void GiveBack()
    {
        if (!isRefundable) return;
        isRefundable = false;
        PlayerDataManager.Instance.AddGoods(GoodsType.Tip, 1, callBack: isAdded =>
        {
            if (isAdded) UIManager.Instance.ShowToast(Texts.Get(TextId.TipRefunded));
        });
    }
}
