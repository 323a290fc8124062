/*
 * Plays levels of the real game and decides whether they are fast and lean enough. Run first
 * measures the game in a window, then the same meshes in the bare loop, then the start of an empty
 * window, and at last the memory kept over many visits without a window. Open, Leave and RunFrame
 * drive the game for this through the current PuzzleManager and UIManager. A level must be left
 * before the next one is opened, or Open could take the old screen for the new one.
 */
using System.Diagnostics;
using System.Numerics;
using Brenvale.Benchmarks.Limits;
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game;
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Assets;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Enums;
using Brenvale.Game.Framework;
using Brenvale.Game.Player;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Ui;

namespace Brenvale.Benchmarks.Window;

/// <summary>
/// The largest level: a frame with a piece in the hand, the time it takes to open, and what 100 visits leave behind. And the longest frame
/// while that and others open.
/// </summary>
internal static class LevelCost
{
    private const double MostFrameRatio = 1.25;
    private const double MostMilliseconds = 50;
    private const double FirstLook = 3;
    private const int Visits = 100;
    private const int FramesOfReturn = 30;
    private const long MostGrowth = 2_000_000;
    private static readonly YoungGarbage Garbage = new();

    private static PuzzleManager Play => PuzzleManager.Instance;

    private static LevelScreen? Screen => UIManager.Instance.GetObjByGameState(GameState.BattleUI)?.Get<LevelScreen>();

    public static bool Run(int width, int height)
    {
        // MeasureGame has closed its window by the time it returns, so the bare loop can open one
        // for the scene that comes back.
        var (own, opening, longest, scene) = MeasureGame(width, height);
        DrawingCost.Result bare;
        using (var loop = new BareLoop(width, height, scene)) bare = DrawingCost.Measure(loop.RunFrame);
        var emptyWindow = StartCost.Measure(StartCost.EmptyWindow).Milliseconds;

        Console.WriteLine($"bare loop    {bare}");
        Console.WriteLine($"level        {own}");
        Console.WriteLine($"ratio        {own.Clock / bare.Clock:0.00} by the clock (at most {MostFrameRatio})");
        Console.WriteLine($"opening      {opening:0} ms, {opening / emptyWindow:0.00} of an empty window's start (at most 1)");
        Console.WriteLine($"longest frame {longest:0} ms while a level opens (at most {MostMilliseconds})");
        // KeepsMemory stands first because && stops at the first failure: this way it runs and
        // prints its line whatever the other figures are.
        return KeepsMemory(width, height) && own.Clock <= bare.Clock * MostFrameRatio && own.Bytes == 0 && opening <= emptyWindow
            && longest <= MostMilliseconds;
    }

    private static (DrawingCost.Result Frame, double Opening, double Longest, BareScene Scene) MeasureGame(int width, int height)
    {
        using var app = StartGame(width, height);
        using var window = new WindowHost(app, new WindowOptions { SkipsIncompleteFrames = true });

        // Players look at the first screen for a while, in which the game prepares its panels.
        for (var look = Stopwatch.StartNew(); look.Elapsed.TotalSeconds < FirstLook;) window.RunFrame();

        var largest = (PuzzleName)Levels().MaxBy(level => level.PieceNum)!.Id;
        // A small level is opened and left first, so that work done only for the first level does
        // not count in the opening time.
        Open(app, PuzzleName.DutchCottage);
        Leave(app);
        var clock = Stopwatch.StartNew();
        var longest = Open(app, largest);
        var opening = clock.Elapsed.TotalMilliseconds;
        Console.WriteLine($"{largest} {longest:0} ms for the longest frame while it opens");
        // OpenOthers leaves the largest level itself and ends with its own last one still open,
        // hence the Leave before the largest is opened again.
        longest = Math.Max(longest, OpenOthers(app));
        Leave(app);
        Open(app, largest);

        HoldLastPiece(app);
        var frame = MeasureFrame(app);
        // This comes after the frame is measured, because it turns off the cache and the workshop
        // and does not put them back.
        CompareWithModelAlone(app);
        return (frame, opening, longest, BareScene.SeenBy(Play.CurrentCamera!, Play.Scene!.PuzzleObj.GetAllBelow<MeshRenderer>()));
    }

    /// <summary>The longest frame in which a small level opens, a new player's first one or one against the clock.</summary>
    private static double OpenOthers(App app)
    {
        (PuzzleName Level, PlayKind? Kind)[] others =
        [
            (PuzzleName.DutchCottage, null),
            (PuzzleName.Windmill, null),
            (PuzzleName.KyotoPagoda, StairPlay.Of(PuzzleLevelEnterType.TROY)),
        ];
        return others.Max(other =>
        {
            Leave(app);
            var longest = Open(app, other.Level, other.Kind);
            Console.WriteLine($"{other.Level,-12} {longest:0} ms for the longest frame while it opens");
            return longest;
        });
    }

    private static DrawingCost.Result MeasureFrame(App app) => DrawingCost.Measure(() => RunFrame(app));

    /// <summary>Answers the milliseconds of the frame. Garbage is collected after short ones, as in a player's window.</summary>
    private static double RunFrame(App app)
    {
        var start = Stopwatch.GetTimestamp();
        app.Step(AppSteps.Frame);
        // KeepsMemory runs without a window, where there is nothing to swap; an incomplete picture
        // is not shown either.
        if (Raylib_cs.Raylib.IsWindowReady() && !Painter.Current.IsIncomplete) Raylib_cs.Raylib.SwapScreenBuffer();
        var time = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        // The time is taken before the collection, so the answer leaves it out. A frame that took
        // half the limit or longer is followed by no collection.
        if (time < Figure.FrameMilliseconds / 2) Garbage.Collect();
        return time;
    }

