/*
 * Checks the dialogs that the UI manager opens: which texts, buttons and pictures they show, how
 * they are answered, and which panels stay open afterwards. Most tests show a dialog through
 * Panels, act on it with the stage's Hand or by calling its handlers, and then read its texts or
 * the list of open states. Callbacks write words into the shared answers list, so one comparison
 * proves which of them ran, how often and in what order. The two layout tests measure screen
 * areas, where Y grows upwards.
 */
using Brenvale.Engine;
using Brenvale.Game.Ads;

namespace Brenvale.Game.Tests.Ui;

public sealed class DialogTests : IDisposable
{
    private readonly PanelStage stage = new();
    private readonly List<string> answers = [];

    private UIManager Panels => stage.Panels;

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(CommonDialogEnum.NetWork_NoUse, 39, 43, false)]
    [InlineData(CommonDialogEnum.Video_NoUse, 40, 41, true)]
    [InlineData(CommonDialogEnum.Download_Failed, 57, 43, false)]
    [InlineData(CommonDialogEnum.PrintScreenFinish, 59, 43, false)]
    [InlineData(CommonDialogEnum.ScreenError, 58, 43, false)]
    [InlineData(CommonDialogEnum.Retry_Window, 160, 43, false)]
    [InlineData(CommonDialogEnum.ConsumeDiamond, 111, 43, true)]
    public void KnownDialogsSayWhatTheyAlwaysSay(CommonDialogEnum dialog, int body, int yes, bool hasCancel)
    {
        // The price and both callbacks go to all kinds alike, so the kind alone decides whether
        // there is a cancel button and whether the price is seen.
        Panels.ShowCommonDialog(dialog, 1500, () => answers.Add("yes"), () => answers.Add("no"));
        stage.App.Frames();
        Assert.Equal((stage.Say(body), stage.Say(yes)), (Read("bodyInfoText"), Read("yesText")));
        Assert.Equal((hasCancel, dialog == CommonDialogEnum.ConsumeDiamond),
            (stage.Hand.Sight.CanTouch("CancelBtnObj"), stage.Hand.Sight.CanTouch("DiamondParObj")));
        // The price is read where it is shown, with its thousands separator. For the other kinds
        // the value is compared with itself.
        Assert.Equal("1,500", dialog == CommonDialogEnum.ConsumeDiamond ? Read("DiamonNumText") : "1,500");

        // The clocks that stood still for a video go on without one.
        var goesOn = false;
        // The flag turns true just when the event is raised with false, so it also tells a dialog
        // that raises nothing from one that does.
        AdsMgr.Instance.WatchVideoShowState.Add(isShown => goesOn = !isShown);
        // The back key counts as "no" where there is a cancel button, and as "yes" where the sure
        // button is the only way out.
        stage.Hand.Key(Key.Back);
        Assert.Equal([hasCancel ? "no" : "yes"], answers);
        Assert.Equal(dialog is CommonDialogEnum.NetWork_NoUse or CommonDialogEnum.Video_NoUse, goesOn);
    }

    [Theory]
    [InlineData("icons/offline", 323, " (500)")]
    [InlineData("TextureUI/Icon/Icon/icon_diamond.png", 161, "")]
    [InlineData("guide/owl", 5008, "")]
    public void TheEmblemFitsTheText(string picture, int text, string ending)
    {
        // The picture follows from the text alone. The numbers fill placeholders the text may
        // have, and the ending " (500)" shows that a text with something added is still
        // recognised.
        Panels.ShowDialog(new(string.Format(null, stage.Say(text), 10, 2000) + ending));

        var icon = Panels.GetObjByGameState(GameState.CommonDialog)!.FindDeep("EmblemIcon")!.Get<Image>()!;
        Assert.Equal(Resources.Load<Sprite>(picture), icon.Sprite);
    }

    [Fact]
    public void ADialogMayBringItsOwnPicture()
    {
        var picture = Resources.Load<Sprite>("icons/person");
        // No known text is used here, so the picture can come from the Picture property alone.
        Panels.ShowDialog(new("Read this") { Picture = picture });
        Assert.Equal(picture, Panels.GetObjByGameState(GameState.CommonDialog)!.FindDeep("EmblemIcon")!.Get<Image>()!.Sprite);
    }

    [Fact]
    public void AnAnswerMayOpenTheNextDialog()
    {
        // The second dialog opens inside the callback of the first. Both use the same state, so
        // closing the first after its callback would take the second away with it.
        Ask("first", () => Ask("second", null));
        stage.Hand.Click("CommonDialog/YesBtnObj");
        Assert.Equal("second", Read("bodyInfoText"));
        Assert.Equal([GameState.CommonDialog], Panels.OpenStates);
    }

    [Fact]
    public void ADialogThatIsAnsweredTwiceInAFrameAnswersOnce()
    {
        Ask("first", () => answers.Add("yes"));
        var dialog = Panels.GetObjByGameState(GameState.CommonDialog)!.Get<CommonDialog>()!;
        // The handler is called directly and without a frame in between, so the dialog itself has
        // to remember that it was answered.
        dialog.OnClickSureBtnCallBack();
        dialog.OnClickSureBtnCallBack();
        Assert.Equal(["yes"], answers);
    }

    [Fact]
    public void TheOnlyButtonAnswersHoweverTheDialogIsClosed()
    {
        // Without IsQuestion there is one button. The cancel handler must then run OnYes, or a
        // caller that waits for the answer would never get it.
        Panels.ShowDialog(new() { OnYes = () => answers.Add("yes") });
        Panels.GetObjByGameState(GameState.CommonDialog)!.Get<CommonDialog>()!.OnClickCancelBtnCallBack();
        Assert.Equal(["yes"], answers);
    }

    [Fact]
    public void OnlyTheDialogsOfTheLoginCanSpeakBeforeThePlayerIsKnown()
    {
        // A second app that is merely prepared, in which the UI manager is copied from its prefab
        // by hand and no player has been loaded.
        using var app = new App(new AppOptions { ContentFolder = TestContent.Folder });
        GameStart.Prepare(app);
        Resources.Load<SceneObject>("prefab/UI/UIManager")!.Copy();
        // The ordinary ways return null or open nothing at this stage, and ShowDialogOnLogin is
        // the one that gets through.
        Assert.Null(UIManager.Instance.ShowDialog(new()));
        UIManager.Instance.ShowCommonDialog(CommonDialogEnum.Replay);
        Assert.False(UIManager.Instance.IsOpenPanel(GameState.CommonDialog));
        UIManager.Instance.ShowDialogOnLogin(new());
        Assert.True(UIManager.Instance.IsOpenPanel(GameState.CommonDialog));
    }

    [Fact]
    public void DialogsCloseThemselvesAndNotWhatLiesOnTop()
    {
        // InfoID wins over InfoText when both are given, which is why the text is called "unseen".
        Panels.ShowCommonConfirmDialog(
            new CommonConfirmDialogData { InfoID = 57, InfoText = "unseen", ConfirmCallBackFunc = () => answers.Add("confirmed") });
        Assert.Equal(stage.Say(57), stage.Read(GameState.CommonConfirmDialog, "infoText"));
        // Shown while the first is still open, this replaces its text and callback. The single
        // "confirmed" at the end proves that the replaced callback did not run.
        Panels.ShowCommonConfirmDialog(
            new CommonConfirmDialogData { InfoText = "Your name was changed.", ConfirmCallBackFunc = () => answers.Add("confirmed") });
        Assert.Equal("Your name was changed.", stage.Read(GameState.CommonConfirmDialog, "infoText"));
        // The toast now lies on top, so closing whatever is uppermost would remove the toast and
        // leave the dialog.
        Panels.ShowToast("Bought");
        stage.Hand.Click("CommonConfirmDialog/confirmBtn");
        Assert.Equal([GameState.ToastPrefab], Panels.OpenStates);
        Assert.Equal(["confirmed"], answers);

        Panels.ShowUI(GameState.TheRulePanel, UIGroup.SECOND)!.Get<TheRulePanel>()!.Init("Rules", @"One\nTwo\u3000Three", true, true);
        Panels.ShowToast("Still here");
        var rules = Panels.GetObjByGameState(GameState.TheRulePanel)!.GetAllBelow<RuleLine>();
        Assert.Equal(["One", "Two\u3000Three"], rules.Select(line => line.Body.Text));
        stage.App.Run(0.5f);
        stage.Hand.Click("TheRulePanel/CloseBtn");
        Assert.Equal([GameState.ToastPrefab], Panels.OpenStates);
    }

    [Fact]
    public void TheBackKeyClosesOneDialogAfterAnother()
    {
        Panels.ShowCommonConfirmDialog(new CommonConfirmDialogData { CloseCallBackFunc = () => answers.Add("first") });
        // The two dialogs have different states and can be open together. The key takes the later
        // one first, and its missing callback adds nothing to the answers.
        Ask("second", null);
        stage.Hand.Key(Key.Back);
        Assert.Equal([GameState.CommonConfirmDialog], Panels.OpenStates);
        stage.Hand.Key(Key.Back);
        Assert.Empty(Panels.OpenStates);
        Assert.Equal(["first"], answers);
    }

    [Fact]
    public void ATickIsReportedWithEveryTap()
    {
        Panels.ShowCommonTwoConfirmDialog("Spend it?", "Never ask again", sureAction: () => answers.Add("yes"),
            tipsClickAction: isTicked => answers.Add($"{isTicked}"));
        stage.App.Frames();
        // Text and box switch the same tick, so the first tap reports True and the second False.
        stage.Hand.Click("TipsText");
        stage.Hand.Click("CheckBox");
        // No label was passed for the sure button, so it falls back to text 521.
        Assert.Equal(stage.Say(521), stage.Read(GameState.CommonTwoConfirmDialog, "ConfirmText"));
        stage.Hand.Click("YesBtn");
        Assert.Equal(["True", "False", "yes"], answers);
    }

    [Theory]
    [InlineData(540, 960)]
    [InlineData(1080, 2340)]
    [InlineData(1536, 2048)]
    public void LongTextsGetTheRoomTheyNeed(int width, int height)
    {
        stage.App.Screen.Resize(width, height);
        // Sixteen words of 34 letters each, which can be wrapped at few places and need many
        // lines.
        var text = string.Join(' ', Enumerable.Repeat("Geschwindigkeitsbegrenzungsbauwerk", 16));
        foreach (var layer in new[] { UIGroup.FIRST, UIGroup.SECOND })
        {
            Panels.ShowDialog(new(text) { Title = "Begrenzungsbauwerk", Subtitle = "Windmill", IsQuestion = true }, layer);
            stage.App.Run(0.5f);
            var dialog = Panels.GetObjByGameState(GameState.CommonDialog)!;
            var (frame, body, button) = (Area("Frame"), Area("bodyInfoText"), Area("YesBtnObj"));
            // The upper edge is taken from Plate and the other three from Frame.
            Assert.True(frame.Min.X >= 0 && frame.Min.Y >= 0 && frame.Max.X <= width && Area("Plate").Max.Y <= height);
            // From bottom to top come button, body and subtitle, and they may not overlap. One
            // unit is allowed for rounding.
            Assert.True(body.Min.Y >= button.Max.Y && body.Max.Y <= Area("subtitleText").Min.Y + 1);
            // The text's preferred height must fit its box, otherwise lines would run out of it
            // even though the boxes are in order.
            Assert.True(dialog.FindDeep("bodyInfoText")!.Get<Text>()!.PreferredHeight <= dialog.FindDeep("bodyInfoText")!.Rect!.Height + 1);

            Box2 Area(string name) => dialog.FindDeep(name)!.Rect!.ScreenArea;
        }
    }

    [Fact]
    public void AStillLongerTextIsWrittenSmallerSoThatTheDialogStaysInTheWindow()
    {
        var text = string.Join(' ', Enumerable.Repeat("Geschwindigkeitsbegrenzungsbauwerk", 40));
        // Forty words are too many for the window at full size. SmallestSize permits the text to
        // shrink, and the frame must then stay within the window's height of 1280.
        Panels.ShowDialog(new(text) { IsQuestion = true, SmallestSize = 14 });
        stage.App.Run(0.5f);
        var frame = Panels.GetObjByGameState(GameState.CommonDialog)!.FindDeep("Frame")!.Rect!.ScreenArea;
        Assert.True(frame.Min.Y >= 0 && frame.Max.Y <= 1280, $"{frame}");
    }

    private string Read(string text) => stage.Read(GameState.CommonDialog, text);

    /// <summary>
    /// A null onYes stands for a question whose answer nobody waits for.
    /// </summary>
    private void Ask(string question, Action? onYes) => Panels.ShowDialog(new(question) { IsQuestion = true, OnYes = onYes });
}
