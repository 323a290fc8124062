/*
 * Starts the game with a prepared player in a temporary folder, opens the character panel and
 * keeps its card list. The scrolling benchmarks set that list's offset before they run frames, and
 * the baseline runs frames with the offset untouched. App, list and turn counter live through all
 * calls, so each call starts where the one before left off.
 */
using BenchmarkDotNet.Attributes;
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game;
using Brenvale.Game.Characters;
using Brenvale.Game.Framework;
using Brenvale.Game.Ui;

namespace Brenvale.Benchmarks.Characters;

/// <summary>Scrolling the gallery with 170 characters: no allocation in a steady frame.</summary>
[InProcess]
[MemoryDiagnoser]
public class CharacterGallery
{
    private const int Characters = 170;

    private readonly string data = Directory.CreateTempSubdirectory("brenvale-benchmark-").FullName;
    private App app = null!;
    private RecyclingList list = null!;
    private int turn;

    [GlobalSetup]
    public void Start()
    {
        var content = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../../content"));
        var options = new AppOptions { ContentFolder = content, DataFolder = data };
        PreparedPlayers.Create(PlayerStage.FirstCity, options);
        app = new App(options);
        app.Get<LocalServer>().Start();
        GameStart.Open(app);
        app.RunUntil(() => PreparedPlayers.HasLanded, 60);
        app.RunUntilIdle();

        var all = CharactorDataManager.Instance.allCharactorDatas;
        // Needs at least one character to copy. With 50 at the start, i runs from 0 to 119 and
        // from 50 on reads copies added earlier.
        for (var i = 0; all.Count < Characters; i++) all.Add(new CharactorData(all[i].metaData));
        UIManager.Instance.ShowCharactorsPanelByEnterType();
        app.RunUntilIdle();
        app.Run(3);
        list = app.World.FindComponent<CharactorsPanel>()!.Cards;
    }

    [Benchmark(Baseline = true)]
    public void StillFrame() => app.Frames();

    /// <summary>
    /// The remainder alternates between 1 and 0, so the offset changes in every call, but only by
    /// 1.
    /// </summary>
    [Benchmark]
    public void ScrollWithinRow() => ScrollTo(list.TopOf(40) + ++turn % 2);

    /// <summary>
    /// The argument runs from 1 to 84, then returns to 0, which makes one long jump back in 85
    /// calls.
    /// </summary>
    [Benchmark]
    public void ScrollOneRow() => ScrollTo(list.TopOf(++turn % (Characters / 2)));

    [GlobalCleanup]
    public void End()
    {
        app.Dispose();
        Directory.Delete(data, true);
    }

    private void ScrollTo(float offset)
    {
        list.Offset = offset;
        app.Frames();
    }
}
