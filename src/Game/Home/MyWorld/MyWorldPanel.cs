/*
 * Runs the home screen: it shows the entrances, the collection's progress and the settings
 * overlay, and asks for red points of activities. OnStart subscribes to the events that make the
 * progress stale, and each of them recomputes it from PlayerDataManager. IsOnMyWorld tells which
 * of the two panel groups is in front; FadeOverlay alone changes it, and the entrances and the
 * tutorial hand depend on it.
 */
using System.Collections;
using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.Activities.Invite;
using Brenvale.Game.Activities.StarChallenge;
using Brenvale.Game.Activities.TravelDiary;
using Brenvale.Game.Characters;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Home;

/// <summary>The home screen over the player's own landmark, with the collection's progress and the settings overlay.</summary>
public sealed class MyWorldPanel : Component
{
    private const float CloudDataDelay = 2;
    private const float InviteDelay = 1;
    private const float RedPointDelay = 0.1f;
    private const float TestLevelSeconds = 1000;
    /// <summary>
    /// Shared by the hidden frames and by the wait before the entrances, so that both cover the
    /// same number of frames.
    /// </summary>
    private const int FramesBeforeEntrances = 2;

    public PanelGroup MyWorld = null!;
    public PanelGroup PersonalizedSetting = null!;
    public MyWorldPersonalizedSettingPanel MyWorldPersonalizedSettingPanel = null!;
    public Text CollectProgressTxt = null!;
    public Text CollectProgressSliderTxt = null!;
    public SceneObject CollectionBar = null!;
    public SceneObject DeveloperStart = null!;
    public InputField LevelIdText = null!;
    public float AlphaDuring = 0.5f;

    /// <summary>The guide that the opener asks for, set before the screen starts.</summary>
    public GuideIdType FromGuideIdType;

    /// <summary>False while the settings overlay is in front.</summary>
    public bool IsOnMyWorld { get; private set; } = true;

    private static UIManager Ui => UIManager.Instance;

    public void HandleFromGuideType(GuideIdType type) => FromGuideIdType = type;

    public void OnClickPersonalizedSetting()
    {
        // Besides hiding the hand, this records that the player has found the settings, which ends
        // the hint for later visits too.
        Get<MyWorldTutorialHand>()!.OnClickTutorial();
        MyWorldPersonalizedSettingPanel.Init(OnClickClosePersonal);
        MyWorldPersonalizedSettingPanel.Owner.SetActive(true);
        FadeOverlay(isShown: true);
        // The entrances return through OnClickClosePersonal, which starts ShowEntrancesSoon again.
        HomeUi.Close(GameState.FunctionEnterPanel, GameState.GuideForcePanel);
    }

    public void OpenInvitePanel() => CallLater(ShowInvitePanel, InviteDelay);

    /// <summary>For developers: starts the typed level as one of the star challenge.</summary>
    public void OnIAPBtnCallBack()
    {
        // Empty text, text that is no number, a number too large for an int, and zero or less all
        // end here without starting a puzzle.
        if (!int.TryParse(LevelIdText.Text, CultureInfo.InvariantCulture, out var level) || level <= 0) return;
        ChallengeStarManager.Instance.IsTestLevel = true;
        PlayOptions test = new() { Kind = StarPlay.Instance, Seconds = TestLevelSeconds };
        PuzzleManager.Instance.StartPuzzle((PuzzleName)level, test);
    }

    protected override void OnStart()
    {
        HomeUi.Close(GameState.StorePanel);
        DeveloperStart.SetActive(App.Current.Options.Debug);
        PlayerDataManager.Instance.SetEnterMyWorldTimes(1);
        StartRoutine(ShowEntrancesSoon());
        Painter.Current.HideFrames(FramesBeforeEntrances);
        Ui.ShowAntiAddictionAndPhoneLoginUI();
        RefreshCollectProgress();

        // The total leaves out the kits of activities that have not started, which the server tells a moment later.
        this.Listen(HomeEntrances.Instance.Changed, RefreshCollectProgress);
        this.Listen(UIManager.PanelHidden, OnPanelHidden);
        this.Listen(LanguageManager.LanguageChanged, RefreshCollectProgress);
        if (GameManager.Instance is var game && game != null) this.Listen(game.UpdateMainRedDot, RefreshCollectProgress);
        RequestActivityRedPoints();
        CallLater(RefreshDataAfterCloud, CloudDataDelay);
    }

