/*
 * Adds 9,000 levels to a prepared player and measures two screens with them, first the city list
 * and then the search. Both go through Scrolling, which yields the bytes of a steady frame and the
 * growth of memory over repeated sweeps. Levels are added before either screen is opened here, and
 * Open hides the other screens first. The figures are produced lazily, so the search opens only
 * after the city list's figures have been taken.
 */
using Brenvale.Engine;
using Brenvale.Game.Enums;
using Brenvale.Game.Framework;
using Brenvale.Game.Home;
using Brenvale.Game.Player;
using Brenvale.Game.Ui;

namespace Brenvale.Benchmarks.Limits;

/// <summary>Scrolling the city list, and searching, with 9,000 levels.</summary>
internal static class LevelLists
{
    private const int Cities = 200;
    private const int LevelsPerCity = 45;
    private const int ScrollSteps = 150;
    private const int ScrollStep = 200;
    private const int Sweeps = 4;
    private const double MostGrowthMegabytes = 1;

    public static IEnumerable<Figure> Figures()
    {
        using var game = new MeasuredGame(PlayerStage.FirstCity);
        AddLevels();
        foreach (var figure in Scrolling(game, "City list", Open(game, GameState.MainUI))) yield return figure;

        var search = Open(game, GameState.SearchLevelPanel);
        var (panel, turn) = (search.Get<SearchLevelPanel>()!, 0);
        var letter = Measure.Median(21, () => game.FrameWith(() =>
        {
            // Alternating the letters gives each of the 21 searches a text that differs from the
            // one before.
            panel.Input.Text = ++turn % 2 == 0 ? "m" : "i";
            panel.OnClickSearchBtHandler();
        }));
        yield return new("Search: a typed letter with its hits, median", letter, "ms", Figure.FrameMilliseconds);
        foreach (var figure in Scrolling(game, "Search", search)) yield return figure;
    }

    private static IEnumerable<Figure> Scrolling(MeasuredGame game, string name, SceneObject screen)
    {
        var list = screen.GetBelow<RecyclingList>()!;
        yield return new($"{name}: steady scrolling frame", game.ScrollingBytes(list), "bytes", 0);

        // Takes five readings for four sweeps of growth: the first follows a sweep of its own, so
        // what the list creates on its first way through belongs to the starting value.
        var megabytes = Enumerable.Range(0, Sweeps + 1).Select(_ => MegabytesAfterSweep(game, list)).ToList();
        yield return new($"{name}: growth in {Sweeps} more sweeps down and up", megabytes[^1] - megabytes[0], "MB", MostGrowthMegabytes);
    }

    private static double MegabytesAfterSweep(MeasuredGame game, RecyclingList list)
    {
        for (var step = -ScrollSteps; step <= ScrollSteps; step++)
        {
            // The offset climbs from 0 in steps of 200 to 30,000 at step 0 and returns to 0. A
            // shorter list waits at its end: with a MaxOffset of 10,000 it stays there from step
            // -100 to step 100.
            list.Offset = Math.Min(list.MaxOffset, (ScrollSteps - Math.Abs(step)) * ScrollStep);
            game.App.RunUntilIdle();
        }

        game.Settle();
        // The forced collection leaves garbage out of the reading, so that a difference between
        // readings shows memory still held.
        return GC.GetTotalMemory(forceFullCollection: true) / 1e6;
    }

    private static SceneObject Open(MeasuredGame game, GameState state)
    {
        UIManager.Instance.HideAllUI();
        var screen = UIManager.Instance.ShowUI(state)!;
        game.Settle();
        return screen;
    }

    private static void AddLevels()
    {
        var player = PlayerDataManager.Instance;
        for (var i = 0; i < Cities; i++)
        {
            var (city, levels) = ((City)(1000 + i), Enumerable.Range(100_000 + i * LevelsPerCity, LevelsPerCity).ToList());
            // Copies the record of Kyoto with a new number and list of levels, so the player must
            // already have Kyoto, and Windmill for the levels.
            player.CityDataDic[city] = player.CityDataDic[City.Kyoto] with { CityIndex = city, LevelIdList = levels };
            foreach (var level in levels) player.LevelDataDic[(PuzzleName)level] = player.LevelDataDic[PuzzleName.Windmill];
        }
    }
}
