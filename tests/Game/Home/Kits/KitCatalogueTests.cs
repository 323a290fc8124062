/*
 * Walks through the kit catalogue as a player does: from the tab to a list, a kit's page and back,
 * through search and recent kits, and through buying on a kit's box. Most steps are taps by path,
 * while Finish, Own and SetUnlockState put the player into the needed state beforehand. Panels and
 * cards are then read to compare counts, sprites and open screens. The test of KitListRows needs
 * no screen and works on rows made from hand-written theme data.
 */
using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Tests.Home;

public sealed class KitCatalogueTests : KitTest
{
    [Fact]
    public void TheWayFromTheTabToAKitLeadsBackStepByStep()
    {
        Click("KitBtn", "World_Interest", "kitPanel(Clone)/item_WindmillVillage/box");
        Assert.Equal(Kit.WindmillVillage, Detail.Kit);

        // Each press of the back key undoes one step: first from the kit's page to its list, then
        // from the list to the tab.
        Game.Hand.Key(Key.Back);
        Settle();
        Assert.StartsWith("Around the World  (0/", Panel<KitPanel>(GameState.KitUI).KitTitleText.Text);
        Game.Hand.Key(Key.Back);
        Settle();
        Assert.Equal(GameState.KitCategoryPanel, Ui.GetCurrentState());
        Click("MyWorldBtn");
        Assert.False(Ui.IsOpenPanel(GameState.KitCategoryPanel));
    }

    [Fact]
    public void ARecommendedKitLeadsBackToTheTabWhoseBoxShowsWhatWasBuilt()
    {
        Click("KitBtn");
        // The card is kept and read again at the end, so the same box must refresh its count when
        // the kit's page closes.
        var card = Panel<KitCategoryPanel>(GameState.KitCategoryPanel).RecommendKitObj.GetBelow<KitItem>()!;
        Game.Hand.Click(card.Box.Owner);
        Settle();
        Finish(Player.LevelsOf(card.Kit).First());

        Click("closeBtn");

        Assert.Equal(GameState.KitCategoryPanel, Ui.GetCurrentState());
        Assert.StartsWith("1/", card.PercentText.Text);
    }

    [Fact]
    public void TheListOfKitsMovesToALevelThatWasFound()
    {
        var single = Player.ThemeDataDic.Values.Last(theme => theme.ThemeType == ThemeType.Level);
        // The ids of a theme are joined by underscores. Taking the last one of the last theme
        // picks a level far down, which the list has to scroll to.
        var level = (PuzzleName)int.Parse(single.IdArray.Split('_')[^1], CultureInfo.InvariantCulture);
        OpenList((KitClassification)Player.GetSingleLevelClassification(level));
        Panel<KitPanel>(GameState.KitUI).GoToLevel(level);
        Settle();
        Assert.True(Sees($"{level}"));
    }

    /// <summary>A kit may lead back to the tab while another player's world hides it.</summary>
    [Fact]
    public void ABoxFollowsItsKitWhileTheTabIsHidden()
    {
        Click("KitBtn");
        var tab = Panel<KitCategoryPanel>(GameState.KitCategoryPanel);
        var card = tab.RecommendKitObj.GetBelow<KitItem>()!;
        // The box is inactive from here on and must still take the new count when the tab is told
        // that the kit has closed.
        tab.Owner.SetActive(false);
        Finish(Player.LevelsOf(card.Kit).First());

        tab.CloseFromKitUi();

        Assert.StartsWith("1/", card.PercentText.Text);
    }

    [Fact]
    public void TheSmallCardIsInColourWithoutTheWholeModelAndOpensItsKit()
    {
        // LevelsOf leaves out the whole model unless it is asked for. The small card is in colour
        // at this point, while the large one in the list still shows "Showa_gray".
        Finish(Player.LevelsOf(Kit.Showa));
        var template = Resources.Load<SceneObject>("prefab/UI/Kit/KitCategory/KitRecommendItem")!;
        var card = template.Copy(Ui.UiCanvasList[(int)UIGroup.SECOND].Owner).Get<KitRecommendItem>()!;

        card.InitKitRecommendInfo(Kit.Showa);
        Click(card.Name);

        Assert.Equal(("Showa", Kit.Showa), (card.KitRecommendBg.Sprite!.Name, Detail.Kit));
    }

