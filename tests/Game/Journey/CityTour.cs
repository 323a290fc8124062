using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Home;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Tests.Journey;

/// <summary>What the traveller does from the city list: builds levels and opens cities.</summary>
internal sealed class CityTour(TestGame game, Traveller traveller)
{
    private const int PiecesBeforeZoomGuide = 3;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    private LevelHand Level => new(game.App, game.Hand);

    public void BuildFreeLevels(City city)
    {
        foreach (var level in OpenLevels(city, LevelBadge.None))
        {
            TapCard(city, level);
            FinishLevel();
        }
    }

    /// <summary>A beginner who pauses after a piece gets a hint, which any click ends.</summary>
    public void BuildAfterAHint(City city)
    {
        TapCard(city, OpenLevels(city, LevelBadge.None)[0]);
        var middle = EnterLevel(GameState.BattleUI).Rect!.ScreenArea.Centre;
        Level.PlaceNext();
        game.App.RunUntil(() => Traveller.Front == GameState.GuideForcePanel, seconds: 60, wanted: "A hint");
        game.Hand.Click(middle);
        FinishLevel();
    }

    /// <summary>The game is killed before the level's coins are claimed, and pays them at its next start.</summary>
    public void BuildForVideo(City city)
    {
        var level = OpenLevels(city, LevelBadge.Video)[0];
        TapCard(city, level);
        game.Hand.WatchVideo();
        BuildToTheEnd();
        var coins = Player.GetGoods(GoodsType.Coin);

        game.KillHere();
        traveller.Diary.NoteRestart();
        game.Restart();
        traveller.SettleOn(GameState.MainUI, GameState.MyWorld);
        Assert.True(Player.GetFinishStatus(level));
        Assert.True(Player.GetGoods(GoodsType.Coin) > coins, $"The coins of {level} are lost.");
    }

    public void BuildForCoins(City city, PuzzleName level)
    {
        TapCard(city, level);
        traveller.Tap("CommonDialog/YesBtnObj");
        FinishLevel();
    }

    /// <summary>The second level teaches zooming and moving the view.</summary>
    public void BuildCottageWithGestures()
    {
        TapCard(City.Brenvale3D, PuzzleName.DutchCottage);
        var middle = EnterLevel(GameState.BattleUI).Rect!.ScreenArea.Centre;
        for (var placed = 0; placed < PiecesBeforeZoomGuide; placed++) Level.PlaceNext();
        game.Hand.MoveTo(middle);
        game.Hand.Wheel(1);
        traveller.Wait(2.5f);
        game.Hand.Drag(middle, middle + new Vector2(60, 0), 0.1f, button: 1);
        traveller.Tap("backModelButton");
        FinishLevel();
    }

    /// <summary>The ramen shop belongs to a kit, whose guide leads to its place in the big model.</summary>
    public void BuildRamenShopIntoItsKit()
    {
        TapCard(City.Kyoto, PuzzleName.RamenShop);
        BuildToTheEnd();
        traveller.Tap("KitImgBtn");
        EnterLevel(GameState.kitBattlePanel);
        Level.PlaceNext();
        traveller.Tap("CloseBattleBtn");
    }

    /// <summary>Plays the level that is starting, takes its coins and returns to a home screen.</summary>
    public void FinishLevel()
    {
        BuildToTheEnd();
        traveller.SettleOn(GameState.MainUI, GameState.MyWorld);
    }

    /// <summary>The icon of the stair event leads to its poster, its board and a level against the clock.</summary>
    public void BuildForTheStairEvent()
    {
        OpenCityList();
        var icon = game.App.World.FindComponents<StairEntrance>().First(icon => TimedActivities.Of(icon.Route) is not CardTower);
        traveller.Tap(icon.Owner.Name, "StartBtn", "Start");
        EnterLevel(GameState.BattleUI);
        Level.FinishLevel();

        // The finished model is shown first, and the button can be touched a moment after it appears.
        traveller.Wait(8);
        traveller.Tap("LeaveBtn");
        traveller.SettleOn(GameState.OverallActivtyBar);
        Assert.Equal(1, TimedActivities.Of(icon.Route)!.GetFinishedLevelsInStair(0));
    }

    public void BuyPhotosFor(City city)
    {
        TapLockedCard(city);
        traveller.Tap("photoContentObj/GetMoreBtn", "StoreBtn", "ShopItem1/BuyBtn");
    }

    public void FlyTo(City city)
    {
        TapLockedCard(city);
        traveller.Tap("unlockBtn", "YesButton");
        traveller.Wait(3);
        Assert.False(FirstWorldLocks.IsLocked(city), $"{city} is still locked.");
    }

    private static List<PuzzleName> OpenLevels(City city, LevelBadge badge) =>
    [
        .. Player.GetCityLevelList(city)!.Select(id => (PuzzleName)id)
            .Where(level => !Player.GetFinishStatus(level) && LevelOffer.Of(level, Player.GetLevelDataById(level)!.Value).Badge == badge),
    ];

    private LevelScreen EnterLevel(GameState screen)
    {
        traveller.SettleOn(screen);
        return Level.WaitForScreen();
    }

    private void BuildToTheEnd()
    {
        EnterLevel(GameState.BattleUI);
        Level.FinishLevel();
        game.App.RunUntil(() => Traveller.Front == GameState.puzzleResultPanel, wanted: "The result");

        // Guides come once the model has had its moment.
        traveller.Wait(2);
    }

    private void TapLockedCard(City city) => TapCard(city, (PuzzleName)Player.GetCityLevelList(city)![0]);

    private void TapCard(City city, PuzzleName level)
    {
        var (card, header) = ($"{level}", $"item_{city}/Header");
        OpenCityList();
        if (!ScrollTo(card) && ScrollTo(header))
        {
            traveller.Tap(header);
            traveller.SettleOn(GameState.MainUI);
        }

        Assert.True(ScrollTo(card), $"The city list has no card of {level}.");
        traveller.Tap(card);
    }

    private void OpenCityList()
    {
        traveller.SettleOn(GameState.MainUI, GameState.MyWorld);
        if (Traveller.Front == GameState.MainUI) return;
        traveller.Tap("mainPageBtn", "firstWorldBtn");
        traveller.SettleOn(GameState.MainUI);
    }

    private bool ScrollTo(string row) => traveller.ScrollTo(game.App.World.FindComponent<MainPanel>()!.ScrollHorizontal, row);
}
