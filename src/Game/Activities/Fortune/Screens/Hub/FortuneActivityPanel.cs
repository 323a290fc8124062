/*
 * Shows either the choice of a kit or the lobby, depending on whether a kit is selected. OnStart
 * subscribes to the events of the tower, the wheel, the character and the VIP state, then Open
 * picks the view; most events lead back to Refresh, which redraws the whole lobby from the
 * managers' current state. Greet decides between the guide and the greetings, and runs after Open
 * and again when the guide ends. The button handlers at the end only pass on to other panels and
 * managers.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Kits;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>The tower's tab: its kit and character, the way into the lift, and the doors to everything around it.</summary>
public sealed class FortuneActivityPanel : Component
{
    private const float GreetingDelay = 0.1f;

    private readonly FortuneGreetings greetings = new();

    public FortunePickKitPanel PickKitPanel = null!;
    public SceneObject Lobby = null!;
    public FortuneEntry Entry = null!;
    public SceneObject UnCompleteObj = null!;
    public SceneObject CompleteObj = null!;
    public Text LeftTimeText = null!;
    public Text TipText = null!;
    public Text KitText = null!;
    public RewardPicture ActivityImg = null!;
    public Image RarityImg = null!;
    public Image KitBar = null!;
    public RewardPicture RoleImg = null!;
    public Image PieceIconImg = null!;
    public Text PiecesNumText = null!;
    public Text CompleteText = null!;
    public SceneObject WheelBtn = null!;
    public SceneObject WheelDot = null!;
    public SceneObject KitDot = null!;
    public SceneObject VipDot = null!;
    public SceneObject SpeedUpBtnObj = null!;
    public SceneObject ChangeKitBtnObj = null!;

    private static FortuneManager Tower => FortuneManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    protected override void OnStart()
    {
        // KitChanged goes through OnKitChosen and not straight to Refresh, because the first
        // choice also has to swap the picking panel for the lobby.
        this.Listen(Tower.KitChanged, _ => OnKitChosen());
        this.Listen(Tower.FreeTicketReceived, Refresh);
        this.Listen(Tower.SpeedUpPackReceived, OnPackBought);
        this.Listen(Tower.VipPackReceived, OnVipPackClaimed);
        this.Listen(Tower.CoinsExchanged, Refresh);
        this.Listen(TurnTableManager.Instance.FreeTicketChanged, Refresh);
        this.Listen(CharacterDataManager.Instance.HeadPiecesChanged, _ => Refresh());
        this.Listen(Tower.CountsChanged, Refresh);
        this.Listen(Tower.LevelUnlocked, Refresh);
        this.Listen(VipDataManager.Instance.StateChanged, Refresh);
        // Closing the guide runs Greet a second time, so greetings held back by the guide can
        // follow without reopening the tab.
        this.Listen(FortuneManager.Instance.GuideFinished, Greet);
        this.Listen(UIManager.PanelHidden, OnPanelClosed);
        this.Listen(LanguageManager.LanguageChanged, Refresh);
        // Set once and outside Refresh, so a redraw does not start the countdown anew. Without an
        // end date it gets the default value.
        Countdown.Show(LeftTimeText, Tower.End ?? default);
        Open();
    }

    private void OnPackBought() => ShowArrival(hasTickets: true);

    /// <summary>
    /// On a hard code channel the pack's arrival shows second chances only, without tickets.
    /// </summary>
    private void OnVipPackClaimed() => ShowArrival(hasTickets: !CNChannelTools.Instance.IsHardCodeChannel());

    /// <summary>Second chances, and tickets, fly to where they are counted.</summary>
    private void ShowArrival(bool hasTickets)
    {
        // The counters are redrawn first, so they already hold the new numbers while the animation
        // plays.
        Refresh();
        // The animation types and the target positions are matched by their place in the two
        // lists, so both must keep the same order: chances first, then tickets.
        var (chances, tickets) = (Entry.RelieveCouponNumText.Owner.Position, Entry.TicketObj.Position);
        if (hasTickets) Ui.ShowAnimation([CommonAnimationType.FortuneRelieveCoupon, CommonAnimationType.FortuneTicket], [chances, tickets]);
        else Ui.ShowAnimation([CommonAnimationType.FortuneRelieveCoupon], [chances]);
    }

    /// <summary>The wheel may have completed a form of the character. This is also called when it opens.</summary>
    private void OnPanelClosed(GameState front, GameState closed)
    {
        // PanelHidden reports every panel, so all but the wheel are ignored here.
        if (closed != GameState.TurnTablePanel || !TurnTableManager.Instance.IsOpen) return;

        Refresh();

        // The wheel also closes with the whole bar, on the way to the character's page. This panel is gone then.
        CallLater(greetings.OfferCharacter, GreetingDelay);
    }

    /// <summary>Everything waits for the choice of a kit.</summary>
    private void Open()
    {
        // A negative index means that no kit is selected. The picking panel then stays up, and
        // neither Refresh nor Greet runs until KitChanged calls Open again.
        var hasKit = Tower.GetSelectAssociatedIndex() >= 0;
        PickKitPanel.Owner.SetActive(!hasKit);
        Lobby.SetActive(hasKit);
        if (!hasKit) return;

        Refresh();
        Greet();
    }

    private void Greet()
    {
        // A finished tower skips the guide even if its steps are still open. As long as the guide
        // is due, the greetings wait, so the two do not cover each other.
        if (!Tower.IsFinished() && !Tower.IsGuideComplete()) FortuneGuidePanel.TryShow(Entry.JoinBtnObj);
        else greetings.Run();
    }

    /// <summary>What the last kit has left over becomes coins. Before the first choice nothing is left over.</summary>
    private void OnKitChosen()
    {
        // Read before Open, which hides the picking panel once a kit is selected. Read afterwards,
        // it would be false on the first choice too, and the compensation check would run with no
        // earlier kit.
        var isFirstChoice = PickKitPanel.Owner.ActiveSelf;
        Open();
        if (!isFirstChoice && Tower.IsNeedExchangeCoinByChangeKit())
            Ui.ShowUI(GameState.FortuneCompensationPanel, UIGroup.SECOND);
    }

    private void Refresh()
    {
        // Events can arrive while the player is still picking a kit. The lobby is hidden then, and
        // Open refreshes it once there is a kit to show.
        if (!Lobby.ActiveSelf) return;

        var isFinished = Tower.IsFinished();
        UnCompleteObj.SetActive(!isFinished);
        CompleteObj.SetActive(isFinished);
        CompleteText.Text = Texts.Get(TextId.FortuneAllWon, FortuneTexts.TowerName);
        ChangeKitBtnObj.SetActive(Tower.IsShowChangeKitBtn());
        SpeedUpBtnObj.SetActive(Tower.IsShowSpeedUpPackageIcon());
        WheelBtn.SetActive(TurnTableManager.Instance.IsPlayable);
        WheelDot.SetActive(TurnTableManager.Instance.IsShowFreeTicketRedPoint());
        // The dot and the greetings share this check, so they agree on whether a VIP pack is
        // waiting.
        VipDot.SetActive(FortuneGreetings.IsVipPackWaiting);
        ShowKit();
        ShowCharacter();
        Entry.Refresh();
    }

    private void ShowKit()
    {
        var (models, kit) = (Tower.ModelHandler, (Kit)Tower.GetLevelKitId());
        ActivityImg.ShowKit(kit);
        RarityImg.Sprite = RarityManager.Instance.GetKitRarityIconSpriteByKit(kit);
        KitText.Text = $"{LevelNames.Of(kit)} {models.GetUnlockedCount()}/{models.GetTotalModelCount()}";
        // The cast makes this a fraction and not a whole-number division: 3 of 12 models fill 0.25
        // of the bar.
        KitBar.FillAmount = (float)models.GetUnlockedCount() / models.GetTotalModelCount();
        KitDot.SetActive(models.CanUnlockNewModel());
    }

    private void ShowCharacter()
    {
        // Without a character, the pieces and the goal text below the picture keep what they
        // showed before.
        if (Tower.Character is not { } character) return;

        // One form is used for both the icon and the count, so the number belongs to the piece
        // shown next to it.
        var form = Tower.GetPieceForm();
        FortunePictures.ShowCharacter(RoleImg);
        PieceIconImg.Sprite = FortunePictures.PieceOf(form);
        PiecesNumText.Text = Texts.Times(character.GetHadPieceCount(form));
        TipText.Text = DescribeGoal();
    }

    private static string DescribeGoal()
    {
        // The order matters: when only the wheel is left, that hint wins over both goals.
        // Otherwise the goal is pieces of the first and second form once all models of the kit are
        // exchanged, and the climb to the top before that.
        if (Tower.IsOnlyWheelLeft()) return FortuneTexts.OnlyWheelLeft;

        return Tower.IsExchangeAllKitLevel()
            ? Texts.Get(
                TextId.FortunePiecesGoal, FortuneTexts.Character(CharacterForm.First), FortuneTexts.Character(CharacterForm.Second))
            : Texts.Get(
                TextId.FortuneTowerGoal, FortuneTowerData.MAX_FLOOR, FortuneTexts.TowerName, FortuneTexts.Character(CharacterForm.None));
    }

    private void OnHelpBtnCallBack() => Ui.ShowUI(GameState.FortuneActivityRulePanel);

    private void OnGotoKitCallBack() => Tower.OpenDetails();

    private void OnChangeKitBtnCallBack() => Ui.ShowUI(GameState.FortuneChangeKitPanel, UIGroup.SECOND);

    private void OnOnlyBtnCallBack() => Ui.ShowUI(GameState.FortuneVipPanel);

    private void OnSpeedUpBtnClick() => FortuneGreetings.OfferSpeedUp();

    private void OnWelfareClick()
    {
        // The opening of the wheel is reported to both trackers before the panel is shown.
        OstrelMgr.Instance.SendAfData("event_lottery_open", "1");
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_lottery_open, 1);
        Ui.ShowUI(GameState.TurnTablePanel, UIGroup.SECOND);
    }

    private void OnClickPlayerInfoBtn() => CharacterShowManager.Instance.ShowCharacter((CharacterEnum)Tower.CharacterID);

    private void ShowCgVideo() => CGVideoManager.Instance.PlayCGVideo(CGVideoType.Fortune);

    /// <summary>Shows the first model of the kit.</summary>
    private void OnPreviewBtn() =>
        PuzzleManager.Instance.StartPuzzle(Tower.ModelHandler.Models[0].Level, new() { IsPreview = true });
}
