/*
 * Checks who receives the back key when panels, dialogs, guides, ads and loading screens lie over
 * each other. The helper Panel builds a small panel whose button writes its name into the shared
 * list pressed, and dialogs write there through their callbacks. A test then sends Key.Back
 * through the stage's hand and compares the list, whose order is the order in which the key was
 * answered. Dialogs and delayed panels join only after some time, hence the runs of a fraction of
 * a second before the key.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests.Framework;

public sealed class BackKeyTests : IDisposable
{
    private readonly PanelStage stage = new();
    private readonly List<string> pressed = [];

    public void Dispose() => stage.Dispose();

    [Fact]
    public void TheLatestOpenPanelGetsTheKey()
    {
        var (first, second) = (Panel("first"), Panel("second"));
        // A button that can't be pressed still holds the key: it isn't handed down to the first
        // panel.
        second.Interactable = false;
        stage.Hand.Key(Key.Back);
        Assert.Empty(pressed);
        second.Interactable = true;
        stage.Hand.Key(Key.Back);
        stage.Hand.Key(Key.Back);
        // The third press finds nobody. A button that has had the key gets it again only after its
        // panel was switched off and on, as happens to the first one below.
        stage.Hand.Key(Key.Back);
        Assert.Equal(["second", "first"], pressed);
        first.Owner.SetActive(false);
        first.Owner.SetActive(true);
        stage.Hand.Key(Key.Back);
        Assert.Equal("first", pressed[^1]);
    }

    [Fact]
    public void OnAMainScreenTheKeyAsksWhetherToQuit()
    {
        Panel("panel");
        Panel("earlier bypass", back => back.BypassExit = true);
        // Of the two that bypass the exit, only the later one is pressed, and the question whether
        // to quit opens all the same. The plain panel is passed over.
        Panel("bypass", back => back.BypassExit = true);
        UIManager.Instance.ShowUI(GameState.MyWorld);
        stage.Hand.Key(Key.Back);
        Assert.Equal(["bypass"], pressed);
        Assert.True(UIManager.Instance.IsOpenPanel(GameState.CommonDialog));
    }

    [Fact]
    public void WhileTheGameLoadsTheKeyDoesNothing()
    {
        UIManager.Instance.ShowUI(GameState.NetLoadingPanel);
        // Opened after the loading panel, and still without the key until that one is hidden.
        Panel("panel");
        stage.Hand.Key(Key.Back);
        Assert.Empty(pressed);
        UIManager.Instance.HideUI(GameState.NetLoadingPanel);
        stage.Hand.Key(Key.Back);
        Assert.Equal(["panel"], pressed);
    }

    [Fact]
    public void ADialogThatMustBeAnsweredKeepsTheKeyFromThePanelBelow()
    {
        stage.Panels.ShowCommonConfirmDialog(new CommonConfirmDialogData { CloseCallBackFunc = () => pressed.Add("below") });
        stage.Panels.ShowDialog(new("Read this") { ClosesOnBack = false });
        stage.App.Run(0.5f);
        stage.Hand.Key(Key.Back);
        Assert.Empty(pressed);

        // Answering takes the dialog away, and the next key reaches the one below.
        stage.Hand.Click("CommonDialog/YesBtnObj");
        stage.Hand.Key(Key.Back);
        Assert.Equal(["below"], pressed);
    }

    [Fact]
    public void AnAdKeepsTheKeyFromWhatItCovers()
    {
        Panel("covered", back => back.BypassExit = true);
        // The exclusive handler comes before even a button that bypasses the exit.
        InputManager.Instance.Exclusive = () => pressed.Add("ad");
        stage.Hand.Key(Key.Back);
        Assert.Equal(["ad"], pressed);
    }

    [Fact]
    public void WhileARecordIsCelebratedTheKeyDoesNothing()
    {
        Panel("panel");
        // Has to be paired with ActiveBackButton, or the key stays dead for the panels.
        InputManager.BlockBackButton();
        stage.Hand.Key(Key.Back);
        Assert.Empty(pressed);
        InputManager.ActiveBackButton();
        stage.Hand.Key(Key.Back);
        Assert.Equal(["panel"], pressed);
    }

    [Fact]
    public void APanelThatFailsToCloseDoesNotEndTheGame()
    {
        // The handler from Panel comes first, so the name is noted before this one throws. The
        // error has to end up in the log instead of stopping the app.
        Panel("broken").Clicked.Add(() => throw new InvalidOperationException());
        stage.Hand.Key(Key.Back);
        Assert.Equal(["broken"], pressed);
        stage.App.ExpectError(nameof(InvalidOperationException));
    }

    [Fact]
    public void TheKeyMakesNobodyAMinor()
    {
        AntiAddiction.openRealName();
        stage.App.Run(0.5f);
        stage.Hand.Key(Key.Back);
        // The key must not count as an answer to the dialog, so the type of the user remains
        // unknown.
        Assert.Equal((int)AntiAddictionUserType.USER_TYPE_UNKNOWN, AntiAddiction.getUserType(""));
    }

    [Fact]
    public void TheKeyDoesNotAnswerWhetherToPlaySignedOut()
    {
        // Either callback would leave a trace in the list; the key may run neither and has to
        // leave the dialog open.
        AccountDialogs.AskToPlaySignedOut(() => pressed.Add("play on"), () => pressed.Add("quit"));
        stage.App.Run(0.5f);
        stage.Hand.Key(Key.Back);
        Assert.Empty(pressed);
        Assert.True(stage.Panels.IsOpenPanel(GameState.CommonDialog));
    }

    [Fact]
    public void AButtonThatAppearsBelowADialogLeavesItTheKey()
    {
        stage.Panels.ShowCommonConfirmDialog(new CommonConfirmDialogData { CloseCallBackFunc = () => pressed.Add("below") });
        stage.Panels.ShowDialog(new("Read this") { OnYes = () => pressed.Add("dialog") });
        stage.App.Run(0.5f);
        var below = stage.Panels.GetObjByGameState(GameState.CommonConfirmDialog)!.FindDeep("CloseBtn")!;
        // Switching the button off and on makes it the latest to join. The dialog lies above it
        // and gets the key nevertheless, so the time of joining alone doesn't decide.
        below.SetActive(false);
        below.SetActive(true);
        stage.Hand.Key(Key.Back);
        Assert.Equal(["dialog"], pressed);
    }

    [Fact]
    public void APanelThatClosesBeforeItJoinedIsNeverAsked()
    {
        var late = Panel("late", back => back.AddWithDelay = true);
        // Switched off before its delay is over, the button must drop the pending entry. Otherwise
        // the key would reach it as soon as it is shown again, without a new wait.
        late.Owner.SetActive(false);
        stage.App.Run(0.2f);
        late.Owner.SetActive(true);
        stage.Hand.Key(Key.Back);
        Assert.Empty(pressed);
        stage.App.Run(0.2f);
        stage.Hand.Key(Key.Back);
        Assert.Equal(["late"], pressed);
    }

    [Fact]
    public void AGuideOverAPageLeavesItTheKey()
    {
        stage.Panels.ShowCommonConfirmDialog(new CommonConfirmDialogData { CloseCallBackFunc = () => pressed.Add("page") });
        ShowHint();
        stage.Hand.Key(Key.Back);
        Assert.Equal(["page"], pressed);
    }

    [Fact]
    public void AHintOnAMainScreenDoesNotKeepThePlayerFromQuitting()
    {
        stage.Panels.ShowUI(GameState.MyWorld);
        stage.App.Run(1);
        ShowHint();
        stage.Hand.Key(Key.Back);
        Assert.Equal(Texts.Get(TextId.QuitQuestion), stage.Read(GameState.CommonDialog, "bodyInfoText"));
    }

    /// <summary>
    /// Shows a guide step that forces nothing. The assertion at the end makes sure that the guide
    /// really covers the screen, since the tests would otherwise pass without it.
    /// </summary>
    private void ShowHint()
    {
        var hint = new GuideStep(GuideModuleKeys.ExchangeCharacter, 0, null) { Message = "Look.", IsUnforced = true };
        GuideMgr.Instance.Show(UIGroup.THIRD, hint);
        stage.App.Run(0.5f);
        Assert.True(stage.Panels.IsOpenPanel(GameState.GuideForcePanel));
    }

    private Button Panel(string name, Action<BackButton>? set = null)
    {
        var panel = new SceneObject(name, stage.Panels.UiCanvasList[0].Owner);
        // Switched off while it is put together, so that the BackButton joins with its final
        // settings.
        panel.SetActive(false);
        var button = panel.Add<Button>();
        button.Clicked.Add(() => pressed.Add(name));
        set?.Invoke(panel.Add<BackButton>());
        // Adds the component only if no settings were given, since the line above has added it
        // otherwise.
        panel.GetOrAdd<BackButton>();
        panel.SetActive(true);
        return button;
    }
}
