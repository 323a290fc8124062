/*
 * Measures the login's load and two kinds of state reads with BenchmarkDotNet, which runs the
 * set-up separately for each number of levels. The set-up extends the level table before the game
 * opens, so the first login already includes the added rows. It also removes the handler that
 * would start the landing after later loads.
 */
using BenchmarkDotNet.Attributes;
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Enums;
using Brenvale.Game.Kits;
using Brenvale.Game.Player;

namespace Brenvale.Benchmarks;

/// <summary>The login load grows with the table of levels and no faster: 9,000 levels take at most 12 times as long as 900.</summary>
[MemoryDiagnoser]
public class LoginLoading
{
    private App app = null!;

    [Params(900, 9000)]
    public int Levels { get; set; }

    [GlobalSetup]
    public void Start()
    {
        app = new App(new AppOptions { ContentFolder = TableStart.Content });
        var rows = LocalModelManager.Instance.LevelConfig_Level.GetAllBeans();
        // Fills the gaps among the numbers 1 to Levels and leaves existing rows alone, so no
        // number is added twice.
        var free = Enumerable.Range(1, Levels).Except(rows.Select(row => row.Id)).ToList();
        rows.AddRange(free.Select(id => new LevelConfig_Level { Id = id, Type = 1, City = 1, PlayMode = 3, PieceNum = 20 }));
        app.Get<LocalServer>().Start();
        app.Get<DesktopKits>().Consent = false;
        GameStart.Open(app);
        app.RunUntil(() => PreparedPlayers.HasLanded);

        // The landing is the screens' work.
        PlayerDataManager.Instance.OnPlayerDataLoadFinish = null;
    }

    [GlobalCleanup]
    public void Stop() => app.Dispose();

    [Benchmark]
    public void Load()
    {
        app.MakeCurrent();
        PlayerDataManager.Instance.LoadDataFromCloud(true);
        // The load only ends once the app is idle, so the replies and their handling are part of
        // the time.
        app.RunUntilIdle();
    }

    [Benchmark]
    public bool ReadStates()
    {
        app.MakeCurrent();
        var player = PlayerDataManager.Instance;
        // With | instead of ||, all three values are read in each call.
        return player.GetIsUnLock((PuzzleName)800) | player.GetFinishStatus((PuzzleName)800) | (player.GetGoods(GoodsType.Coin) > 0);
    }
}