    protected override void OnDestroyed()
    {
        // Stands before the early return, so the sound goes off even when the screen is open
        // again.
        CharacterLoadManager.Instance.SetSoundActive(false);

        // A screen that was opened again owns the entrances and the pending invitation now.
        if (Ui.IsOpenPanel(GameState.MyWorld)) return;
        InviteManager.Instance.IsShowInvitePanel = false;
        HomeUi.Close(GameState.FunctionEnterPanel);
    }

    private static void ShowInvitePanel()
    {
        InviteManager.Instance.IsShowInvitePanel = false;
        Ui.ShowUI(GameState.InvitePanel);
    }

    private static void RequestActivityRedPoints()
    {
        var (stars, diary) = (ChallengeStarManager.Instance, TravelDiaryManager.Instance);
        // One running activity is enough. With the star challenge finished and the diary still
        // active, the request goes out, and it asks for both.
        if ((stars.IsActivated() && !stars.IsFinished()) || (diary.IsActivated() && !diary.IsFinished()))
            MyWorldManager.Instance.SendActivityRedPointRequest();
    }

    private IEnumerator ShowEntrancesSoon()
    {
        for (var i = 0; i < FramesBeforeEntrances; i++) yield return null;
        // Checked after the wait, since the player may have opened the settings in those two
        // frames and the entrances would then appear with the overlay.
        if (IsOnMyWorld) Ui.ShowUI(GameState.FunctionEnterPanel, UIGroup.BASE);
    }

    private void OnClickClosePersonal()
    {
        // Must come first: it sets IsOnMyWorld back to true, which the hand's check reads at once
        // and the entrances read two frames later.
        FadeOverlay(isShown: false);
        StartRoutine(ShowEntrancesSoon());
        Get<MyWorldTutorialHand>()!.Check();
    }

    private void FadeOverlay(bool isShown)
    {
        // Changes at the start of the fade, so other code sees the new state without waiting for
        // AlphaDuring.
        IsOnMyWorld = !isShown;
        Fade(MyWorld, !isShown);
        // On closing, the overlay stays active until it has faded out. On opening, the caller has
        // already activated it, so the callback changes nothing.
        Fade(PersonalizedSetting, isShown).OnDone(() => MyWorldPersonalizedSettingPanel.Owner.SetActive(isShown));
    }

    private Motion Fade(PanelGroup group, bool isShown)
    {
        group.BlocksHits = isShown;
        // Opening and closing within half a second would otherwise leave two fades pulling the
        // same group towards 1 and 0.
        Animate.Kill(group);
        return Animate.Fade(group, isShown ? 1 : 0, AlphaDuring);
    }

    private void OnPanelHidden(GameState current, GameState hidden)
    {
        if (current is not (GameState.MyWorld or GameState.FunctionEnterPanel)) return;
        Get<MyWorldTutorialHand>()!.Check();
        // The red points are asked for again only after these two panels. The short delay is why
        // RequestRedPointsIfOnTop tests once more that the home screen is on top.
        if (hidden is GameState.FestivalMainPanel or GameState.GachaPanel) CallLater(RequestRedPointsIfOnTop, RedPointDelay);
    }

    private void RequestRedPointsIfOnTop()
    {
        if (Owner.IsActive && Ui.IsMyWorldOnTop()) RequestActivityRedPoints();
    }

    private void RefreshDataAfterCloud()
    {
        PlayerDataManager.Instance.RefreshThemeData();
        RefreshCollectProgress();
    }

    private void RefreshCollectProgress()
    {
        var progress = PlayerDataManager.Instance.MathfProgressData();
        // An empty collection gives 0 instead of a division by zero, and the cast keeps the
        // fraction. With 3 of 8 finished, share is 0.375: the label gets 3/8, the percent text is
        // made from 37.5 and the bar is filled to 0.375.
        var share = progress.AllCount == 0 ? 0 : (float)progress.FinishedCount / progress.AllCount;
        CollectProgressTxt.Text = Texts.Labelled(TextId.CollectionProgress, $"{progress.FinishedCount}/{progress.AllCount}");
        CollectProgressSliderTxt.Text = Texts.Percent(share * 100, "0.00");
        CollectionBar.FindDeep("Fill")!.Get<Image>()!.FillAmount = share;
    }
}
