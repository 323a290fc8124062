/*
 * Offers the ways to survive a bomb and continues or ends the ride. OnStart picks the buttons by
 * the relive type: a VIP chance and a coupon each have their own, and the Common type offers
 * diamonds and at times a video. Each way settles its cost first and then meets in GoOn, which
 * revives the floor, closes the dialog and raises Revived. Giving up quits the tower and leaves
 * the board instead.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Ads;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>After a bomb: the ride goes on for what the player has, or ends without its rewards.</summary>
public sealed class FortuneReliveDialog : Component
{
    private const int CoinPrice = 600;
    private const int CoinScene = 9;
    private const int LastListedPrice = 40;
    private const int DiamondsByRelive = 20;

    // How the ride went on, for analytics.
    private const int ByGift = 1;
    private const int ByVideo = 2;
    private const int ByCoins = 3;
    private const int ByDiamonds = 4;

    private FortunePayment payment = null!;

    public SceneObject VipBtn = null!;
    public SceneObject CouponBtn = null!;
    public Text CountTxt = null!;
    public WatchVideoBtn VideoBtn = null!;
    public SceneObject VideoTipTxt = null!;
    public SceneObject DiamondBtn = null!;
    public Text DiamondTxt = null!;
    public FortuneItemView Reward = null!;

    private static FortuneManager Tower => FortuneManager.Instance;

    /// <summary>
    /// One more than the floor id; used for reports, the video and the purchase marker.
    /// </summary>
    private static int Floor => Tower.GetCurFloorId() + 1;

    /// <summary>10, 20 and 40 diamonds, then 20 for each time.</summary>
    private static int Price => Tower.GetReliveTimes() switch
    {
        0 => LastListedPrice / 4,
        1 => LastListedPrice / 2,
        2 => LastListedPrice,
        var times => DiamondsByRelive * times,
    };

    protected override void OnStart()
    {
        payment = new()
        {
            OnBuying = () => Tower.SetFortuneBuyRelieveExceptionVar(Floor),
            OnBought = Tower.ClearFortuneBuyRelieveExceptionVar,
        };
        var kind = Tower.GetCurReliveType();
        var isPaid = kind == EFortuneReliveType.Common;
        VipBtn.SetActive(kind == EFortuneReliveType.VipChance);
        CouponBtn.SetActive(kind == EFortuneReliveType.Coupon);
        CountTxt.Text = $"{Tower.GetReliveCoupon()}";
        // Offered only for the first relive of the Common type, and not on a hard-code channel.
        VideoBtn.Owner.SetActive(isPaid && Tower.GetReliveTimes() == 0 && !CNChannelTools.Instance.IsHardCodeChannel());
        VideoTipTxt.SetActive(VideoBtn.Owner.ActiveSelf);
        DiamondBtn.SetActive(isPaid);
        DiamondTxt.Text = Texts.Number(Price);
        Reward.ShowAll(Tower.GetRewardCache());
        // The event is shared with other screens, so only this dialog's reward kind counts.
        this.Listen(AdsMgr.Instance.VideoRewarded, kind =>
        {
            if (kind == WatchVideoRewardType.Fortune_Relive) OnVideoWatched();
        });
        // Diamonds bought in FortuneBuyDiamondDialog are spent there, and the dialog learns of it
        // only by this event.
        this.Listen(FortuneManager.Instance.RevivalPaid, OnDiamondsPaid);
    }

    private void OnVipClick()
    {
        Tower.CostReliveVipChance();
        GoOn(EFortuneReliveType.VipChance, ByGift, 1);
    }

    private void OnCouponClick()
    {
        Tower.CostReliveCoupon();
        GoOn(EFortuneReliveType.Coupon, ByGift, 1);
    }

    /// <summary>Without a video there is a way by coins.</summary>
    private void OnVideoClick()
    {
        // Set before the offer, so that the video button has the floor when it starts.
        VideoBtn.VideoExtendParam = Floor;
        VideoBtn.Offer(null, OfferCoins);
    }

    private void OnVideoWatched()
    {
        FortuneReports.ReliveByVideo();
        GoOn(EFortuneReliveType.Common, ByVideo, 1);
    }

    /// <summary>
    /// Reached only when the video button falls back on it; the dialog has no coin button of its
    /// own.
    /// </summary>
    private void OfferCoins() => payment.AskForCoins(
        Texts.Get(TextId.TryAgainForCoins, CoinPrice), CoinPrice, RewardPicture.IconOf(GoodsType.FortuneRelive), CoinScene, () =>
        {
            OstrelMgr.Instance.SendAfData("event_lottery_revive_coin", "1");
            GoOn(EFortuneReliveType.Common, ByCoins, CoinPrice);
        });

    private void OnDiamondClick() => payment.PayDiamonds(Price, ThinkingDiamondsConsumeScene.Diamond_FortuneReliverScene, OnDiamondsPaid);

    /// <summary>
    /// Runs after a payment made here and after RevivalPaid. The second way doesn't use this
    /// dialog's payment object, so the purchase marker is cleared here too.
    /// </summary>
    private void OnDiamondsPaid()
    {
        FortuneReports.Relive(FortuneReliveStep.Granted);
        Tower.ClearFortuneBuyRelieveExceptionVar();
        // The relive being paid isn't counted yet, hence the 1: the first is sent as number 1.
        OstrelMgr.Instance.SendAfData($"event_lottery_revive_diamond_{Tower.GetReliveTimes() + 1}", "1");
        // Price still gives what was paid, as FloorRelive has not run yet. With 3 earlier relives
        // that is 60.
        GoOn(EFortuneReliveType.Common, ByDiamonds, Price);
    }

    private static void GoOn(EFortuneReliveType kind, int way, int price)
    {
        OstrelMgr.Instance.SendAfData("event_lottery_revive", "1");
        // Reported before FloorRelive, so that the floor is the one where the bomb went off.
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_lottery_revive, way, Floor, price);
        Tower.FloorRelive(kind);
        HomeUi.Close(GameState.FortuneReliveDialog);
        // Comes last, so that listeners find the floor revived and the dialog closed.
        Tower.Revived.Raise();
    }

    /// <summary>The back key answers "Stay", too.</summary>
    private void OnGiveUpClick() => HomeUi.Ask(
        Texts.Get(TextId.FortuneGiveUpQuestion), GiveUp, yesText: Texts.Get(TextId.GiveLevelUp), noText: Texts.Get(TextId.FortuneStay));

    private static void GiveUp()
    {
        // The ride is ended as given up before the board is left, so it is no longer open when the
        // player returns to the tab.
        Tower.TowerQuit(isGiveUp: true);
        HomeUi.Close(GameState.FortuneReliveDialog);
        FortuneLotteryDrawPanel.Leave();
    }
}
