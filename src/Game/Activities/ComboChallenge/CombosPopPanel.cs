/*
 * Draws the server state that the manager holds, and draws it again whenever the manager raises
 * Changed. Load first sends a run that a kill has left open; without one it queries the state, and
 * OnState then chooses between refreshing the activities, selling leftovers, offering missing
 * items and greeting the player. The manager adopts a successful state reply and raises Changed
 * before it calls back, so OnState already works with the new data. The levelExchangeStatus
 * decides whether the tab offers runs or the exchange.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Ads;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.ComboChallenge;

/// <summary>The combo challenge's tab: the model to be won, what it takes, and the way into the next run.</summary>
public sealed class CombosPopPanel : EventTab
{
    public RewardPicture KitLevelIcon = null!;
    public Image RarityImg = null!;
    public Text KitLevelName = null!;
    public Text LevelProgress = null!;
    public ComboCheckpoints Checkpoints = null!;
    public Text GoalText = null!;
    public SceneObject Gauges = null!;
    public ComboGauge Gauge = null!;
    public SceneObject ExchangeBtn = null!;
    public SceneObject ReadyDot = null!;
    public SceneObject RunButtons = null!;
    public SceneObject ChallengeBtn = null!;
    public Text FreeRunsText = null!;
    public SceneObject ChallengeDiamondBtn = null!;
    public Text ChallengeDiamondText = null!;
    public SceneObject TomorrowText = null!;
    public WatchVideoBtn AdBtn = null!;
    public Text AdCountText = null!;
    public SceneObject GiftBtn = null!;
    public SceneObject GuideRewardObj = null!;

    /// <summary>
    /// The gauges as last drawn, from which FlyNewItems measures gains; null until the first
    /// drawing.
    /// </summary>
    private (PopItemsType Type, int Held, int Needed)[]? shownGauges;

    protected override CalendarActivity Activity => Combos;

    protected override VipEnterType Vip => VipEnterType.CombosPop;

    private static CombosPopManager Combos => CombosPopManager.Instance;

    private static CombosPopGlobalData? Data => Combos.Data;

    private static UIManager Ui => UIManager.Instance;

    private EventGuide Guide => new(GuideIdType.Combos, TextId.ComboChallenge, Combos, GuideRewardObj, HelpBtn, OpenGuidedHelp);

    public override void Load()
    {
        if (Combos.HasOpenRun) Combos.SendOpenRun(ShowOpenRun);
        else Combos.Query(OnState);
    }

    protected override void OnStart()
    {
        RarityImg.Sprite = RarityManager.Instance.GetKitRarityMidIconSpriteByKit((Kit)Combos.GetLevelKitId());
        // Changed tells only of later replies, so a state that is already there is drawn at once.
        this.Listen(Combos.Changed, Show);
        if (Data is not null) Show();
        base.OnStart();
    }

    /// <summary>The result of a run that a kill has ended comes before anything else.</summary>
    private void ShowOpenRun(NetReply<CombosPopResultsSyncData> reply)
    {
        // A component destroyed while the request was under way compares equal to null, and its
        // late reply is dropped.
        if (this == null) return;

        // SendOpenRun has removed a refused run before this callback, so HasOpenRun is now false
        // and Load goes on to the query instead of sending the run again.
        if (reply.IsRefused) Load();
        else if (ActivityDialogs.Accept(reply, ActivityDialogs.LeavePage))
            Ui.ShowUIWithInputData(GameState.CombosPopResultPanel, UIGroup.SECOND, reply.Data!);
    }

    private void OnState(NetReply<CombosPopGlobalData> reply)
    {
        if (this == null || !ActivityDialogs.Accept(reply, ActivityDialogs.LeavePage)) return;

        // The order matters: IsFinished also requires IsAllFinished, so the case without leftovers
        // is tested first. Reaching the second test with success means that there is still
        // something to sell.
        if (Combos.IsFinished()) OverallActivityManager.Instance.RefreshOverallActivity();
        else if (Combos.IsAllFinished()) Ui.ShowUI(GameState.CombosPopEndExchangePanel, UIGroup.SECOND);
        else if (!OfferMissing()) Greet(Guide);
    }

    /// <summary>
    /// The callback can be empty, because a successful reply reaches Show through Changed.
    /// </summary>
    private static void Refresh() => Combos.Query(_ => { });

    private void Show()
    {
        if (Data is not { } data) return;

        // Any status but None ends the runs for this model, and the exchange button takes the
        // place of the run buttons.
        var areRunsOver = data.levelExchangeStatus != CombosExchangeStatus.None;
        KitLevelIcon.ShowLevel((PuzzleName)data.levelId);
        KitLevelName.Text = LevelNames.Of((PuzzleName)data.levelId);
        LevelProgress.Text = $"{data.levelNo}/{data.maxLevelNo}";
        Checkpoints.Show(data.challengesProgres);
        var gauges = ComboGauge.Of(data);
        FlyNewItems(gauges);
        Gauge.ShowCopies(gauges, (gauge, values) => gauge.Show(values));
        // With full gauges and runs still going on, the text tells how many remain: with Runs at 3
        // and challengesProgres at 2 it says 3 + 1 - 2 = 2. Otherwise it states the goal.
        GoalText.Text = !areRunsOver && gauges.All(gauge => gauge.Held >= gauge.Needed)
            ? Texts.Get(TextId.CombosRunsToGo, Checkpoints.Runs + 1 - data.challengesProgres)
            : Texts.Get(TextId.CombosGoal, Checkpoints.Runs);
        GiftBtn.SetActive(!Combos.IsAllFinished());
        ExchangeBtn.SetActive(areRunsOver);
        ReadyDot.SetActive(data.levelExchangeStatus == CombosExchangeStatus.Ready);
        RunButtons.SetActive(!areRunsOver);
        ShowRunButtons(data);
        ShowVideos(data.adsFreeTimes);
        // Called for its effect: a state that has just ended the runs opens its offer here, while
        // IsNewOffer keeps later redraws from opening it again.
        OfferMissing();
    }

    private void FlyNewItems((PopItemsType Type, int Held, int Needed)[] gauges)
    {
        // The first drawing compares the gauges with themselves, so each gain is 0. Later, 5 held
        // after 3 gives 2, and spending gives a negative number. Zip pairs by position, so
        // ComboGauge.Of must keep its order of types.
        var gained = gauges.Zip(shownGauges ?? gauges, (now, before) => new CombosPopItemData(now.Type, now.Held - before.Held));
        ComboItemFlight.Show(gained, Gauges.Rect!.WorldCentre);
        shownGauges = gauges;
    }

    private void ShowRunButtons(CombosPopGlobalData data)
    {
        // Exactly one of the three shows: the free run, else the run for diamonds, else the text
        // about tomorrow.
        var (isFree, isForSale) = (data.freeTicketTimes > 0, data.diamondBuyLeftTimes > 0);
        ChallengeBtn.SetActive(isFree);
        ChallengeDiamondBtn.SetActive(!isFree && isForSale);
        TomorrowText.SetActive(!isFree && !isForSale);
        FreeRunsText.Text = $"{data.freeTicketTimes}";
        ChallengeDiamondText.Text = Texts.Number(data.buyTicketDiamondNum);
    }

    private void ShowVideos(int left)
    {
        AdBtn.Owner.SetActive(left > 0 && !CNChannelTools.Instance.IsHardCodeChannel());
        AdCountText.Text = $"{left}";
    }

    /// <summary>Offers what the model lacks when its runs are over: once by itself, then when asked. True while it is open.</summary>
    private static bool OfferMissing(bool isAsked = false)
    {
        // Without a state, or outside the activated event, there is nothing to offer.
        var offer = Data is { } data && Combos.IsActivated() ? CombosSuppDialog.StateFor(data.levelExchangeStatus) : GameState.NONE;
        if (offer == GameState.NONE) return false;

        // IsNewOffer records the offer as shown, so it is asked only when the panel is not open
        // yet. It stands before isAsked so that an opening by the button is recorded, too.
        if (!Ui.IsOpenPanel(offer) && (Combos.IsNewOffer(offer) || isAsked)) Ui.ShowUI(offer, UIGroup.SECOND);
        return Ui.IsOpenPanel(offer);
    }

    private void OnChallengeBtnClick() => CombosStart.Begin();

    private void OnChallengeDiamondClick()
    {
        if (Data is not { } data) return;

        var left = Texts.Get(TextId.PlaysLeftToday, data.diamondBuyLeftTimes, data.diamondBuyLeftTimesMax);
        DiamondPayment.Confirm(
            $"{Texts.Get(TextId.TicketForDiamonds, data.buyTicketDiamondNum)}\n\n<size=25>{left}</size>",
            data.buyTicketDiamondNum, CombosStart.Begin);
    }

    private void OnExchangeBtnClick()
    {
        // Missing items come first. If no offer opens, two entries in propsPurchasedList mean a
        // swap that the player must confirm; otherwise the model is exchanged directly.
        if (OfferMissing(isAsked: true)) return;
        if (Data is { propsPurchasedList.Count: 2 }) Ui.ShowUI(GameState.CombosPopExchangePanel, UIGroup.SECOND);
        else Combos.ExchangeModel();
    }

    private void OnComeOnGiftBtnClick() => CombosPopComonOnBagPanel.Open();

    private void OnGiftBtnClick() => Ui.ShowUI(GameState.CombosPopBuyGiftPanel, UIGroup.SECOND);

    private void OnSeeMoreDetailsCallBack() => Combos.OpenDetails();

    private static void OpenGuidedHelp() =>
        Ui.ShowUIWithInputData(GameState.CombosPopHelpPanel, UIGroup.SECOND, CombosPopHelpPanel.Guided);

    private void OnHelpBtnClick() => Ui.ShowUI(GameState.CombosPopHelpPanel, UIGroup.SECOND);

    private void OnAdBtnCallBack() => AdBtn.Offer(payment =>
    {
        if (payment.IsMade) Combos.TakeVideoStars(payment, OnVideoStars);
    });

    private void OnVideoStars(NetReply<CombosPopAdGetStarData> reply)
    {
        if (reply.Code == NetWorkErrorCode.COMBOS_NO_VIDEO_LEFT)
            HomeUi.Tell(Texts.Get(TextId.TicketsSoldOut), Texts.Get(TextId.GotIt));
        else if (ActivityDialogs.Accept(reply))
            Ui.ShowUIWithInputData(GameState.CombosPopAdGetStarsPanel, UIGroup.SECOND, reply.Data!.rewardStar);
        // Needed after success and failure alike, because TakeVideoStars does not adopt its reply:
        // the new counts of stars and videos come with this query.
        Refresh();
    }
}
