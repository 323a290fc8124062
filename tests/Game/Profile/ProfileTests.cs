using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Player;
using Brenvale.Game.Profile;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Profile;

public sealed class ProfileTests : IDisposable
{
    private readonly TestGame game = new(PlayerStage.Rich);

    public ProfileTests() => game.App.RunUntil(() => !UIManager.Instance.IsOpenPanel(GameState.Loading));

    private static PlayerDataManager Me => PlayerDataManager.Instance;

    private static OtherPlayerDataManager Viewed => OtherPlayerDataManager.Instance;

    public void Dispose() => game.Dispose();

    [Fact]
    public void LooksArePreviewedSavedAndKeptButLockedOnesAreNot()
    {
        OpenOwnCard();
        Click("Card/HeadBtn", "Look_Icon03");
        Assert.Equal(PlayerIcon.Icon00, Me.GetPlayerIcon());
        Click("SaveBtn", "FrameTab", "Look_IconBg01", "SaveBtn", "Look_IconBg03", "SaveBtn", "CardTab", "Look_2", "SaveBtn");

        game.Restart();
        Assert.Equal((PlayerIcon.Icon03, PlayerIconBg.IconBg01, 0), (Me.GetPlayerIcon(), Me.GetPlayerIconBg(false), Me.GetPlayerCardVal()));
        Assert.False(PlayerHeadManager.Instance.IsShowRedPoint());
    }

    [Fact]
    public void TheFirstRenameIsFreeTheSecondCostsAndARefusedOneChangesNothing()
    {
        OpenOwnCard();
        var coins = Me.GetGoods(GoodsType.Coin);
        Rename("Ada");
        Assert.Equal(("Ada", coins), (Me.GetPlayerName(), Me.GetGoods(GoodsType.Coin)));
        Rename("一二三四 五六七八九");
        Assert.Equal(("一二三四五六七八", coins - 6000), (Me.GetPlayerName(), Me.GetGoods(GoodsType.Coin)));
        Rename("<size=999>");
        Assert.Equal(("一二三四五六七八", coins - 6000), (Me.GetPlayerName(), Me.GetGoods(GoodsType.Coin)));
    }

    [Fact]
    public void TheOwnCardShowsDetailsAndHidesItselfForGood()
    {
        OpenOwnCard();
        Click("ShareToggle", "DetailsBtn", "DetailsBtn", "PersonalBtn", "CloseBtn", "HomeBtn");
        game.App.RunUntil(() => UIManager.Instance.IsOpenPanel(GameState.MyWorld));

        game.Restart();
        game.App.RunUntil(Viewed.IsUserInfoCloseShare);
    }

    [Fact]
    public void AResidentIsVisitedReportedAndLeft()
    {
        Visit("Wanjiru");
        Assert.Equal(PuzzleName.DutchCottage, SceneKind.Level);
        Assert.NotEqual("Wanjiru", Me.GetPlayerName());
        Click("ReportBtn", "YesBtnObj");
        game.App.RunUntil(() => Viewed.GetReportType() == ReportType.None);

        Click("TopInfo/BackBtn");
        game.App.RunUntil(() => UIManager.Instance.GetObjByGameState(GameState.MyWorld)?.IsActive == true);
    }

    [Fact]
    public void AClosedResidentShowsNoPages()
    {
        Visit("Tobias");
        var card = UIManager.Instance.GetObjByGameState(GameState.OtherPlayerWorldPanel)!.Get<OtherPlayerWorldPanel>()!;
        Assert.Equal((true, false), (card.ClosedCard.IsActive, card.BottomArea.Owner.IsActive));
    }

    [Theory]
    [InlineData("SmallHouse")]
    [InlineData("123")]
    [InlineData("99999999999")]
    public void DamagedValuesGiveDefaults(string value)
    {
        Viewed.Adopt(new() { userId = "777", Saved = ProfileKeys.All.ToDictionary(key => key, object? (_) => value) });
        Assert.Equal((PuzzleName.Windmill, PlayerIconBg.IconBg00), (Viewed.GetPlayerWorldPuzzleName(), Viewed.GetPlayerIconBg()));
        Assert.False(Viewed.IsVip());
    }

    [Fact]
    public void SwitchesAndLanguageAreKept()
    {
        Click("SettingBtn", "Inventory/Music", "Inventory/LevelTime", "Inventory/Language");
        game.Restart();
        var manager = GameManager.Instance!;
        Assert.Equal((false, true, false), (manager.soundManager!.soundOn, manager.soundManager.soundEffectOn, manager.levelTimeSwitch));
        Assert.Equal(LanguageType.ChineseSimplified, LanguageManager.Instance.GetCurrentLanguage());
    }

    [Fact]
    public void ACodePaysOnce()
    {
        var diamonds = Me.GetGoods(GoodsType.Diamond);
        Click("SettingBtn");
        for (var attempt = 0; attempt < 2; attempt++)
        {
            UIManager.Instance.HideUI(GameState.CommonRewardInfoPanel);
            game.Open(GameState.ExchangeCodePanel);
            Type("ExchangeCodeInput", "BRENVALE");
            Click("YesBtn");
            Assert.Equal(diamonds + 20, Me.GetGoods(GoodsType.Diamond));
        }
    }

    [Fact]
    public void APostponedUpdateIsNotedForToday()
    {
        game.Open(GameState.UpdateVersionDlg);
        Click("NoBtn");
        var stamp = game.App.Get<Settings>().GetText("CurrentTodayFirstLoginTime");
        Assert.Equal(0, U2TimeUtils.IsToday(long.Parse(stamp, CultureInfo.InvariantCulture)));
    }

    [Fact]
    public void FeedbackClosesWhenTheServerHasIt()
    {
        game.Open(GameState.CommentFeedbackPanel);
        Type("CommentField", "More windmills");
        Type("connectField", "ada");
        Click("commentBtn");
        game.App.RunUntil(() => !UIManager.Instance.IsOpenPanel(GameState.CommentFeedbackPanel));
    }

    private void OpenOwnCard()
    {
        game.Hand.Click("PlayerAccountItem");
        WaitForCard();
    }

    private void Visit(string name)
    {
        // The residents follow the only player, in the order of the server's rules.
        string[] first = ["Marguerite", "Tobias", "Wanjiru"];
        Viewed.SetReportType(ReportType.ArenaRank);
        Viewed.ShowOtherPlayerInfo($"{Array.IndexOf(first, name) + 2}");
        WaitForCard();
        Assert.Equal(name, Viewed.GetPlayerName());
    }

    private void WaitForCard()
    {
        game.App.RunUntil(() => UIManager.Instance.IsOpenPanel(GameState.OtherPlayerWorldPanel));
        game.App.Run(1);
    }

    private void Rename(string name)
    {
        Click("RenameBtn");
        UIManager.Instance.GetObjByGameState(GameState.ChangeNameDialog)!.Get<ChangeNameDialog>()!.ChangeNameInput.Text = "";
        Type("ChangeNameInput", name);
        Click("YesBtn");
    }

    private void Type(string field, string text)
    {
        Click(field);
        foreach (var letter in text) game.Hand.Type($"{letter}");
    }

    private void Click(params string[] names)
    {
        foreach (var name in names)
        {
            game.Hand.Click(name);
            game.App.RunUntilIdle();
            game.App.Run(0.6f);
        }
    }
}
