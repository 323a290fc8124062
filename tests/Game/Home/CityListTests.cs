/*
 * Plays through the city list: its scroll position, folding, card pictures and layout, and the
 * order of the levels that come next. The tests open the list with the helpers of HomeTest, move
 * it through ScrollHorizontal and let it settle before they read an offset or look for a card.
 * Offsets that must be restored are compared within 1, since scrolling works with fractions.
 */
using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Home;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Tests.Home;

/// <summary>
/// Each test has its own player, for whom the first open level is Unbuilt in Kyoto.
/// </summary>
public sealed class CityListTests : HomeTest
{
    [Fact]
    public void ALevelBuiltFromItsCardIsInColourAtTheSamePlaceAfterwards()
    {
        ShowCard(Unbuilt);
        // Moves the list off the place that ShowCard chose, so a list that merely centred the card
        // again would not match.
        Game.Hand.Wheel(Unbuilt.ToString(), -1);
        Settle();
        var offset = CityList.ScrollHorizontal.Offset;

        Game.Hand.Click(Unbuilt.ToString());
        var level = new LevelHand(Game.App);
        level.WaitForScreen();
        level.FinishLevel();
        Settle(2);
        PuzzleManager.Instance.ExitBattle();
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.MainUI));
        Settle();

        // Without a real distance from the top, a list that had been reset to 0 could pass the
        // next check.
        Assert.True(offset > 100);
        Assert.Equal(offset, CityList.ScrollHorizontal.Offset, 1f);
        Assert.Equal("ramenshop", Game.Hand.Sight.Find(Unbuilt.ToString()).Get<LevelCardView>()!.Titleimg.Sprite!.Name, ignoreCase: true);
    }

    [Fact]
    public void TheNextModelsAreThoseAfterTheLastOneAndThenWhatWasLeftOut()
    {
        var open = Player.CityDataDic[City.Kyoto].LevelIdList.Select(id => (PuzzleName)id)
            .Where(level => !Player.GetFinishStatus(level) && Player.GetIsUnlocked(level)).ToList();
        // The order wraps round and leaves out the level itself: with five open levels a to e and
        // c as the last one, it is d, e, a, b.
        Assert.Equal([.. open.Skip(3), .. open.Take(2)], NextLevels.After(open[2]).Take(open.Count - 1));
    }

    [Fact]
    public void TheNextUnfinishedCardIsInSightAfterAFinish()
    {
        var levels = Player.CityDataDic[City.Kyoto].LevelIdList.ConvertAll(id => (PuzzleName)id);
        Game.Hand.Click(ShowCard(Unbuilt).Owner);
        new LevelHand(Game.App).WaitForScreen();

        // The levels are marked as finished while the list is out of sight, so the one at index 7
        // is the first unfinished one when it is shown again.
        foreach (var level in levels.Take(7)) Player.SetFinishStatus(level, true);
        PuzzleManager.Instance.ExitBattle();
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.MainUI));
        Settle();

        Assert.True(Game.Hand.Sight.CanTouch(levels[7].ToString()));
    }

    [Fact]
    public void PicturesAreReleasedWithTheirCards()
    {
        // Counts the levels whose grey picture bundle is open at this moment.
        int OpenPictures() => Player.LevelDataDic.Keys.Count(level => AssetBundleManager.Instance.IsOpen(BundleNames.Gray(level)));
        OpenCityList();
        CityList.ShowCity(City.Jeju);
        Settle();
        var list = CityList.ScrollHorizontal;

        // Goes to the end, to the top and back, so cards leave the view and return; pictures that
        // were kept would push the count over 14.
        foreach (var end in new[] { list.MaxOffset, 0, list.MaxOffset })
        {
            list.ScrollTo(end, 1.5f);
            Settle(2);
            Assert.InRange(OpenPictures(), 0, 14);
        }

        // Shows that pictures were open at all, without which the count of 0 after leaving would
        // prove nothing.
        Assert.NotEqual(0, OpenPictures());
        Click("backToWorldChoseGuideObj");
        Assert.Equal(0, OpenPictures());
    }

    [Fact]
    public void OnlyTheTwoCitiesOpenedLastStayFoldedOut()
    {
        // The stored text has an unknown city and empty entries, which reading has to skip without
        // losing the order of the others.
        UserDataManager.Instance.SetString("citySate_TheOrderList", "Brenvale3D|Nowhere||Kyoto|", KeyStore.Account);
        var memory = new CityListMemory();
        Assert.Equal([City.Brenvale3D, City.Kyoto], memory.ReadExpanded(Player.CityDataDic.Keys));

        memory.SetExpanded(City.Jeju, true);
        // The repeated call must not use up a second place, or Kyoto would be pushed out along
        // with Brenvale3D.
        memory.SetExpanded(City.Jeju, true);

        Assert.Equal([City.Kyoto, City.Jeju], new CityListMemory().ReadExpanded(Player.CityDataDic.Keys));
    }

    [Fact]
    public void TheListOpensAtTheNextLevelWhoseHeaderFoldsItsCardsInAndOut()
    {
        OpenCityList();
        Assert.True(Game.Hand.Sight.CanTouch(Unbuilt.ToString()));

        Click("item_Kyoto/Header");
        Assert.False(Game.Hand.Sight.CanTouch(Unbuilt.ToString()));
        Click("item_Kyoto/Header");
        Assert.True(Game.Hand.Sight.CanTouch(Unbuilt.ToString()));
    }

    [Fact]
    public void TheListOpensWhereItWasLeftAboveItsEntrances()
    {
        new HomeDebugOptions().MeetNextCityConditions();
        Own(GoodsType.Photo, 45);
        OpenCityList();
        Assert.True(Game.Hand.Sight.CanTouch("NextCityEnter"));
        // Differs from the offset at which the list opened by itself, so only a remembered offset
        // can match later.
        CityList.ScrollHorizontal.Offset -= 60;
        Settle();
        var offset = CityList.ScrollHorizontal.Offset;

        Click("backToWorldChoseGuideObj", "firstWorldBtn");
        Settle();

        // Keeps the place well away from both ends, where a limited offset could match by chance.
        Assert.InRange(offset, 100, CityList.ScrollHorizontal.MaxOffset - 100);
        Assert.Equal(offset, CityList.ScrollHorizontal.Offset, 1f);
    }

    [Fact]
    public void AWideWindowHasThreeCardsInARow()
    {
        OpenCityList();
        Game.App.Screen.Resize(1920, 1080);
        Settle();

        var heights = Player.CityDataDic[City.Kyoto].LevelIdList.Take(4)
            .Select(id => Game.Hand.Sight.Find($"{(PuzzleName)id}").Rect!.ScreenArea.Centre.Y).ToList();
        // Compares the second, third and fourth card with the first: two share its height and the
        // fourth starts a new row.
        Assert.Equal([true, true, false], heights.Skip(1).Select(height => height == heights[0]));
    }

    [Theory]
    [InlineData(0.4f)]
    [InlineData(1)]
    public void TheListKeepsItsPlaceWhenTheWindowChangesItsShape(float place)
    {
        OpenCityList();
        CityList.ShowCity(City.Kyoto);
        Settle();
        var (screen, list) = (Game.App.Screen, CityList.ScrollHorizontal);
        list.Offset = list.MaxOffset * place;
        Settle();
        var (offset, width, height) = (list.Offset, screen.Width, screen.Height);
        var cards = Player.CityDataDic[City.Kyoto].LevelIdList.Select(id => $"{(PuzzleName)id}");
        // The landmark is the first Kyoto card in reach, or a city header if no card can be
        // touched.
        var first = cards.Concat(Player.CityDataDic.Keys.Select(city => $"item_{city}/Header")).First(Game.Hand.Sight.CanTouch);

        screen.Resize(1920, 1080);
        Settle();
        // Rows differ in the wide layout, so the offset cannot be compared here; the landmark has
        // to stay in reach instead.
        Assert.True(Game.Hand.Sight.CanTouch(first));
        screen.Resize(width, height);
        Settle();
        Assert.Equal(offset, list.Offset, 1f);
    }

    [Fact]
    public void AHeaderAtTheLowerEdgeLeadsToItsCardsInsteadOfFoldingThem()
    {
        OpenCityList();
        CityList.ShowCity(City.Kyoto);
        Settle();
        // With a viewport 1000 high the offset falls by 820, which brings a header from the top
        // edge to 180 above the lower one.
        CityList.ScrollHorizontal.Offset -= CityList.ScrollHorizontal.Viewport.Height - 180;
        Settle();

        Click("item_Kyoto/Header");

        Assert.True(Game.Hand.Sight.CanTouch(Unbuilt.ToString()));
    }
}