    [Fact]
    public void AKitCountsAsFinishedOnlyWithItsWholeModel()
    {
        Finish(Player.LevelsOf(Kit.Showa));
        OpenListAtShowa();
        var card = Seen<KitItem>("item_Showa");
        // Showa has eight levels and its whole model, which makes nine. With the eight built, the
        // box reads "8/9" and stays grey.
        Assert.Equal(("8/9", "Showa_gray"), (card.PercentText.Text, card.Titleimg.Sprite!.Name));

        Finish(PuzzleName.Showa);
        // The list is opened again and the card looked up anew, so the check does not rest on the
        // card read before.
        OpenListAtShowa();
        card = Seen<KitItem>("item_Showa");
        Assert.Equal((false, "Showa"), (card.FinishPercent.ActiveSelf, card.Titleimg.Sprite!.Name));
        Click("BackGuideObj");
        Assert.Contains(": 1/", Panel<KitCategoryPanel>(GameState.KitCategoryPanel).CollectText.Text);
    }

    [Fact]
    public void ABoxSellsItsLockedLevelsOnceAndOnlyForEnoughCoins()
    {
        Finish(SweetShop);
        // SweetShop is finished and Unbuilt is left out as well, so the box may charge only for
        // the remaining levels.
        var price = Player.LevelsOf(Kit.Showa).Except([Unbuilt, SweetShop]).Sum(level => Player.GetPayNum(level));
        Own(GoodsType.Coin, price - 1);
        OpenListAtShowa();
        Click("buyBtn");
        Assert.Contains("coins", DialogText);
        Ui.HideUI(GameState.CommonDialog);

        // Twice the price would pay for two purchases. The second tap on the same button must
        // therefore change nothing, which leaves exactly one price over.
        Own(GoodsType.Coin, 2 * price);
        Click("buyBtn");
        var yes = Seen<Button>("YesBtnObj");
        yes.Click();
        yes.Click();
        Settle();

        Assert.Equal((price, true, false), (Player.GetGoods(GoodsType.Coin), Player.IsAllLevelUnlockedInKit(Kit.Showa), Sees("buyBtn")));
    }

    [Fact]
    public void OnlyCoinKitsAreSoldOnTheirBoxAndHiddenKitsAreNotListed()
    {
        // The entry is replaced by a copy that is not unlocked, which has to keep Jordan out of
        // the list.
        Player.KitDataDic[Kit.Jordan] = Player.KitDataDic[Kit.Jordan] with { IsUnlocked = false };

        OpenList(KitClassification.World_Interest);

        Assert.Equal((true, false, false), (Sees("item_WindmillVillage/box"), Sees("item_Jordan/box"), Sees("buyBtn")));
    }

    [Fact]
    public void SingleLevelsStandTwoToAShelfBehindTheKits()
    {
        var rows = new KitListRows(
        [
            new ThemeData { ThemeType = ThemeType.Kit, IdArray = "1" },
            new ThemeData { ThemeType = ThemeType.Kit, IdArray = "1" },
            new ThemeData { ThemeType = ThemeType.Kit, IdArray = "none" },
            new ThemeData { ThemeType = ThemeType.Level, IdArray = "10_x_847_4_10_14" },
        ]);

        // The three kit entries give only row 0, as the second "1" is a repeat and "none" is no
        // id. Six level entries would fill rows 1 to 3 if all counted, but 14 is expected in row
        // 2, so unusable or repeated ones take no place. A level that is not listed gives -1.
        int[] found = [rows.IndexOf(Kit.Showa), rows.IndexOf(TramStop), rows.IndexOf((PuzzleName)14), rows.IndexOf(PuzzleName.Tamberlo)];
        Assert.Equal([0, 1, 2, -1], found);
    }

