using System.Runtime.CompilerServices;
using Brenvale.Desktop;
using Brenvale.Desktop.Scripting;
using Brenvale.Engine;
using Brenvale.Game;
using Brenvale.Game.Ui;

namespace Brenvale.Benchmarks.Frames;

/// <summary>Opens panels and their tabs twice in one process, and writes a line for each with the longest frame of either time.</summary>
internal sealed class OpeningRun
{
    /// <summary>How the lines begin that tell how far a run is.</summary>
    public const string Progress = "Panels measured: ";

    private const int PanelsBetweenLines = 25;
    private const int MostTabs = 6;
    private const int FramesOfOpening = 45;
    private const int FramesInRealTime = 5;
    private const float Pause = 1;
    private const float FirstLook = 3;
    private readonly FrameMeter meter;
    private readonly App app;
    private readonly PanelTour tour;
    private int measured;

    private OpeningRun(string savedGame)
    {
        app = new App(new AppOptions { ContentFolder = TableStart.Content, DataFolder = savedGame });
        app.Get<Painter>().UseDevice(new NullDevice { TakesPixels = true });
        app.Get<Painter>().SkipsIncompleteFrames = true;
        app.Get<LocalServer>().Start();
        GameStart.Open(app);
        app.RunUntil(() => PreparedPlayers.HasLanded, 60);
        Wait(3);

        // Players look at the first screen for a while, in which the game prepares its panels.
        for (var time = 0f; time < FirstLook; time += AppSteps.Frame)
        {
            app.Frames();
            Thread.Sleep(TimeSpan.FromSeconds(AppSteps.Frame));
        }

        // The list of prepared players belongs to no panel.
        RuntimeHelpers.RunClassConstructor(typeof(PreparedPlayers).TypeHandle);
        app.FrameObserver = meter = new FrameMeter(app);
        tour = new PanelTour(app, Wait);
    }

    /// <param name="order">Chooses the order of the panels: the first ones also pay for what others share with them.</param>
    public static void Run(string savedGame, int order, string[] words)
    {
        var run = new OpeningRun(savedGame);
        var states = PanelTour.StatesWith(words).ToArray();
        new Random(order).Shuffle(states);
        foreach (var (state, problem) in run.tour.Visit(states, state => run.Measure(state, states.Length)))
        {
            Console.WriteLine($"missing\t{state}\t{problem}");
        }

        run.app.Dispose();
    }

    private void Wait(float seconds)
    {
        app.RunUntilIdle();
        app.Run(seconds);
        app.RunUntilIdle();
    }

    private void Measure(GameState state, int panels)
    {
        var cold = Open(state);
        var tabs = ClickTabs();
        tour.GoHome();
        Wait(Pause);
        var warm = Open(state);
        var again = ClickTabs();
        Console.WriteLine(new Opening($"{state}", cold, warm).Write());
        foreach (var (name, time) in tabs.Where(tab => again.ContainsKey(tab.Key)))
        {
            Console.WriteLine(new Opening($"{state} > {name}", time, again[name]).Write());
        }

        if (++measured % PanelsBetweenLines == 0) Console.WriteLine($"{Progress}{measured} of {panels}");
    }

    private FrameTime Open(GameState state)
    {
        // A feature may have to play a level before its panel opens.
        UIManager.PanelOpening.Add(Restart);
        // Players open panels within a frame, too.
        var longest = Longest(() => app.Post(() => PreparedPlayers.Open(state)));
        UIManager.PanelOpening.Remove(Restart);
        Wait(Pause);
        return UIManager.Instance.IsShown(state) ? longest : throw new InvalidOperationException("It did not open.");

        void Restart(GameState shown)
        {
            if (shown == state) meter.Restart();
        }
    }

    private Dictionary<string, FrameTime> ClickTabs()
    {
        var (hand, times) = (new Hand(app), new Dictionary<string, FrameTime>());
        foreach (var tab in PanelTour.TabsAmong(hand.Sight.FindTouchable()).Take(MostTabs))
        {
            if (tab == null || !hand.Sight.CanTouch(tab)) continue;
            var name = $"{tab.Parent?.Name}/{tab.Name}";
            hand.Press(hand.Sight.PointOf(tab));
            app.Frames(3);
            times[name] = Longest(hand.Release);
            Wait(Pause);
        }

        return times;
    }

    /// <summary>The longest frame of those in which something opens. The first ones get the time that a window gives them.</summary>
    private FrameTime Longest(Action open)
    {
        meter.Restart();
        open();
        for (var i = 0; i < FramesOfOpening; i++)
        {
            app.Frames();
            if (i < FramesInRealTime || app.Get<Painter>().IsIncomplete) Thread.Sleep(TimeSpan.FromSeconds(AppSteps.Frame));
        }

        return meter.Longest;
    }
}
