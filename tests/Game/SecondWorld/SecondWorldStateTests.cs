using Brenvale.Engine;
using Brenvale.Game.Ads;
using Brenvale.Game.Characters;
using Brenvale.Game.Puzzle;
using Brenvale.Game.SecondWorld;
using Brenvale.Game.Tests.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.SecondWorld;

/// <summary>Cities, levels and characters of the second world, by what the server has told.</summary>
public sealed class SecondWorldStateTests : IDisposable
{
    private readonly PanelStage stage = new();

    public SecondWorldStateTests()
    {
        PlayerDataManager.Instance.InitOrder();
        PlayerDataManager.Instance.BuildTables();
        World.Init();
    }

    private static SecondWorldManager World => SecondWorldManager.Instance;

    private static PuzzleName FirstLevel => (PuzzleName)World.FirstLevelIdOfFirstCity;

    public void Dispose() => stage.Dispose();

    /// <param name="named">The characters that a level with three places names, with their properties.</param>
    /// <param name="owned">The player's characters, the best one first.</param>
    /// <param name="recommended">Those that the guide lists; "-" marks one that the player lacks.</param>
    [Theory]
    [InlineData("5,2|5,6|3,1", "YUKATE COWBOY PNC ALICE", "ALICE PNC -CANDY")]
    [InlineData("5,2|3,1|6,4", "YUKATE COWBOY PNC ALICE", "YUKATE COWBOY PNC")]
    [InlineData("5,2|5,6|3,1", "YUKATE COWBOY", "YUKATE COWBOY -ALICE")]
    public void ALevelRecommendsWhomItNamesOrElseTheBest(string named, string owned, string recommended)
    {
        var level = Configure(new() { recomRole = named });
        Own(owned.Split(' '));
        Assert.Equal(recommended, string.Join(' ', new CharacterRecommendation(level).List()
            .Select(role => $"{(role.IsOwned ? "" : "-")}{(CharacterEnum)role.Character}")));
    }

    [Fact]
    public void ACharacterOfAnotherPropertyShouldReachWhatCountsAsMuch()
    {
        var level = Configure(new() { recomRower = "6,900|1,500" });
        Own(["PNC", "COWBOY", "ALICE"]);
        Assert.Equal([250, 900, 0], new CharacterRecommendation(level).List().Select(role => role.Recommended));
    }

    /// <param name="stars">What the interrupted result has won.</param>
    /// <param name="isTaken">Whether its coins were taken on another device since.</param>
    /// <param name="isOffered">Whether the coins are offered again.</param>
    [Theory]
    [InlineData(1, false, true)]
    [InlineData(0, false, false)]
    [InlineData(1, true, false)]
    public void AnInterruptedResultIsOfferedUntilItsCoinsAreTaken(int stars, bool isTaken, bool isOffered)
    {
        var (level, city) = (FirstLevel, World.Cities[0]);
        new StoredInt(VideoRelief.CoinWorld2PuzzleKey, KeyStore.Account).Value = (int)level;
        new StoredText(SecondWorldManager.InterruptedResultKey, KeyStore.Account).Value =
            Json.Write(new ChallengeLevelData { levelId = (int)level, cityId = city.LevelCityId, getCoin = true, newStar = stars });
        city.CityLevels.Find(known => known.levelId == (int)level)!.getCoin = isTaken ? 1 : 0;
        World.GetLevel(level)!.StarNum = stars;
        Assert.Equal((isOffered, isOffered), (World.IsHaveAdExceptionData(level), SecondWorldPlay.Instance.OpensFinished(level)));
        new StoredInt(VideoRelief.CoinWorld2PuzzleKey, KeyStore.Account).Value = (int)level + 1;
        Assert.False(World.IsHaveAdExceptionData(level + 1)); // The result is that of another level.
    }

    /// <param name="mode">How the model is sold.</param>
    /// <param name="badge">The sign that is lit on its island.</param>
    [Theory]
    [InlineData(PlayMode.PlayMode_Ad, "video")]
    [InlineData(PlayMode.PlayMode_Pay, "coins")]
    [InlineData(PlayMode.PlayMode_Diamond, "diamonds")]
    public void ALastIslandStandsAloneWithItsPrice(PlayMode mode, string badge)
    {
        var levels = PlayerDataManager.Instance.LevelDataDic;
        levels[FirstLevel] = levels[FirstLevel] with { PlayMode = mode };
        var row = Resources.Load<SceneObject>("prefab/UI/SecondWorld/Main/SecondWorldLevelItemProxy")!.Copy()
            .Get<SecondWorldLevelItemProxy>()!;
        row.SetItemData(new() { LevelId1 = (int)FirstLevel });
        var island = row.FirstIsland;
        var signs = new[] { (island.AdImageObj, "video"), (island.CoinImgObj, "coins"), (island.DiamondInfoObj, "diamonds") };
        Assert.Equal([badge], signs.Where(sign => sign.Item1.ActiveSelf).Select(sign => sign.Item2));
        Assert.False(row.SecondIsland.Owner.ActiveSelf);
    }