    [Fact]
    public void AListEndsWithToolsInSight()
    {
        OpenList(KitClassification.Distance_Time);
        var panel = Panel<KitPanel>(GameState.KitUI);
        panel.ScrollHorizontal.Offset = panel.ScrollHorizontal.MaxOffset;
        Settle();

        var tools = Assert.Single(panel.Owner.GetAllBelow<Image>(), image => image.Sprite?.Name == "toolbox");
        // Having the picture in the list is not enough: its lower corner must lie inside the
        // viewport at the very end of the scroll.
        Assert.True(panel.ScrollHorizontal.Viewport.ScreenArea.Contains(tools.Rect!.ScreenArea.Min));
    }

    [Theory]
    [InlineData(LanguageType.English, "sHOWA")]
    [InlineData(LanguageType.ChineseSimplified, "昭和")]
    public void AKitIsFoundByNameAndAgainAmongTheRecentOnes(LanguageType language, string query)
    {
        // The language is set before the tab opens, so that the panels are built with its names.
        // The English query also shows that case does not matter.
        LanguageManager.Instance.SetLanguageType(language);
        Click("KitBtn", "PlayButton");
        Assert.True(Panel<RecentPlayPanel>(GameState.RecentPlayPanel).Scroll.EmptyState.ActiveSelf);
        Click("CloseBtn");

        Search(query);
        Click("hit_Showa/m_bg");
        Assert.Equal((Kit.Showa, false), (Detail.Kit, Ui.IsOpenPanel(GameState.SearchKitPanel)));
        Player.SetUnlockState(SweetShop, true);

        Click("closeBtn", "BackGuideObj", "PlayButton", "hit_Showa/m_bg");
        Assert.Equal((Kit.Showa, false), (Detail.Kit, Ui.IsOpenPanel(GameState.RecentPlayPanel)));
    }

    [Theory]
    [InlineData("m_GoldKitBtn", Kit.Showa, Kit.WindmillVillage)]
    [InlineData("m_DiamondKitBtn", Kit.WindmillVillage, Kit.Showa)]
    [InlineData("m_UnlockNotFinishBtn", Kit.Showa, Kit.Jordan)]
    public void AQuickSearchListsItsKits(string button, Kit listed, Kit other)
    {
        // This unlocks the level without finishing it, whereas Finish would set both states. The
        // third row needs Showa to have such a level.
        Player.SetUnlockState(SweetShop, true);

        Click("KitBtn", "SearchBtn", button);

        Assert.Equal((true, false), (Sees($"hit_{listed}/m_bg"), Sees($"hit_{other}/m_bg")));
    }

    /// <summary>
    /// The first text matches its label despite spaces and case. The second holds markup, an emoji
    /// and a format placeholder, any of which could upset a text field, and the third is blank;
    /// both must end in the empty state.
    /// </summary>
    [Theory]
    [InlineData("  fOR diamonds ", true)]
    [InlineData("<b>😀{0}", false)]
    [InlineData("   ", false)]
    public void ATypedLabelRunsItsQuickSearchAndOtherTextIsHarmless(string text, bool findsKits)
    {
        Click("KitBtn");

        Search(text);

        Assert.Equal(findsKits, Sees("hit_WindmillVillage/m_bg"));
        Assert.Equal(!findsKits, Panel<SearchKitPanel>(GameState.SearchKitPanel).Scroll.EmptyState.ActiveSelf);
    }

    /// <summary>
    /// Needs the tab to be open, since the first tap is on its search button. The second tap puts
    /// the focus into the field before anything is typed.
    /// </summary>
    private void Search(string text)
    {
        Click("SearchBtn", "Input");
        Game.Hand.Type(text);
        Click("Input/SearchBtn");
    }
}