    /// <summary>What the workshop adds to a frame in which something moves, so that the scene is drawn again.</summary>
    private static void CompareWithModelAlone(App app)
    {
        // With the cache on, a still scene need not be drawn again, and both measurements below
        // would miss that cost.
        Play.CurrentCamera!.CachesStillScene = false;
        var whole = MeasureFrame(app);
        var workshop = app.World.FindComponent<Workbench>()!;
        workshop.Enabled = false;
        workshop.Scenery.SetActive(false);
        var alone = MeasureFrame(app);
        Console.WriteLine($"redrawn      {whole}");
        Console.WriteLine($"model alone  {alone}, the workshop makes it {whole.AllWork / alone.AllWork:0.00} times the work");
    }

    private static bool KeepsMemory(int width, int height)
    {
        using var app = StartGame(width, height);
        var device = new NullDevice();
        app.Get<Painter>().UseDevice(device);
        var levels = Levels().Take(10).Select(level => (PuzzleName)level.Id).ToList();
        // The first visit to each level may fill caches, so that round sets the base, and only
        // what 100 further visits add is judged.
        var (before, after) = (Visit(levels.Count), Visit(Visits));
        Console.WriteLine(
            $"{Visits} levels   {before.Bytes / 1e6:0.0} to {after.Bytes / 1e6:0.0} MB, {before.Items} to {after.Items} GPU items");
        return after.Bytes - before.Bytes <= MostGrowth && after.Items <= before.Items;

        (long Bytes, long Items) Visit(int count)
        {
            for (var i = 0; i < count; i++)
            {
                Open(app, levels[i % levels.Count]);
                Leave(app);
            }

            // Unloading, collecting and running frames take turns, because what one round lets go
            // may only be freed in the next.
            for (var i = 0; i < 3; i++)
            {
                Resources.UnloadUnused();
                GC.GetTotalMemory(forceFullCollection: true);
                app.Frames(2);
            }

            return (GC.GetTotalMemory(forceFullCollection: true), device.LiveItems);
        }
    }

    private static IEnumerable<LevelConfig_Level> Levels() => LocalModelManager.Instance.LevelConfig_Level.GetAllBeans()
        .Where(level => level.Type != (int)LevelType.BigKit && level.Id != (int)PuzzleName.Windmill);

    private static App StartGame(int width, int height)
    {
        var options = new AppOptions
        {
            Width = width,
            Height = height,
            ContentFolder = Path.Combine(AppContext.BaseDirectory, "../../../content"),
            DataFolder = Directory.CreateTempSubdirectory("brenvale-benchmark-").FullName,
        };
        // The player is prepared with the same options before the application is made from them,
        // and the local server starts before the game opens.
        PreparedPlayers.Create(PlayerStage.Rich, options);
        var app = new App(options);
        app.Get<LocalServer>().Start();
        GameStart.Open(app);
        app.RunUntil(() => PreparedPlayers.HasLanded, seconds: 60);
        app.RunUntilIdle();
        AssetProvider.Instance.UseSimulatedPath = true;
        return app;
    }

    /// <summary>Runs until the level is seen; answers the milliseconds of the longest frame.</summary>
    private static double Open(App app, PuzzleName level, PlayKind? kind = null)
    {
        var longest = 0.0;
        Play.StartPuzzle(level, new() { IsReplay = kind is null, Kind = kind });
        // A level counts as seen once its screen exists, its tray holds pieces and the painter has
        // completed the picture. The frames until then are timed; the answer is 0 if none was
        // needed.
        while (Screen == null || Screen.Tray.Left == 0 || Painter.Current.IsIncomplete)
            longest = Math.Max(longest, RunFrame(app));
        return longest;
    }

    /// <summary>
    /// Runs at least 30 frames, and more for as long as the picture is incomplete.
    /// </summary>
    private static void Leave(App app)
    {
        Play.ExitBattle();

        // What is drawn but not shown piles up, and the next picture in the window would wait for all of it.
        for (var i = 0; i < FramesOfReturn || Painter.Current.IsIncomplete; i++) RunFrame(app);
    }

    private static void HoldLastPiece(App app)
    {
        var (screen, hand) = (Screen!, new Hand(app));
        // Placing in the scene and taking from the tray go together for each slot, so that both
        // agree on the one piece left.
        foreach (var slot in Play.Scene!.Slots.SkipLast(1))
        {
            slot.PlaceAtOnce();
            screen.TakeRestored(slot.Name, out _);
        }

        screen.CompleteRestoredGroups();
        Play.Placing.SetStage(screen.Tray.FirstOpen);
        app.Run(1);
        CloseIntroductions(app);
        // Single throws unless exactly one piece is unplaced, which also checks the work of the
        // loop above.
        hand.Press(screen.Tray.Pieces.Single(piece => !piece.IsPlaced).Picture.Rect!.ScreenArea.Centre);
        hand.MoveBy(new Vector2(0, app.Screen.Height / 3f), 0.2f);
        if (!screen.Held.IsHeld) throw new InvalidOperationException("The last piece could not be picked up.");
    }

    /// <summary>A rich player's first levels introduce the props in dialogs that cover the tray.</summary>
    private static void CloseIntroductions(App app)
    {
        // Hides the top screen, lets the game run and asks again, until the level's own screen is
        // on top.
        while (UIManager.Instance.GetCurrentState() is var top and not GameState.BattleUI)
        {
            UIManager.Instance.HideUI(top);
            app.Run(1);
        }
    }
}