    /// <param name="tier">What the server calls the tier of a prize; the game knows 1 to 3.</param>
    /// <param name="sector">Whose colour it gets, from 0.</param>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(2, 1)]
    [InlineData(9, 2)]
    public void APrizeOfAnUnknownTierLooksLikeTheNearest(int tier, int sector)
    {
        stage.Panels.ShowUIWithInputData(GameState.SecondWorldTurnTablePanel, UIGroup.SECOND);
        var slot = stage.Panels.GetObjByGameState(GameState.SecondWorldTurnTablePanel)!.Get<SecondWorldTurnTablePanel>()!.Slots[0];
        slot.Show(new() { turntableType = tier, boxItemList = [new() { itemId = (int)GoodsType.Coin, itemNum = 5 }] });
        Assert.Equal(slot.TierSectors[sector], slot.Sector.Sprite);
    }

    [Fact]
    public void ALevelBeginsWithoutAGreetingWhenItsPictureIsMissing()
    {
        var hasBegun = false;
        new SceneObject("Greeting").Add<CharacterGreeting>().Play(new(new() { Id = (int)CharacterEnum.GRID }), () => hasBegun = true);
        stage.App.RunUntil(() => hasBegun);
    }

    [Fact]
    public void TheRulesCloseOnlyAfterTheLastPage()
    {
        stage.Panels.ShowUI(GameState.SecondWorldTutorialPanel);
        stage.App.Run(0.5f);
        stage.Hand.Key(Key.Back);
        stage.App.Run(0.5f);
        Assert.True(stage.Panels.IsOpenPanel(GameState.SecondWorldTutorialPanel));
        var rules = stage.Panels.GetObjByGameState(GameState.SecondWorldTutorialPanel)!.Get<SecondWorldTutorialPanel>()!;
        rules.Pages.PageTo(SecondWorldTutorialPanel.PageCount - 1);
        stage.App.Run(0.5f);
        stage.Hand.Key(Key.Back);
        stage.App.Run(0.5f);
        Assert.False(stage.Panels.IsOpenPanel(GameState.SecondWorldTutorialPanel));
    }

    [Fact]
    public void PagesStayOpenWhileAGuideExplainsThem()
    {
        var (panels, lili) = (stage.Panels, (int)CharacterEnum.LILI);
        var cities = Open<SecondWorldPanel>(GameState.SecondWorldPanel, new CityPanelInfo());
        var gifts = Open<CityGiftPanel>(GameState.CityGiftPanel, World.FirstCityId);
        var choice = Open<CharacterChoicePanel>(GameState.CharacterChoicePanel, new CharacterChoice(FirstLevel));
        var result = Open<SecondWorldResultPanel>(GameState.SecondWorldResultPanel, null);
        var gallery = Open<CharactorsPanel>(GameState.CharactorsPanel, null);
        var card = Open<AchievementCharactorPopPanel>(GameState.AchievementCharactorPopPanel, new AchievementCharacterData(lili, false));
        var before = panels.OpenStates.ToList();
        panels.ShowUI(GameState.GuideForcePanel, UIGroup.SECOND);
        cities.OnBackBtnCallBack();
        gifts.OnCloseBtnCallBack();
        choice.OnCloseBtnCallBack();
        result.ShowEnd.OnCloseBtnCallBack();
        gallery.OnClickClose();
        card.OnCloseBtnHandler();
        Assert.Equal([.. before, GameState.GuideForcePanel], panels.OpenStates);

        T Open<T>(GameState state, object? data)
            where T : Component => panels.ShowUIWithInputData(state, UIGroup.FIRST, data)!.Get<T>()!;
    }

    [Fact]
    public void ASkippedLevelOpensFinishedAndCountsForNoTask()
    {
        Assert.Equal((false, true), Kind());
        World.IsAutoOperate = true;
        Assert.Equal((true, false), Kind());

        static (bool, bool) Kind() => (
            SecondWorldPlay.Instance.OpensFinished(FirstLevel),
            SecondWorldPlay.Instance.CountsForTasks(PuzzleName.Windmill));
    }

