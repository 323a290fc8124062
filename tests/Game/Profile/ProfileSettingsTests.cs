/*
 * Works the settings, the update dialog and the feedback form with taps on a rich prepared player.
 * What has to last is read again after Game.Restart, which brings the game up from what was saved.
 * Web pages are not shown but recorded by the headless desktop, and OpenedPages reads them from
 * there. Announce feeds the game an update notice without a server.
 */
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Profile;
using Brenvale.Game.Tests.Kits;

namespace Brenvale.Game.Tests.Profile;

public sealed class ProfileSettingsTests() : ProfileTest(PlayerStage.Rich)
{
    private const string UpdatePage = "https://brenvale.example/update";

    /// <summary>
    /// Evaluated anew at each read, so it covers the pages opened so far, in their order. The cast
    /// holds because the tests run on the headless desktop.
    /// </summary>
    private IEnumerable<string> OpenedPages => ((HeadlessDesktop)Game.App.Get<Device>().Desktop).Opened.Select(page => page.AbsoluteUri);

    [Fact]
    public void DeletingModelsQuitsAndKeepsTheProgress()
    {
        // A model has to be on the device before there is anything to delete.
        AssetProvider.DownloadODR(PuzzleName.LTB, isShowUI: false);
        Game.App.RunUntil(() => AssetProvider.IsLevelDownloaded(PuzzleName.LTB));
        var finished = Me.FinishLevelNum;
        Click("SettingBtn", "Inventory/DeleteResource", "ContinueBtn", "DeleteBtn");
        WaitFor(GameState.CommonDialog);
        // Clicked by the hand itself, because Click would run the game on after the tap that makes
        // it quit.
        Game.Hand.Click("YesBtnObj");
        Assert.True(Game.App.IsQuitting);

        Game.Restart();
        Assert.Equal((false, finished), (AssetProvider.IsLevelDownloaded(PuzzleName.LTB), Me.FinishLevelNum));
        // A deleted model must remain available: the second download has to finish like the first.
        AssetProvider.DownloadODR(PuzzleName.LTB, isShowUI: false);
        Game.App.RunUntil(() => AssetProvider.IsLevelDownloaded(PuzzleName.LTB));
    }

    [Fact]
    public void ACancelledDeletionIsReportedAsSuch()
    {
        Game.Open(GameState.DeleteResourcePanel);
        Click("DeleteResourcePanel/CancelBtn");
        var reports = KitsTest.EventsOf(Game.App).Where(line => line.Contains("event_delte_model", StringComparison.Ordinal));
        // Demands exactly two events in this order, one for the opening and one for the
        // cancelling. The spaces around "type=1" keep a longer number such as 10 from matching.
        Assert.Collection(
            reports,
            opened => Assert.Contains(" type=1 ", opened, StringComparison.Ordinal),
            cancelled => Assert.Contains(" type=3 ", cancelled, StringComparison.Ordinal));
    }

    [Theory]
    [InlineData(SettingFuncType.Music)]
    [InlineData(SettingFuncType.Sound)]
    [InlineData(SettingFuncType.LevelTime)]
    public void ASwitchSaysHowItStandsAndStaysSo(SettingFuncType setting)
    {
        // The switch begins as on. It is turned off, checked across a restart and turned on again,
        // so a switch that sticks in either position fails.
        Click("SettingBtn");
        Assert.Equal((true, Texts.Get(TextId.SettingsOn)), Read());
        Click($"Inventory/{setting}");
        Assert.Equal((false, Texts.Get(TextId.SettingsOff)), Read());

        Game.Restart();
        Click("SettingBtn");
        Assert.Equal((false, Texts.Get(TextId.SettingsOff)), Read());
        Click($"Inventory/{setting}");
        Assert.Equal((true, Texts.Get(TextId.SettingsOn)), Read());

        (bool, string) Read()
        {
            // The row is searched for at each call, since after the restart the settings consist
            // of new objects.
            var row = Game.Hand.Sight.Find($"Inventory/{setting}").Get<SettingFuncItem>()!;
            return (row.SwitchOn!.ActiveSelf, row.ValueText.Text);
        }
    }

    [Fact]
    public void TheDataListOpensInThePlayersLanguage()
    {
        Click("SettingBtn", "Inventory/CnPersonalCollect");
        // The language changes while the settings are open, so the page must be chosen at the tap.
        // Both kinds of Chinese share one page.
        LanguageManager.Instance.ChooseLanguage(LanguageType.ChineseSimplified);
        Click("Inventory/CnPersonalCollect");
        LanguageManager.Instance.ChooseLanguage(LanguageType.ChineseTraditional);
        Click("Inventory/CnPersonalCollect");
        Assert.Equal(["data.html", "data-zh.html", "data-zh.html"], OpenedPages.Select(Path.GetFileName));
    }

