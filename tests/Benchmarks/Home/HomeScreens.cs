/*
 * Times the game's screens without a window, on an app that is started once per benchmark and then
 * kept. BenchmarkDotNet runs the plain set-up for the tab and still-frame benchmarks. Those that
 * need a long list have a set-up of their own, which calls the plain one, adds the levels and
 * leaves the list's screen open. Each benchmark acts on the current screen and then calls Frames,
 * so the work of showing the change counts too. The field turn is shared by them and makes
 * successive calls differ.
 */
using BenchmarkDotNet.Attributes;
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Enums;
using Brenvale.Game;
using Brenvale.Game.Framework;
using Brenvale.Game.Home;
using Brenvale.Game.Player;
using Brenvale.Game.Ui;

namespace Brenvale.Benchmarks.Home;

/// <summary>Changing tabs (at most 16 ms), and scrolling and searching with 9,000 levels (no allocation in a steady frame).</summary>
[InProcess]
[MemoryDiagnoser]
public class HomeScreens
{
    private const int Cities = 200;
    private const int LevelsPerCity = 45;

    private readonly string data = Directory.CreateTempSubdirectory("brenvale-benchmark-").FullName;
    private App app = null!;
    private RecyclingList list = null!;
    private int turn;

    private static UIManager Ui => UIManager.Instance;

    [GlobalSetup]
    public void Start()
    {
        var options = new AppOptions { ContentFolder = ContentFolder(), DataFolder = data };
        PreparedPlayers.Create(PlayerStage.FirstCity, options);
        app = new App(options);
        app.Get<LocalServer>().Start();
        GameStart.Open(app);
        app.RunUntil(() => PreparedPlayers.HasLanded, 60);
        app.RunUntilIdle();
        app.Run(3);
    }

    [GlobalSetup(Target = nameof(ScrollCities))]
    public void StartCityList() => StartWithList(GameState.MainUI);

    /// <summary>
    /// Searches once before measuring, so that ScrollHits finds a list that already holds hits.
    /// That call raises turn to 1 and so looks for "i".
    /// </summary>
    [GlobalSetup(Targets = [nameof(ScrollHits), nameof(SearchOneLetter)])]
    public void StartSearch()
    {
        StartWithList(GameState.SearchLevelPanel);
        SearchOneLetter();
    }

    [Benchmark(Baseline = true)]
    public void StillFrame() => app.Frames();

    [Benchmark]
    public void ChangeTab()
    {
        var bar = app.World.FindComponent<BottomPanel>()!;
        // From a turn of 0, the calls go to the main page (1), explore (2) and my world (3), then
        // round again, so a call asks for another tab than the call before it.
        if (++turn % 3 == 0) bar.OnClickMyWorldBtn();
        else if (turn % 3 == 1) bar.OnClickMainPage();
        else bar.OnClickExplore();
        app.Frames();
    }

    [Benchmark]
    public void OpenKitsTab()
    {
        app.World.FindComponent<BottomPanel>()!.OnClickKit();
        app.Frames();
    }

    [Benchmark]
    public void ScrollCities() => ScrollWithinRow();

    [Benchmark]
    public void ScrollHits() => ScrollWithinRow();

    [Benchmark]
    public void SearchOneLetter()
    {
        var panel = Ui.GetObjByGameState(GameState.SearchLevelPanel)!.Get<SearchLevelPanel>()!;
        // The letter changes with each call, so the field never receives the text that it already
        // has from the last search.
        panel.m_input.Text = ++turn % 2 == 0 ? "m" : "i";
        panel.OnClickSearchBtHandler();
        app.Frames();
    }

    [GlobalCleanup]
    public void End()
    {
        app.Dispose();
        Directory.Delete(data, true);
    }

    internal static string ContentFolder() => Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../../content"));

    private static void AddLevels()
    {
        var player = PlayerDataManager.Instance;
        for (var i = 0; i < Cities; i++)
        {
            // City i gets the number 1000 + i and the 45 levels from 100,000 + 45i: for i = 1 that
            // is city 1001 with levels 100,045 to 100,089. No two cities share a level.
            var (city, levels) = ((City)(1000 + i), Enumerable.Range(100_000 + i * LevelsPerCity, LevelsPerCity).ToList());
            player.cityDataDic[city] = player.cityDataDic[City.Kyoto] with { cityIndex = city, levelIdList = levels };
            foreach (var level in levels) player.levelDataDic[(PuzzleName)level] = player.levelDataDic[PuzzleName.Windmill];
        }
    }

    private void StartWithList(GameState state)
    {
        Start();
        AddLevels();
        Ui.HideAllUI();
        list = Ui.ShowUI(state)!.GetBelow<RecyclingList>(withInactive: true)!;
        app.Run(2);
    }

    private void ScrollWithinRow()
    {
        // The offset runs through 701 to 707 and then 700, so the list moves in each call but by
        // no more than 7.
        list.Offset = 700 + ++turn % 8;
        app.Frames();
    }
}