    [Theory]
    [InlineData(3, true)]
    [InlineData(4, false)]
    public void ExactlyTheStarsThatACityAsksForAreEnough(int asked, bool isMet)
    {
        World.Cities[0].CityLevels[0].star = 3;
        Assert.Equal(isMet, World.IsMet(new(CityConditionKind.Stars, World.FirstCityId, asked)));
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void ExactlyTheModelsThatACityAsksForAreEnough(int asked, bool isMet)
    {
        var player = PlayerDataManager.Instance;
        var level = (PuzzleName)player.GetKitLevelList(Kit.Showa)[0];
        player.LevelDataDic[level] = player.LevelDataDic[level] with { IsFinish = true };
        Assert.Equal(isMet, World.IsMet(new(CityConditionKind.Kit, (int)Kit.Showa, asked)));
    }

    /// <param name="isInterrupted">Whether the result is shown again after a restart, when its stars are the old ones.</param>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AnInterruptedVictoryIsStillOne(bool isInterrupted)
    {
        stage.Panels.ShowUI(GameState.SecondWorldResultPanel);
        var page = stage.Panels.GetObjByGameState(GameState.SecondWorldResultPanel)!.Get<SecondWorldResultPanel>()!.ShowEnd;
        page.Show(new() { levelId = (int)FirstLevel, oldStar = 2 }, isInterrupted);
        Assert.Equal((isInterrupted, !isInterrupted), (page.WinObj.ActiveSelf, page.FailObj.ActiveSelf));
    }

    /// <param name="isRecord">Whether the model was built faster than ever before.</param>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AFasterBuildingIsCelebrated(bool isRecord)
    {
        var play = PuzzleManager.Instance;
        UserDataManager.Instance.SetFloat($"{play.CurrentLevel}{ProfileKeys.Seconds}", 75);
        play.SetNewRecord(isRecord, isRecord);
        stage.Panels.ShowUI(GameState.SecondWorldResultPanel);
        stage.App.Frames(2);
        var page = stage.Panels.GetObjByGameState(GameState.SecondWorldResultPanel)!.Get<SecondWorldResultPanel>()!.ShowMode;
        Assert.Equal(DescriptionPage.FormatTime(75, isRecord), page.TotalTime.Text);
    }

    /// <param name="isBreaking">1 when the score by hand is the best so far.</param>
    /// <param name="oldStar">The stars before, or less than none at the first time.</param>
    /// <param name="isRecord">Whether a record is celebrated.</param>
    [Theory]
    [InlineData(1, 0, true)]
    [InlineData(1, -1, false)]
    [InlineData(0, 3, false)]
    public void OnlyAReturnCanBreakARecord(int isBreaking, int oldStar, bool isRecord)
    {
        var result = new ChallengeLevelData { levelId = (int)FirstLevel, isBreaking = isBreaking, oldStar = oldStar };
        stage.Panels.ShowUIWithInputData(GameState.SecondWorldResultDetailPanel, UIGroup.SECOND, result);
        var panel = stage.Panels.GetObjByGameState(GameState.SecondWorldResultDetailPanel)!.Get<SecondWorldResultDetailPanel>()!;
        Assert.Equal(isRecord, panel.OperateNewRecord.ActiveSelf);
    }

    /// <param name="goods">What a city's gift holds.</param>
    /// <param name="title">What is said above it; nothing for goods that need no words.</param>
    [Theory]
    [InlineData(GoodsType.Coin, TextId.SaveCoins)]
    [InlineData(GoodsType.BEERGRIL_First_Piece, TextId.CharacterPiece)]
    [InlineData(GoodsType.Tip, 0)]
    public void AGiftExplainsWhatItsGoodsAreFor(GoodsType goods, int title)
    {
        stage.Panels.ShowUIWithInputData(GameState.CityGiftPanel, UIGroup.SECOND, World.FirstCityId);
        var tip = stage.Panels.GetObjByGameState(GameState.CityGiftPanel)!.Get<CityGiftPanel>()!.TipDialog;
        var (name, text) = CityGiftWords.Of(goods);
        tip.Explain(stage.Panels.GetObjByGameState(GameState.CityGiftPanel)!, name, text);
        Assert.Equal((title > 0, title > 0 ? Texts.Get(title) : ""), (tip.Owner.ActiveSelf, name));
        Assert.Equal(title > 0, text.Length > 0);
    }

    /// <summary>Gives a level with three places the same share of each property but the third, which counts twice.</summary>
    private static PuzzleName Configure(LevelCfgData config)
    {
        var level = FirstLevel + 2;
        config.roleAddition = "1,100|3,200|5,100|6,100";
        World.GetLevel(level)!.Adopt(config);
        return level;
    }

    private static void Own(string[] characters)
    {
        foreach (var (index, name) in characters.Index())
        {
            var character = CharacterDataManager.Instance.GetCharacterDataById(Enum.Parse<CharacterEnum>(name))!;
            var score = (index == 0 ? 4000 : 3000 - 500 * index) / (character.SpecialId == 3 ? 2 : 1);
            character.UpdateInfo(new() { id = character.Id, avatarUnLockList = [0], baseAttribList = [.. Enumerable.Repeat(score, 6)] });
        }
    }
}
