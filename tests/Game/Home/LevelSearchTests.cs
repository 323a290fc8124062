/*
 * Checks the search for levels, from the text typed on the home screen to the card or kit that a
 * hit leads to. Some tests go through the panel with clicks and keys; others call the search
 * functions directly to compare the hits and their order. The texts cover level, city and kit
 * names, the word for coin levels, and input that must find nothing.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Tests.Home;

public sealed class LevelSearchTests : HomeTest
{
    /// <summary>
    /// The mixed case shows that upper and lower case do not matter; the second row searches in
    /// another language.
    /// </summary>
    [Theory]
    [InlineData(LanguageType.English, "rAmEn")]
    [InlineData(LanguageType.ChineseSimplified, "拉面")]
    public void AHitLeadsToItsCard(LanguageType language, string query)
    {
        LanguageManager.Instance.SetLanguageType(language);

        Search(query);
        Click($"hit_{Unbuilt}/m_bg");

        Assert.Equal([GameState.MainUI], Ui.OpenStates);
        Assert.True(Game.Hand.Sight.CanTouch(Unbuilt.ToString()));
    }

    [Fact]
    public void AHitFarFromTheNextLevelIsBroughtIntoSightWhenFramesAreLong()
    {
        // A game of its own replaces the beginner's world, so that the hit lies far from the
        // player's next level.
        using var game = new TestGame(PlayerStage.Veteran);
        var hit = SearchLevelAllScript.GetLevelDataListBySearchValue("kyoto").First(hit => hit.City == City.Kyoto);

        SearchLevelNodeScript.GoTo(hit);
        // Twenty steps of 0.05 seconds give the list one second in all to reach the card, in few
        // and coarse frames.
        for (var frame = 0; frame < 20; frame++) game.App.Step(0.05f);

        Assert.True(game.Hand.Sight.CanTouch(hit.Level.ToString()));
    }

    [Fact]
    public void AHitInAKitLeadsBackToTheKitsTab()
    {
        Search("treasury");

        Click($"hit_{PuzzleName.JordanTreasury}/m_bg", "closeBtn");

        Assert.Equal([GameState.KitCategoryPanel, GameState.KitUI], Ui.OpenStates);
    }

    [Fact]
    public void ACitysNameFindsAllItsLevelsFirst()
    {
        var kyoto = Player.CityDataDic[City.Kyoto].LevelIdList;

        var hits = SearchLevelAllScript.GetLevelDataListBySearchValue("kyo");

        // Compares the order too: the city's levels must lead the hits in the order of the city's
        // own list.
        Assert.Equal(kyoto, hits.Take(kyoto.Count).Select(hit => (int)hit.Level));
        // The count over all hits shows that no level of the city turns up a second time further
        // down.
        Assert.Equal(kyoto.Count, hits.Count(hit => hit.City == City.Kyoto));
    }

    [Fact]
    public void AKitsNameFindsAllItsLevels()
    {
        var hits = SearchLevelAllScript.GetLevelDataListBySearchValue(KitLook.NameOf(Kit.SavileStreet).ToUpperInvariant());
        Assert.Equal(Player.LevelsOf(Kit.SavileStreet), hits.Select(hit => hit.Level));
    }

    [Fact]
    public void TheCoinSearchListsUnfinishedCoinAndAdLevels()
    {
        Price(Unbuilt, PlayMode.PlayMode_Ad);
        Price(PuzzleName.KyotoPagoda, PlayMode.PlayMode_Pay);
        // Windmill costs coins as well but is already finished, so it must be missing from the
        // hits.
        Price(PuzzleName.Windmill, PlayMode.PlayMode_Pay);

        // The spaces and the mixed case check that the word is recognised however it is typed.
        var levels = SearchLevelAllScript.GetUnfinishedLevelDataListInCity(SearchLevelPanel.GetSearchLevelTypeByInfo(" cOINS "))
            .ConvertAll(hit => hit.Level);

        Assert.Contains(Unbuilt, levels);
        Assert.Contains(PuzzleName.KyotoPagoda, levels);
        Assert.DoesNotContain(PuzzleName.Windmill, levels);
        Assert.DoesNotContain(PuzzleName.KyotoTeaHouse, levels);
    }

    [Fact]
    public void OddTextsFindNothingAndDoNoHarm()
    {
        Click("mainPageBtn", "m_searchBt");
        var panel = Panel<SearchLevelPanel>(GameState.SearchLevelPanel);
        // Blank text, markup with a format placeholder, symbols outside the basic character plane
        // and a very long word each go through the real input field.
        foreach (var text in new[] { "   ", "<size=900>{0}</size>", "🏯🎉", new string('x', 10_000) })
        {
            panel.Input.Text = text;
            Click("SearchBtn");

            Assert.True(panel.All.EmptyState.IsActive);
        }
    }

    [Fact]
    public void ThousandsOfHitsTakeOnlyTheRowsInSight()
    {
        // Repeating one level 9000 times makes a list far too long to build a row for each hit.
        Player.CityDataDic[City.Kyoto].LevelIdList.AddRange(Enumerable.Repeat((int)Unbuilt, 9000));
        Search("ramen");
        var list = Panel<RecyclingList>(GameState.SearchLevelPanel);

        list.ScrollTo(list.MaxOffset, 1);
        Settle(1.2f);

        // The row at index 9000 must exist after the scroll, while the content holds only 10 to 20
        // children, so rows have to be reused.
        Assert.True(list.ObjectOf(9000) != null);
        Assert.InRange(list.Content.Owner.Children.Count, 10, 20);

        // The next search begins with its first hits.
        Panel<SearchLevelPanel>(GameState.SearchLevelPanel).OnClickSearchBtHandler();
        Assert.Equal(0, list.Offset);
    }

    /// <summary>
    /// Starts from the home screen and submits with Enter, then waits so that the hits can be
    /// clicked.
    /// </summary>
    private void Search(string text)
    {
        Click("mainPageBtn", "m_searchBt");
        Game.Hand.Type(text);
        Game.Hand.Key(Key.Enter);
        Settle();
    }
}
