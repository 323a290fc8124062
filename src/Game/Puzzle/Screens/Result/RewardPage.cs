/*
 * Runs the step of the result screen where the player collects the coins of a level. Show takes a
 * CoinReward and a callback, fills the page and lets the buttons pop in. The claim, video, ticket
 * and lottery paths ask that reward to pay and pass the outcome to Collect, which plays the coin
 * flight after a payment and then invokes the callback. The reward field is the shared state: Show
 * sets it, Release clears it, and once it is booked, Refresh and the video and lottery paths
 * return without doing anything.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Ads;
using Brenvale.Game.Assets;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;

namespace Brenvale.Game.Puzzle;

/// <summary>Offers the coins of a first finish: plain, tripled for a video or a ticket, or multiplied by the lottery.</summary>
public sealed class RewardPage : Component, ITicketPayer
{
    private const float SecondsBeforeRefresh = 0.2f;
    private const float RoomWithoutChoices = 130;

    public Image PuzzleImg = null!;
    public Text PuzzleImgName = null!;
    public Text CoinNum = null!;
    public Text CoinNumAD = null!;
    public Text NormalAdCount = null!;
    public Text AdCount = null!;
    public Text VipLotteryText = null!;
    public SceneObject Normal = null!;
    public SceneObject Special = null!;
    public SceneObject NormalPress = null!;
    public SceneObject RewardCoinBtn = null!;
    public SceneObject NextLevel = null!;
    public SceneObject VipLotteryBtn = null!;
    public SceneObject RemoveAdsBtn = null!;

    /// <summary>The ways to the coins, hidden when the player has claimed them before.</summary>
    public SceneObject Choices = null!;
    public UiRect Stage = null!;
    public WatchVideoBtn AdCoinBtn = null!;
    public WatchVideoBtn AdLotteryBtn = null!;
    public TicketStrip MonthCard = null!;
    public LotteryReels Reels = null!;
    public CoinFlight Flight = null!;

    private CoinReward? reward;
    private Action? onCollected;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    /// <summary>
    /// False without a reward as well as with a booked one, so code behind this check may use the
    /// reward without testing for null.
    /// </summary>
    private bool CanPay => reward is { IsBooked: false };

    public void OnClickRewardCallBack() => reward?.Claim(isPaid => Collect(isPaid, allowsInterstitial: true));

    public void OnVipLotteryBtnCallBack() => PlayLottery(costsAdTicket: false);

    public void OnClickRemoveAds() => UIManager.Instance.ShowCommonBuy(new CommonBuyData
    {
        BuyItem = PayProductEnum.RemoveAd_Id,
        Title = Texts.Get(TextId.RemoveAdsTitle),
        Desc = Texts.Get(TextId.RemoveAdsDescription),
    });

    internal void Show(CoinReward coins, Action onCollected, bool hasChoices)
    {
        Choices.SetActive(hasChoices);
        // Without choices the stage rests at y -130 instead of 0, because the hidden choices leave
        // their room empty.
        Stage.AnchoredPosition = new Vector2(0, hasChoices ? 0 : -RoomWithoutChoices);
        (reward, this.onCollected) = (coins, onCollected);
        Owner.SetActive(true);
        PuzzleImgName.Text = DescriptionPage.NameOf(coins.Level);
        CoinNumAD.Text = Texts.Number(coins.Coins * CoinReward.Triple);
        Flight.ShowPurse();
        Reels.Rest();
        LoadPicture(coins.Level);
        Refresh();
        CountUp(0, coins.Coins);
        LevelSounds.Play("reward");

        var isTripleOffered = Player.AdGetCoinCount >= 1 && coins.Level != PuzzleName.Windmill;
        // The plain claim waits 2.5 seconds beside a triple offer and 1.7 without one, but appears
        // at once on a hard-code channel.
        PopIn(RewardCoinBtn, CNChannelTools.Instance.IsHardCodeChannel() ? 0 : isTripleOffered ? 2.5f : 1.7f);
        // With no lottery uses left this button comes after 1 second instead of 2.5.
        PopIn(NextLevel, Player.GetLotteryGetCoinCount() < 1 ? 1 : 2.5f);
    }

    internal void Release()
    {
        CancelCalls();
        Owner.SetActive(false);
        // The bundle is found through the reward's level, so it is unloaded before the reward is
        // cleared. A second call finds no reward and skips this.
        if (reward is not null) BrenAssetBundleManager.UnloadAssetBundle(BundleNames.Model(reward.Level), false);
        (reward, PuzzleImg.Sprite) = (null, null);
    }

    public void PayForTicket(Action spendTicket) =>
        reward?.PayTripleForTicket(spendTicket, isPaid => CollectMultiple(isPaid, CoinReward.Triple));

    protected override void OnCreated()
    {
        // Refreshes 0.2 seconds after the change. Release cancels a refresh that is still waiting.
        this.Listen(VipDataManager.Instance.StateChanged, () => CallLater(Refresh, SecondsBeforeRefresh));
        this.Listen(PayMgr.Instance.AdsRemoved, OnAdsRemoved);
    }

    private static void PopIn(SceneObject button, float delay)
    {
        // Stops an earlier pop-in first, so that it can't go on scaling the button after the reset
        // to zero.
        Animate.Kill(button);
        button.LocalScale = Vector3.Zero;
        Animate.Scale(button, 1, 0.3f).Ease(Ease.OutBack).Delay(delay);
    }

    private void LoadPicture(PuzzleName level)
    {
        PuzzleImg.Enabled = false;
        BrenAssetBundleManager.GetAsset<Sprite>(BundleNames.Model(level), picture =>
        {
            // The picture may arrive after the page was released or shown for another level, and
            // is then ignored. A null picture leaves the image disabled.
            if (!IsDestroyed && reward?.Level == level) (PuzzleImg.Sprite, PuzzleImg.Enabled) = (picture, picture != null);
        });
    }

    private void Refresh()
    {
        if (reward is not { IsBooked: false }) return;
        var isLottery = reward.IsLottery;
        // The strip must be refreshed before Normal is set, because the normal choices give way to
        // a visible strip.
        MonthCard.Refresh(isAllowed: !isLottery);
        Special.SetActive(isLottery);
        Normal.SetActive(!isLottery && !MonthCard.Owner.ActiveSelf);

        var offersTriple = Player.AdGetCoinCount >= 1 && reward.Level != PuzzleName.Windmill && CNChannelTools.Instance.IsAdAvaiable();
        AdCoinBtn.Owner.SetActive(offersTriple);
        NormalPress.SetActive(offersTriple && LanguageManager.Instance.GetCurrentLanguage() != LanguageType.ChineseSimplified);
        // Reads the state of Normal that was set above, so the order matters here too.
        RemoveAdsBtn.SetActive(Normal.IsActive && offersTriple && !Player.IsShieldInterstitial());

        var isMember = VipDataManager.Instance.IsShowMonthTakeEffect();
        VipLotteryBtn.SetActive(isMember);
        VipLotteryText.Text = Texts.Get(TextId.ResultFree) + Texts.Get(TextId.ResultSpin);
        AdLotteryBtn.Owner.SetActive(!isMember);
        ShowUsesLeft(NormalAdCount, Player.AdGetCoinCount);
        ShowUsesLeft(AdCount, Player.GetLotteryGetCoinCount());
    }

    private void OnClickVideo(bool isLottery)
    {
        if (!CanPay) return;
        var button = isLottery ? AdLotteryBtn : AdCoinBtn;
        button.VideoExtendParam = (int)reward!.Level;
        // The reward can be gone or booked by the time the video ends. PlayLottery checks again,
        // and the triple path skips a missing reward.
        button.Offer(payment =>
        {
            if (!payment.IsMade) return;
            var costsTicket = payment == VideoPayment.OwedTicket;
            if (isLottery) PlayLottery(costsTicket);
            else reward?.PayTripleForVideo(costsTicket, isPaid => CollectMultiple(isPaid, CoinReward.Triple));
        });
    }

    private void ShowUsesLeft(Text badge, int uses)
    {
        badge.Text = Texts.Number(uses);
        // Hides the whole badge, not just its number, when this reward uses up none of the daily
        // offers.
        badge.Owner.Parent!.SetActive(reward!.CostsDailyUse);
    }

    private void CountUp(int from, int to)
    {
        Animate.Kill(CoinNum);
        CoinNum.Text = Texts.Number(from);
        // Starting from zero means the page has just opened, so the count waits 0.4 seconds. A
        // multiplied reward goes on at once: 50 coins with factor 4 count from 50 to 200.
        Animate.Int(CoinNum, () => from, value => CoinNum.Text = Texts.Number(value), to, 0.6f).Delay(from == 0 ? 0.4f : 0);
    }

    private void PlayLottery(bool costsAdTicket)
    {
        if (!CanPay) return;
        // The factor is drawn before paying, so the payment, the reels and the final count all use
        // the same number.
        var factor = U2Utils.GetLotteryNum();
        reward!.PayLottery(factor, costsAdTicket, isPaid =>
        {
            if (isPaid) Reels.Spin(factor, onStopped: () => CountUp(reward.Coins, reward.Coins * factor), () => Collect(true, false));
            else Collect(false, true);
        });
    }

    private void CollectMultiple(bool isPaid, int factor)
    {
        if (isPaid) CountUp(reward!.Coins, reward.Coins * factor);
        // An interstitial may follow only a failed payment; a paid multiple leaves without one.
        Collect(isPaid, allowsInterstitial: !isPaid);
    }

    /// <summary>A payment that failed leaves at once, without the flying coins.</summary>
    private void Collect(bool isPaid, bool allowsInterstitial)
    {
        // Kept in a local because Leave may run after the coin flight and should not depend on the
        // field still being set.
        var level = reward!.Level;
        if (isPaid) Flight.Play(Leave);
        else Leave();

        void Leave()
        {
            if (allowsInterstitial) ResultInterstitial.Show(level);
            onCollected?.Invoke();
        }
    }

    private void OnAdsRemoved(bool isRestored)
    {
        if (reward is null) return;
        RemoveAdsBtn.SetActive(false);
        if (!isRestored) UIManager.Instance.ShowDialog(new(Texts.Get(TextId.PurchaseReady)));
    }
}
