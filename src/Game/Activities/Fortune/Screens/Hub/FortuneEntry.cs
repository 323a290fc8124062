/*
 * Offers the ride that the current token type allows and takes its price before the lift opens.
 * Refresh picks the visible buttons by that type; OnStart only subscribes to rewarded videos, so
 * the first Refresh has to be called from outside. The three button handlers go through Begin,
 * which checks the conditions and requests the floor plan before it runs the handler's own step.
 * Each way of paying then books its cost or count, reports it and ends in OpenLift.
 */
using System.Collections;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Ads;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>The way into the lift: for a ticket, a video, coins or diamonds, whichever is next.</summary>
public sealed class FortuneEntry : Component
{
    private const int CoinPrice = 1200;
    private const int CoinScene = 15;
    private const int DiamondsByTicket = 20;
    private const float TicketSeconds = 0.7f;

    // How the ride was paid, for analytics.
    private const int ByTicket = 1;
    private const int ByVideo = 2;
    private const int ByCoins = 3;
    private const int ByDiamonds = 4;

    private readonly FortunePayment payment = new();

    public SceneObject JoinBtnObj = null!;
    public Text TicketText = null!;
    public SceneObject TicketObj = null!;
    public SceneObject DiamondObj = null!;
    public Text DiamondNumText = null!;
    public WatchVideoBtn AdBtnObj = null!;
    public SceneObject CoinBtn = null!;
    public Text CoinPriceText = null!;
    public Text RelieveCouponNumText = null!;
    public SceneObject WaitRow = null!;
    public Text CutDownText = null!;
    public SceneObject FlyingTicket = null!;

    /// <summary>
    /// True while a plan is requested or a ticket is being used, so that a second tap can't start
    /// or pay for another ride.
    /// </summary>
    private bool isStarting;

    private static FortuneManager Tower => FortuneManager.Instance;

    /// <summary>
    /// Rises by 20 with each ticket bought: 20 for the first, 40 for the second, 60 for the third.
    /// It changes as soon as AddBuyTicketTimes has run, so read it before that.
    /// </summary>
    private static int DiamondPrice => DiamondsByTicket * (Tower.GetBuyTicketTimes() + 1);

    /// <summary>The lift takes the place of the tab, which the player comes back to.</summary>
    internal static void OpenLift()
    {
        UIManager.Instance.ShowUI(GameState.FortuneLotteryDrawPanel);
        UIManager.Instance.HideUI(GameState.OverallActivtyBar);
    }

    internal void Refresh()
    {
        var token = Tower.GetCurTokenType();
        TicketText.Text = TicketCount();
        // Video hides the join button and shows the video and coin buttons. The other types share
        // the join button, where Buy swaps the ticket for the diamond price.
        JoinBtnObj.SetActive(token != FortuneTokenType.Video);
        TicketObj.SetActive(token != FortuneTokenType.Buy);
        DiamondObj.SetActive(token == FortuneTokenType.Buy);
        DiamondNumText.Text = Texts.Number(DiamondPrice);
        AdBtnObj.Owner.SetActive(token == FortuneTokenType.Video);
        CoinBtn.SetActive(token == FortuneTokenType.Video);
        CoinPriceText.Text = Texts.Number(CoinPrice);
        RelieveCouponNumText.Text = $"{Tower.GetReliveCoupon() + Tower.GetReliveVipChance()}";
        // Only a player who has to buy sees the time until the next free ticket; null hides the
        // row.
        ShowWait(token == FortuneTokenType.Buy ? Tower.GetRecoverFreeTicketCountDown() : null);
        if (Tower.GetVipTicketAnimCount() > 0) BringVipTickets();
    }

    protected override void OnStart() => this.Listen(AdsMgr.Instance.VideoRewarded, kind =>
    {
        // The event is raised for videos of other screens too, so the kind must be checked.
        if (kind == WatchVideoRewardType.Fortune_EnterLevel) OnVideoWatched();
    });

    /// <summary>The day's tickets of all that one gets in a day; whoever has more than that sees only their number.</summary>
    private static string TicketCount()
    {
        // With 3 of 5 the text shows progress, with 7 of 5 just the 7.
        var (count, total) = (Tower.GetTicketCountForUI(), Tower.GetTicketTotalForUI());
        return count > total ? Texts.Number(count) : Texts.Progress(count, total);
    }

