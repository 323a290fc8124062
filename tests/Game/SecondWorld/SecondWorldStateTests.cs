/*
 * Checks rules and panels of the second world on a bare panel stage, without playing a level. The
 * base class prepares the player tables and the world; a test then changes the managers' data
 * directly, as if the server had sent it, and asks a panel or rule for its answer. Because that
 * data is shared through singletons, it has to be changed before the panel or rule reads it.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.SecondWorld;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.SecondWorld;

/// <summary>Cities and pages of the second world, by what the server has told.</summary>
public sealed class SecondWorldStateTests : SecondWorldTest
{
    /// <param name="mode">How the model is sold.</param>
    /// <param name="badge">The sign that is lit on its island.</param>
    [Theory]
    [InlineData(PlayMode.PlayMode_Ad, "video")]
    [InlineData(PlayMode.PlayMode_Pay, "coins")]
    [InlineData(PlayMode.PlayMode_Diamond, "diamonds")]
    public void ALastIslandStandsAloneWithItsPrice(PlayMode mode, string badge)
    {
        // The with expression yields a changed copy, so it must be stored back under the same key
        // before the row looks the level up.
        var levels = PlayerDataManager.Instance.LevelDataDic;
        levels[FirstLevel] = levels[FirstLevel] with { PlayMode = mode };
        var row = Resources.Load<SceneObject>("prefab/UI/SecondWorld/Main/SecondWorldLevelItemProxy")!.Copy()
            .Get<SecondWorldLevelItemProxy>()!;
        // Only the first of the row's levels is given, which is why the second island must stay
        // hidden.
        row.SetItemData(new() { LevelId1 = (int)FirstLevel });
        var island = row.FirstIsland;
        var signs = new[] { (island.AdImageObj, "video"), (island.CoinImgObj, "coins"), (island.DiamondInfoObj, "diamonds") };
        // Compares the whole list of lit signs, so a missing sign fails as well as a second one
        // beside the right one.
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
        // The expected sector is the tier limited to 1 to 3, minus one: 0 is raised to 1 and gives
        // sector 0, 2 gives 1, and 9 is lowered to 3 and gives 2.
        var slot = Stage.Open<SecondWorldTurnTablePanel>(GameState.SecondWorldTurnTablePanel).Slots[0];
        slot.Show(new() { turntableType = tier, boxItemList = [new() { itemId = (int)GoodsType.Coin, itemNum = 5 }] });
        Assert.Equal(slot.TierSectors[sector], slot.Sector.Sprite);
    }

    [Fact]
    public void ALevelBeginsWithoutAGreetingWhenItsPictureIsMissing()
    {
        var hasBegun = false;
        // The wait is the check: the callback has to come even though this character has no
        // picture to show, otherwise the level would never begin.
        new SceneObject("Greeting").Add<CharacterGreeting>().Play(new(new() { Id = (int)CharacterEnum.GRID }), () => hasBegun = true);
        Stage.App.RunUntil(() => hasBegun);
    }

    [Fact]
    public void TheRulesCloseOnlyAfterTheLastPage()
    {
        var rules = Stage.Open<SecondWorldTutorialPanel>(GameState.SecondWorldTutorialPanel);
        Stage.App.Run(0.5f);
        Stage.Hand.Key(Key.Back);
        Stage.App.Run(0.5f);
        Assert.True(Stage.Panels.IsOpenPanel(GameState.SecondWorldTutorialPanel));
        // Pages count from 0, so the last one is PageCount - 1. The same key that was ignored on
        // the first page must close the panel here.
        rules.Pages.PageTo(SecondWorldTutorialPanel.PageCount - 1);
        Stage.App.Run(0.5f);
        Stage.Hand.Key(Key.Back);
        Stage.App.Run(0.5f);
        Assert.False(Stage.Panels.IsOpenPanel(GameState.SecondWorldTutorialPanel));
    }

    [Fact]
    public void PagesStayOpenWhileAGuideExplainsThem()
    {
        var (panels, lili) = (Stage.Panels, (int)CharacterEnum.LILI);
        var cities = Open<SecondWorldPanel>(GameState.SecondWorldPanel, new CityPanelInfo());
        var gifts = Open<CityGiftPanel>(GameState.CityGiftPanel, World.FirstCityId);
        var choice = Open<CharacterChoicePanel>(GameState.CharacterChoicePanel, new CharacterChoice(FirstLevel));
        var result = Open<SecondWorldResultPanel>(GameState.SecondWorldResultPanel, null);
        var gallery = Open<CharactorsPanel>(GameState.CharactorsPanel, null);
        var card = Open<AchievementCharactorPopPanel>(GameState.AchievementCharactorPopPanel, new AchievementCharacterData(lili, false));
        // Copied with ToList, so that later changes to the open panels cannot alter what is
        // compared.
        var before = panels.OpenStates.ToList();
        panels.ShowUI(GameState.GuideForcePanel, UIGroup.SECOND);
        // The handlers are called directly, so each panel's own check for the guide is tested,
        // whether or not a click could reach its button. The final list must hold the same panels
        // in the same order, with the guide last.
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
        // Kind asks anew at each call, so the two results differ only by the flag set between
        // them. Skipping turns both answers round.
        Assert.Equal((false, true), Kind());
        World.IsAutoOperate = true;
        Assert.Equal((true, false), Kind());

        static (bool OpensFinished, bool Counts) Kind() => (
            SecondWorldPlay.Instance.OpensFinished(FirstLevel),
            SecondWorldPlay.Instance.CountsForTasks(PuzzleName.Windmill));
    }

    [Theory]
    [InlineData(3, true)]
    [InlineData(4, false)]
    public void ExactlyTheStarsThatACityAsksForAreEnough(int asked, bool isMet)
    {
        // One level with 3 stars meets a demand for 3 but not for 4, so the comparison must
        // include equality and count nothing extra.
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
        // Finishes a single level of the kit, again by storing a changed copy. A demand for 1 is
        // then met and one for 2 is not.
        player.LevelDataDic[level] = player.LevelDataDic[level] with { IsFinish = true };
        Assert.Equal(isMet, World.IsMet(new(CityConditionKind.Kit, (int)Kit.Showa, asked)));
    }

    /// <param name="goods">What a city's gift holds.</param>
    /// <param name="title">What is said above it; nothing for goods that need no words.</param>
    [Theory]
    [InlineData(GoodsType.Coin, TextId.SaveCoins)]
    [InlineData(GoodsType.BEERGRIL_First_Piece, TextId.CharacterPiece)]
    [InlineData(GoodsType.Tip, 0)]
    public void AGiftExplainsWhatItsGoodsAreFor(GoodsType goods, int title)
    {
        var tip = Stage.Open<CityGiftPanel>(GameState.CityGiftPanel, World.FirstCityId).TipDialog;
        var (name, text) = CityGiftWords.Of(goods);
        tip.Explain(Stage.Panels.GetObjByGameState(GameState.CityGiftPanel)!, name, text);
        // A title of 0 stands for goods without words: the tip must stay hidden and the name be
        // empty. For the others the tip shows and the name is the text with that id.
        Assert.Equal((title > 0, title > 0 ? Texts.Get(title) : ""), (tip.Owner.ActiveSelf, name));
        Assert.Equal(title > 0, text.Length > 0);
    }
}
