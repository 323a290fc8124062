/*
 * Offers the coins of a result and carries out the three ways to take them. Show fills the offer;
 * the plain button, the video and the ticket each send their request through
 * ScoredResultPage.Take. When the reply has data, the page calls Show again with the new state,
 * and if the reply is OK, ShowPaid then plays the coin flight.
 */
using Brenvale.Engine;
using Brenvale.Game.Ads;
using Brenvale.Game.Kits;
using Brenvale.Game.Puzzle;
using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>Offers the coins of new stars: plain, or three times for a video or a ticket.</summary>
public sealed class ScoredCoins : Component, ITicketPayer
{
    /// <summary>
    /// Serves the label only: 40 coins are shown as 120. The request names the reward type AdCoin
    /// and no amount.
    /// </summary>
    private const int Triple = 3;

    public SceneObject Normal = null!;
    public Text CoinNum = null!;
    public Text CoinNumAD = null!;
    public WatchVideoBtn AdCoinBtn = null!;
    public Text AdCoinLeftNumText = null!;
    public TicketStrip MonthCard = null!;

    private ChallengeLevelData result = new();
    private bool costsDailyUse;

    /// <summary>Who has watched a video sees no ad on the way out.</summary>
    [NotStored]
    public bool AllowsInterstitial { get; private set; } = true;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    private ScoredResultPage Page => Owner.GetAbove<ScoredResultPage>(withInactive: true)!;

    public void Show(ChallengeLevelData data, bool isInterrupted)
    {
        (result, costsDailyUse) = (data, !(isInterrupted && Player.IsCrossDayForAdCoin));
        Owner.SetActive(data.getCoin);
        if (!data.getCoin) return;

        MonthCard.Refresh(isAllowed: true);
        // The ticket strip and the plain button exclude each other, so the strip must be refreshed
        // first.
        Normal.SetActive(!MonthCard.Owner.ActiveSelf);
        (CoinNum.Text, CoinNumAD.Text) = (Texts.Number(data.coin), Texts.Number(data.coin * Triple));
        AdCoinBtn.Owner.SetActive(!CNChannelTools.Instance.IsHardCodeChannel() && Player.AdGetCoinCount != 0);
        AdCoinLeftNumText.Text = $"{Player.AdGetCoinCount}";
    }

    /// <summary>Three times the coins, for a ticket that is spent when they are paid.</summary>
    public void PayForTicket(Action spendTicket) => Page.Take(GetLevelRewardType.AdCoin, isVip: true, costAds: false, data =>
    {
        // Runs only after an OK reply, so a request that fails or finds the coins already taken
        // spends no ticket.
        spendTicket();
        ShowPaid(data, null);
    });

    public void ShowPaid(GetLevelRewardData data, Action? then)
    {
        // The next step runs with or without coins in the reply; otherwise closing the page would
        // stop here.
        if (data.rewardTypeList.Contains(GetLevelRewardType.Coin)) Page.Flight.Play(() => then?.Invoke());
        else then?.Invoke();
    }

    private void OnCoinBtnCallBack() => Page.Take(GetLevelRewardType.Coin, isVip: false, costAds: false, data => ShowPaid(data, null));

    private void OnClickVideo()
    {
        AdCoinBtn.VideoExtendParam = result.levelId;
        AdCoinBtn.Offer(PayForVideo);
    }

    private void PayForVideo(VideoPayment payment)
    {
        // The page holds the same result object and updates it, so getCoin is false by now if the
        // coins were taken while the video ran.
        if (!payment.IsMade || !result.getCoin) return;
        // Set before the request is sent, so the ad on the way out is dropped even if that request
        // fails.
        AllowsInterstitial = false;
        Page.Take(GetLevelRewardType.AdCoin, isVip: false, costAds: payment == VideoPayment.OwedTicket, data =>
        {
            if (costsDailyUse) Player.AddAdGetCoinCount(-1);
            ShowPaid(data, null);
        });
    }
}
