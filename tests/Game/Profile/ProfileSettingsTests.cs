using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Profile;
using Brenvale.Game.Tests.Kits;

namespace Brenvale.Game.Tests.Profile;

public sealed class ProfileSettingsTests() : ProfileTest(PlayerStage.Rich)
{
    private const string UpdatePage = "https://brenvale.example/update";

    private IEnumerable<string> OpenedPages => ((HeadlessDesktop)Game.App.Get<Device>().Desktop).Opened.Select(page => page.AbsoluteUri);

    [Fact]
    public void DeletingModelsQuitsAndKeepsTheProgress()
    {
        AssetProvider.DownloadODR(PuzzleName.LTB, isShowUI: false);
        Game.App.RunUntil(() => AssetProvider.IsLevelDownloaded(PuzzleName.LTB));
        var finished = Me.FinishLevelNum;
        Click("SettingBtn", "Inventory/DeleteResource", "ContinueBtn", "DeleteBtn");
        WaitFor(GameState.CommonDialog);
        Game.Hand.Click("YesBtnObj");
        Assert.True(Game.App.IsQuitting);

        Game.Restart();
        Assert.Equal((false, finished), (AssetProvider.IsLevelDownloaded(PuzzleName.LTB), Me.FinishLevelNum));
        AssetProvider.DownloadODR(PuzzleName.LTB, isShowUI: false);
        Game.App.RunUntil(() => AssetProvider.IsLevelDownloaded(PuzzleName.LTB));
    }

    [Fact]
    public void ACancelledDeletionIsReportedAsSuch()
    {
        Game.Open(GameState.DeleteResourcePanel);
        Click("DeleteResourcePanel/CancelBtn");
        var steps = KitsTest.EventsOf(Game.App).Where(line => line.Contains("event_delte_model", StringComparison.Ordinal));
        Assert.Equal(["1", "3"], steps.Select(line => line.Split('=')[1].Split(' ')[0]));
    }

    [Fact]
    public void AGiftCodeForAModelUnlocksIt()
    {
        Game.Open(GameState.ExchangeCodePanel);
        Type("ExchangeCodeInput", "TAMBERLO");
        Click("YesBtn");
        Assert.True(Me.UnlockKey(PuzzleName.Tamberlo).IsSet);
    }

    [Theory]
    [InlineData(SettingFuncType.Music)]
    [InlineData(SettingFuncType.Sound)]
    [InlineData(SettingFuncType.LevelTime)]
    public void ASwitchSaysHowItStandsAndStaysSo(SettingFuncType setting)
    {
        Click("SettingBtn");
        Assert.Equal((true, Texts.Get(TextId.SettingsOn)), Read());
        Click($"Inventory/{setting}");
        Assert.Equal((false, Texts.Get(TextId.SettingsOff)), Read());

        Game.Restart();
        Click("SettingBtn");
        Assert.Equal((false, Texts.Get(TextId.SettingsOff)), Read());

        (bool, string) Read()
        {
            var row = Game.Hand.Sight.Find($"Inventory/{setting}").Get<SettingFuncItem>()!;
            return (row.SwitchOn!.ActiveSelf, row.ValueText.Text);
        }
    }

    [Fact]
    public void TheDataListOpensInThePlayersLanguage()
    {
        Click("SettingBtn", "Inventory/CnPersonalCollect");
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
        var dialog = UIManager.Instance.GetObjByGameState(GameState.UpdateVersionDlg)!.Get<UpdateVersionDlg>()!;
        Assert.Equal((true, false, Texts.Get(TextId.AccountQuit)),
            (dialog.ForcedText.ActiveSelf, dialog.OptionalText.ActiveSelf, dialog.NoTextObj.Text));
        Game.Hand.Key(Key.Back);
        Game.App.Run(1);
        Click("YesBtn");
        Assert.Equal([UpdatePage], OpenedPages);
        Game.Hand.Click("NoBtn");
        Assert.True(Game.App.IsQuitting);
    }

    [Fact]
    public void APostponedUpdateStaysAwayButCanBeTakenInTheSettings()
    {
        Announce(isForced: false);
        Game.Hand.Key(Key.Back);
        Assert.False(Announce(isForced: false));
        Click("SettingBtn", "NewVersion");
        Assert.Equal([UpdatePage], OpenedPages);
    }

    [Fact]
    public void TheRedeemDialogExplainsAWrongCodeAndPaysTheRightOneOnce()
    {
        var diamonds = Me.GetGoods(GoodsType.Diamond);
        Game.Open(GameState.ExchangeDialog);
        var dialog = UIManager.Instance.GetObjByGameState(GameState.ExchangeDialog)!.Get<ExchangeDialog>()!;
        Type("exchangeInput", "BRENVAL");
        Click("exchangeBtn");
        Assert.Equal(Texts.Get(TextId.RedeemFailUnknown), dialog.FailText.Text);

        Click("RetryBtn");
        dialog.ExchangeInput.Text = "BRENVALE";
        Click("exchangeBtn");
        Game.App.Run(3);
        Click("OkBtn");
        Game.Open(GameState.ExchangeDialog);
        Type("exchangeInput", "BRENVALE");
        Click("exchangeBtn");
        dialog = UIManager.Instance.GetObjByGameState(GameState.ExchangeDialog)!.Get<ExchangeDialog>()!;
        Assert.Equal(Texts.Get(TextId.RedeemFailUsed), dialog.FailText.Text);
        Click("RetryBtn");
        Game.Restart();
        Assert.Equal(diamonds + 20, Me.GetGoods(GoodsType.Diamond));
    }

    [Fact]
    public void TheRedeemDialogNamesAMissingCodeAndAMissingNetwork()
    {
        Game.Open(GameState.ExchangeDialog);
        var dialog = UIManager.Instance.GetObjByGameState(GameState.ExchangeDialog)!.Get<ExchangeDialog>()!;
        Click("exchangeBtn");
        Assert.Equal(Texts.Get(TextId.RedeemFailEmpty), dialog.FailText.Text);
        Click("RetryBtn");
        dialog.ExchangeInput.Text = "BRENVALE";
        Game.App.Get<Device>().IsCutOff = true;
        Click("exchangeBtn");
        Assert.Equal(Texts.Get(TextId.RedeemFailNetwork), dialog.FailText.Text);
    }

    [Fact]
    public void ACodeForAModelUnlocksItAndLeadsToTheModels()
    {
        Game.Open(GameState.ExchangeDialog);
        Type("exchangeInput", "TAMBERLO");
        Click("exchangeBtn", "GoToLevelBtn");
        WaitFor(GameState.KitUI);
        Assert.Equal((false, true), (IsOpen(GameState.ExchangeDialog), Me.UnlockKey(PuzzleName.Tamberlo).IsSet));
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
        Assert.Equal((true, ""), (Game.Hand.Sight.CanTouch("totuorialButton"), Question));
    }

    private bool Announce(bool isForced)
    {
        var manager = GameManager.Instance!;
        manager.ReadAnnouncement($$"""{"version":300,"forceupdate":{{(isForced ? "true" : "false")}},"updateUrl":"{{UpdatePage}}"}""");
        var isShown = manager.TryShowUpdate();
        Game.App.Run(1);
        return isShown;
    }
}
