/*
 * Gives the home tests a running game with a player in my world, and the steps they share. The
 * constructor starts the game and waits for the home tabs, after which Click, Settle and the card
 * helpers drive it the way a player would. The static shortcuts read the managers' current
 * instances on each use, so they also serve after a restart. Tests should let the game settle
 * after a change before they look at the screen.
 */
using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Home;
using Brenvale.Game.Progress;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Tests.Home;

/// <summary>A player in my world, who has finished the first city unless another stage is given.</summary>
public abstract class HomeTest : IDisposable
{
    /// <summary>The first level of the second city, which this player has not built.</summary>
    protected const PuzzleName Unbuilt = PuzzleName.RamenShop;

    /// <summary>
    /// The test framework creates a new instance for each test case, so no progress passes from one
    /// to the next.
    /// </summary>
    protected HomeTest(PlayerStage stage = PlayerStage.FirstCity)
    {
        Game = new(stage, app => AssetProvider.Instance.UseSimulatedPath = true);
        Game.App.RunUntil(() => Game.Hand.Sight.CanTouch("mainPageBtn"), seconds: 60);
    }

    protected TestGame Game { get; }

    protected static PlayerDataManager Player => PlayerDataManager.Instance;

    protected static UIManager Ui => UIManager.Instance;

    protected static MainPanel CityList => Panel<MainPanel>(GameState.MainUI);

    protected static string DialogText =>
        string.Join(' ', Ui.GetObjByGameState(GameState.CommonDialog)!.GetAllBelow<Text>().Select(t => t.Text));

    protected static string ToastText => Panel<Text>(GameState.ToastPrefab).Text;

    protected static bool IsInLevel => PuzzleManager.Instance.IsEnterBattle;

    public void Dispose()
    {
        Game.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// Finds the component on the open panel or below it; if either is missing, the test fails with
    /// a null reference.
    /// </summary>
    protected static T Panel<T>(GameState state)
        where T : Component => Ui.GetObjByGameState(state)!.GetBelow<T>()!;

    /// <summary>
    /// Replaces the level's record with a changed copy, which keeps its other values.
    /// </summary>
    protected static void Price(PuzzleName level, PlayMode mode, int price = 0) =>
        Player.LevelDataDic[level] = Player.LevelDataDic[level] with { PlayMode = mode, PayNum = price };

    /// <summary>
    /// Settles after each name, so a button may belong to the screen that the one before it opened.
    /// </summary>
    protected void Click(params string[] names)
    {
        foreach (var name in names)
        {
            Game.Hand.Click(name);
            Settle();
        }
    }

    /// <summary>
    /// Waits for pending work first and only then for the given time, which leaves animations their
    /// full length.
    /// </summary>
    protected void Settle(float seconds = 0.8f)
    {
        Game.App.RunUntilIdle();
        Game.App.Run(seconds);
    }

    /// <summary>Taps what the guides point at.</summary>
    protected void FollowGuides(Func<bool> isGuided)
    {
        // The limit of 100 turns ends the loop even if the guide never does; the caller has to
        // check the outcome.
        for (var turn = 0; turn < 100 && isGuided(); turn++)
        {
            // Also true when there is no dialog at all; only one that is still typing holds back
            // the tap.
            var canTap = Game.App.World.FindComponent<GuideDialog>() is not { IsTyping: true };
            if (canTap && Game.Hand.Sight.CanTouch("myHighLightObj")) Game.Hand.Click("myHighLightObj");
            Settle(0.5f);
        }
    }

    protected void OpenCityList() => Click("mainPageBtn", "firstWorldBtn");

    /// <summary>Opens the city list and scrolls to a level's card.</summary>
    protected LevelCardView ShowCard(PuzzleName level)
    {
        // An open list is kept as it is, since clicking the tabs again would fail from here.
        if (!Ui.IsOpenPanel(GameState.MainUI)) OpenCityList();
        CityList.CenterToSelectedSpecified(new() { City = Player.GetPuzzleCityByLevelName(level), Level = level }, 0.02f);
        Settle();
        return Game.Hand.Sight.Find(level.ToString()).Get<LevelCardView>()!;
    }

    protected void TapCard(PuzzleName level)
    {
        Game.Hand.Click(ShowCard(level).Owner);
        Settle();
    }

    /// <summary>Brings the player's count of some goods to a number, on the server too.</summary>
    protected void Own(GoodsType goods, int count)
    {
        // With 100 owned and 77 wanted this is -23, so 23 are spent.
        var more = count - Player.GetGoods(goods);
        if (more > 0) Player.AddGoods(goods, more);
        else Player.CostGoods(goods, -more);
        Settle();
        // Stops the test here if the goods did not change as asked, for example because the cost
        // was refused.
        Assert.Equal(count, Player.GetGoods(goods));
    }
}
