/*
 * Shows the models of the kit and whichever button leads into the next jigsaw. OnStart fills the
 * tab once and then opens the panels for pieces that are due in coins; ShowWays redraws counts and
 * buttons whenever tickets, pieces or the VIP state change. NextStep decides which button appears,
 * and each click asks MayPlay again before it enters a jigsaw or opens a sale, since the activity
 * may have ended while the tab stood open.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Ads;
using Brenvale.Game.Home;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.PuzzleModels;

/// <summary>The tab of the puzzle models: a pyramid with the models of the kit, and the way into the next jigsaw.</summary>
public sealed class PuzzleModelPanel : Component
{
    private const int ByTicket = 1;
    private const int ByVideo = 2;

    /// <summary>The edition.</summary>
    public OverallActivityType Kind;

    public Text TimeText = null!;
    public Text KitText = null!;
    public Text ExchangeBtnCount = null!;
    public Text DiamondNumber = null!;
    public SceneObject Models = null!;
    public SceneObject SpeedUpPackageBtn = null!;
    public SceneObject ExchangeBtnIcon = null!;
    public SceneObject Start = null!;
    public SceneObject Continue = null!;
    public SceneObject FreeEntry = null!;
    public SceneObject Video = null!;
    public SceneObject Diamonds = null!;
    public SceneObject ComeBackTomorrow = null!;
    public SceneObject ActivityCoinVideoChallengeBtn = null!;
    public Text CoinPrice = null!;
    public SpentToast ItemToast = null!;
    public SceneObject Blocker = null!;

    private PuzzleModelActivity Activity => PuzzleModelActivity.Of(Kind);

    private PuzzleModelRules Rules => Activity.Rules;

    private static UIManager Ui => UIManager.Instance;

    private static bool IsOnline => App.Current.Get<Device>().IsOnline;

    protected override void OnStart()
    {
        // Comes first, so that the buttons below are chosen from refilled counts.
        Activity.FreshTicketByDate();
        this.Listen(Activity.ItemChanged, _ => ShowWays());
        this.Listen(VipDataManager.Instance.StateChanged, ShowWays);
        if (Activity.End is { } end) Countdown.Show(TimeText, end);
        KitText.Text = Texts.Get(Activity.GetLevelKitNameId());
        CoinPrice.Text = Texts.Number(Activity.GetCoinEnterLevelCount());
        var models = Models.GetAllBelow<PuzzleModelActivityPuzzleItem>();
        // Pairs by position and stops at the shorter list: with five models in the scene and four
        // trades, the fifth model is left as the scene has it.
        foreach (var (model, trade) in models.Zip(Activity.ActivityDatasList)) model.Show(trade);
        ShowWays();
        ShowWhatIsDue();
    }

    private void ShowWays()
    {
        ExchangeBtnCount.Text = $"{Activity.CurrentHadItemPiecesCount}";
        DiamondNumber.Text = Texts.Number(Activity.FindConsumeNumber());
        SpeedUpPackageBtn.SetActive(Activity.IsShowSpeedUpPackage());
        var step = Activity.NextStep();
        // The scene names of these objects must equal the PuzzleModelStep names, or a button never
        // shows. Done matches none of them, which hides all six.
        foreach (var button in new[] { Start, Continue, FreeEntry, Video, Diamonds, ComeBackTomorrow })
            button.SetActive(button.Name == $"{step}");
        // Coins are a second choice beside the main button, offered only when no ticket or earlier
        // entry can be used. They share the count of videos: with 0 videos left this button goes
        // too.
        ActivityCoinVideoChallengeBtn.SetActive(
            step is not (PuzzleModelStep.Start or PuzzleModelStep.Continue or PuzzleModelStep.Done) && Activity.GetVideoPlayCount() > 0);
    }

    private void ShowWhatIsDue()
    {
        // Both panels can open in one visit, as the pieces of the two editions are counted apart.
        if (Activity.GetOldHadItemPiecesCount() > 0) Open(Rules.OldPieces);
        if (Activity.IsExchangeAllKitLevel() && Activity.CurrentHadItemPiecesCount > 0) Open(Rules.Leftovers);
        if (!Activity.IsFinished()) VipGreeting.ShowGift(Rules.Vip);
    }

    private void OnClickStartLevel()
    {
        // An active blocker means a ticket is still flying, so a second click cannot start the
        // entry twice.
        if (Blocker.ActiveSelf || !Activity.MayPlay()) return;
        if (!IsOnline)
        {
            HomeUi.Tell(Texts.Get(TextId.NoNetwork));
            return;
        }

        Blocker.SetActive(true);
        ItemToast.Fly(1, () =>
        {
            Blocker.SetActive(false);
            // Runs only after the flight. It records the ticket as the chosen entry; the ticket is
            // not deducted here.
            Activity.Enter(EntryPuzzleType.TicketEntryPuzzle, ByTicket);
        });
    }

    private void OnClickContinueLevel()
    {
        // None keeps the entry chosen or paid for earlier, and no entry is reported.
        if (Activity.MayPlay()) Activity.Enter(EntryPuzzleType.None);
    }

    private void OnClickFreeLevel()
    {
        // VIP players skip the video: a payment already made takes the same path as a watched one.
        if (Activity.MayPlay()) EnterForVideo(VideoPayment.Made);
    }

    private void OnClickVideoLevel()
    {
        if (Activity.MayPlay()) Video.Get<WatchVideoBtn>()!.Offer(EnterForVideo);
    }

    private void EnterForVideo(VideoPayment payment)
    {
        // A video that was not paid for changes nothing, so the button stays for another try.
        if (payment.IsMade) Activity.Enter(EntryPuzzleType.VideoEntryPuzzle, ByVideo);
    }

    private void OnClickDiamondLevel()
    {
        if (Activity.MayPlay()) Open(Rules.DiamondEntry);
    }

    private void OnClickCoinLevel()
    {
        if (Activity.MayPlay()) Open(Rules.CoinEntry);
    }

    private void OnSeeMoreDetailsCallBack() => Activity.OpenDetails();

    /// <summary>Opens the kit at this model.</summary>
    private void OnModelClick(int index)
    {
        Activity.OpenDetails();
        // The index must follow the order of ActivityDatasList, which is also how OnStart fills
        // the models. If the kit panel is not open, the jump is skipped.
        Ui.GetObjByGameState(GameState.KitInfoPanel)?.Get<IShowsLevels>()?.GoToLevel(Activity.ActivityDatasList[index].BattleLevels);
    }

    private void OnSpeedUpBtnHandler() => Ui.ShowCommonBuy(new CommonBuyData
    {
        FirstItemCount = Activity.SpeedUpPackageTicketCount(),
        SecondItemCount = Activity.SpeedUpPackagePieceCount(),
        BuyItem = PayProductEnum.JigPuTicket,
        Title = Texts.Get(TextId.SpeedUpPack),
        SpArr = [FlyInLook.Of(Rules.Tickets)?.FindSprite(), FlyInLook.Of(Rules.Pieces)?.FindSprite()],
    });

    private static void Open(GameState state) => Ui.ShowUI(state, UIGroup.SECOND);
}