    [Fact]
    public void AForcedUpdateCanOnlyBeTakenOrEndTheGame()
    {
        Announce(isForced: true);
        var dialog = Panel<UpdateVersionDlg>(GameState.UpdateVersionDlg);
        Assert.Equal((true, false, Texts.Get(TextId.AccountQuit)),
            (dialog.ForcedText.ActiveSelf, dialog.OptionalText.ActiveSelf, dialog.NoTextObj.Text));
        // The back key must not close a forced update; the tap on YesBtn that follows needs the
        // dialog to be there still.
        Game.Hand.Key(Key.Back);
        Game.App.Run(1);
        Click("YesBtn");
        Assert.Equal([UpdatePage], OpenedPages);
        // Taking the update leaves the dialog open, so the way out can be tried in the same run.
        // It goes through the hand because the game quits with it.
        Game.Hand.Click("NoBtn");
        Assert.True(Game.App.IsQuitting);
    }

    [Fact]
    public void APostponedUpdateStaysAwayButCanBeTakenInTheSettings()
    {
        Announce(isForced: false);
        Game.Hand.Key(Key.Back);
        // The same notice is refused after the back key has put it off, yet the settings go on
        // offering it.
        Assert.False(Announce(isForced: false));
        Click("SettingBtn", "NewVersion");
        Assert.Equal([UpdatePage], OpenedPages);
    }

    [Fact]
    public void ThePersonalisedSettingsOfMyWorldOpenAndCloseByTheBackKey()
    {
        Game.Open(GameState.MyWorld);
        Click("totuorialButton");
        Game.App.Run(1);
        Assert.True(Game.Hand.Sight.CanTouch("myWorldPersonalizedSettingPanel/backButton"));
        Game.Hand.Key(Key.Back);
        Game.App.Run(2);
        // An empty Question means that the back key closed the panel without bringing up a dialog.
        Assert.Equal((true, ""), (Game.Hand.Sight.CanTouch("totuorialButton"), Question));
    }

    [Fact]
    public void SwitchesAndLanguageAreKept()
    {
        Click("SettingBtn", "Inventory/Music", "Inventory/LevelTime");
        Choose("简体中文");
        Game.Restart();
        var manager = GameManager.Instance!;
        // Sound effects were not touched and must still be on, which shows that the switches are
        // stored apart from one another.
        Assert.Equal((false, true, false), (manager.SoundManager!.SoundOn, manager.SoundManager.SoundEffectOn, manager.LevelTimeSwitch));
        Assert.Equal(LanguageType.ChineseSimplified, LanguageManager.Instance.GetCurrentLanguage());

        // Compared with the written character, since a text fetched by its id on both sides would
        // agree in any language.
        Assert.Equal("开", Texts.Get(TextId.SettingsOn));
        Click("SettingBtn");
        Choose("繁體中文");
        Assert.Equal("開", Texts.Get(TextId.SettingsOn));
        Choose("English");
        Assert.Equal(LanguageType.English, LanguageManager.Instance.GetCurrentLanguage());

        void Choose(string language)
        {
            Click("Inventory/Language");
            // The language buttons share one name, so the right one is found by its label.
            Game.Hand.Click(Game.Hand.Sight.FindAll("LanguageBtn").Find(button => button.Get<LanguageChoice>()!.Label.Text == language)!);
        }
    }

    [Fact]
    public void FeedbackWithAContactClosesWhenTheServerHasIt()
    {
        Game.Open(GameState.CommentFeedbackPanel);
        Type("CommentField", "More windmills");
        Click("commentBtn");
        // Without a contact the form is refused with a toast before the server matters.
        Assert.Contains(Texts.Get(TextId.FeedbackNoContact),
            Toast);

        Type("connectField", "ada");
        var server = Game.App.Get<LocalServer>();
        // With the server stopped, the form has to stay open. After the restart of the server the
        // same entries are sent by a second tap, without being typed again.
        server.Stop();
        Click("commentBtn");
        WaitFor(GameState.CommonDialog);
        Assert.Equal(Texts.Get(TextId.NoNetwork), Question);

        server.Start();
        Click("YesBtnObj", "commentBtn");
        Game.App.RunUntil(() => !IsOpen(GameState.CommentFeedbackPanel));
    }

    /// <summary>
    /// Builds the notice as JSON, has the game read it and returns whether the dialog was accepted
    /// for showing. The doubled dollar sign makes single braces plain text, so values are put in
    /// with double ones.
    /// </summary>
    private bool Announce(bool isForced)
    {
        var manager = GameManager.Instance!;
        manager.ReadAnnouncement($$"""{"version":300,"forceupdate":{{(isForced ? "true" : "false")}},"updateUrl":"{{UpdatePage}}"}""");
        var isShown = manager.TryShowUpdate();
        Game.App.Run(1);
        return isShown;
    }
}