    /// <summary>
    /// For tickets and videos the price is the number 1, for coins and diamonds the amount paid.
    /// </summary>
    private static void Report(int way, int price) =>
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_lottery_enter, way, price);

    private static void Attribute(string way) => OstrelMgr.Instance.SendAfData($"event_lottery_enter_{way}", "1");

    /// <summary>The day's VIP tickets fly to the others.</summary>
    private void BringVipTickets()
    {
        // The reset must come before the animation: its finish action is Refresh, which tests this
        // count and would otherwise start the flight again and again.
        Tower.ResetVipTicketAnimCount();
        UIManager.Instance.ShowAnimation([CommonAnimationType.FortuneTicket], [TicketObj.Position], finishAction: Refresh);
    }

    private void ShowWait(Deadline? end)
    {
        WaitRow.SetActive(end is not null);
        if (end is { } deadline) Countdown.Show(CutDownText, deadline);
    }

    /// <summary>Runs an entry if the player may ride at all, once the server has planned the floors.</summary>
    private void Begin(Action enter)
    {
        if (isStarting) return;

        // The order matters. An open ride is resumed before anything can be charged, and a player
        // with only the wheel left is led there instead of paying for a ride.
        if (!App.Current.Get<Device>().IsOnline) HomeUi.Tell(Texts.Get(TextId.TowerOffline));
        else if (!Tower.IsCanJoin()) HomeUi.Tell(Texts.Get(TextId.ActivityBarred));
        else if (Tower.HasOpenRide) FortuneGreetings.GoOn();
        else if (Tower.IsOnlyWheelLeft()) UIManager.Instance.ShowUI(GameState.FortuneGuideToTurntablePanel, UIGroup.SECOND);
        else
        {
            isStarting = true;
            // Both callbacks clear the flag; without the second, a failed request would leave the
            // buttons dead.
            FortuneHierarchyManager.Instance.RequestPlan(() =>
            {
                // Cleared before enter runs, because RideForTicket sets the flag again and a later
                // reset would undo that.
                isStarting = false;
                enter();
            }, () => isStarting = false);
        }
    }

    private void OnStartBtnCallBack() => Begin(() =>
    {
        // The type is read only now, after the plan has come, since it may have changed while
        // waiting.
        if (Tower.GetCurTokenType() == FortuneTokenType.Buy) AskForDiamonds();
        else StartRoutine(RideForTicket());
    });

    private IEnumerator RideForTicket()
    {
        // Begin has just cleared the flag, so it is set again to block taps during the 0.7 seconds
        // of the stamp.
        isStarting = true;
        FlyingTicket.SetActive(true);
        HomeUi.PlaySound("stamp");
        yield return Wait.Seconds(TicketSeconds);

        // The ticket is taken after the wait, by the type valid then. Any type but VipTicket costs
        // a free ticket.
        if (Tower.GetCurTokenType() == FortuneTokenType.VipTicket) Tower.CostVipTicket(1);
        else Tower.CostFreeTicket(1);
        Attribute("free");
        Report(ByTicket, 1);
        OpenLift();
    }

    private void AskForDiamonds()
    {
        // Kept in a local so that question, payment and report agree. After the first purchase the
        // property already gives 40, while 20 was paid.
        var price = DiamondPrice;
        HomeUi.Ask(Texts.Get(TextId.TicketForDiamonds, price), () => payment.PayDiamonds(
            price, ThinkingDiamondsConsumeScene.Diamond_FortuneTicketScene, () =>
            {
                // Counted before Attribute, so the first purchase is sent as diamond_1.
                Tower.AddBuyTicketTimes(1);
                Attribute($"diamond_{Tower.GetBuyTicketTimes()}");
                Report(ByDiamonds, price);
                OpenLift();
            }));
    }

    /// <summary>Without a video there is a way by coins.</summary>
    private void OnWatchVideoBtnCallBack() => Begin(() => AdBtnObj.Offer(
        null, () => AskForCoins(() => Attribute("coin"))));

    /// <summary>
    /// Reached through the VideoRewarded event and not through Begin: the checks were made before
    /// the video was offered.
    /// </summary>
    private void OnVideoWatched()
    {
        Tower.AddVideoPlayTimes();
        Report(ByVideo, 1);
        OpenLift();
    }

    private void AdCoinBtnHandler() => Begin(() => AskForCoins());

    /// <summary>
    /// onPaid runs only after payment. The way from a missing video uses it to send its
    /// attribution; the coin button passes nothing and sends none.
    /// </summary>
    private void AskForCoins(Action? onPaid = null) => payment.AskForCoins(
        Texts.Get(TextId.PlayForCoins, CoinPrice, 1), CoinPrice, RewardPicture.IconOf(GoodsType.FortuneTicket), CoinScene, () =>
        {
            // A ride for coins uses up a video turn, just as a watched video does.
            Tower.AddVideoPlayTimes();
            Report(ByCoins, CoinPrice);
            onPaid?.Invoke();
            OpenLift();
        });
}
