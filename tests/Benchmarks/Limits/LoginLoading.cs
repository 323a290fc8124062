/*
 * Compares the login's load for two sizes of the level table, with two apps alive side by side.
 * Start fills an app's table before the game opens, and Load makes its app current before it
 * touches the player, since the managers are reached through a static Instance. The loads
 * alternate, and the ratio is taken between the two medians. The allocation figure comes last and
 * reads the player of the large app, which was loaded last.
 */
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Enums;
using Brenvale.Game.Kits;
using Brenvale.Game.Player;

namespace Brenvale.Benchmarks.Limits;

/// <summary>The login's load grows with the table of levels and no faster, and reading what it loaded allocates nothing.</summary>
internal static class LoginLoading
{
    /// <summary>
    /// Ten times the levels may take up to twelve times as long, which leaves some room above
    /// linear growth.
    /// </summary>
    private const double MostRatio = 12;
    private const int Runs = 21;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    public static IEnumerable<Figure> Figures()
    {
        using var small = Start(900);
        using var large = Start(9000);

        // In turns, so that both meet the same state of the compiler and the machine.
        var loads = Enumerable.Range(0, Runs).Select(_ => (Small: Load(small), Large: Load(large))).ToList();
        var (few, many) = (Measure.Median(loads.Select(load => load.Small)), Measure.Median(loads.Select(load => load.Large)));
        yield return new("Login load: 900 levels", few, "ms");
        yield return new("Login load: 9,000 levels against 900", many / few, "times", MostRatio);
        yield return new("Reading a count of goods and a level's state", Measure.SteadyBytes(ReadStates), "bytes", 0);
    }

    private static App Start(int levels)
    {
        var app = new App(new AppOptions { ContentFolder = TableStart.Content });
        var rows = LocalModelManager.Instance.LevelConfig_Level.GetAllBeans();
        // Only numbers that the table lacks are added: if it already has 300 of the numbers 1 to
        // 900, 600 rows join them. Existing rows stay as they are.
        var free = Enumerable.Range(1, levels).Except(rows.Select(row => row.Id)).ToList();
        rows.AddRange(free.Select(id => new LevelConfig_Level { Id = id, Type = 1, City = 1, PlayMode = 3, PieceNum = 20 }));
        app.Get<LocalServer>().Start();
        app.Get<DesktopKits>().Consent = false;
        GameStart.Open(app);
        app.RunUntil(() => PreparedPlayers.HasLanded);
        app.RunUntilIdle();
        // The last added number stands for all of them: without it in the player's data, the large
        // and small loads would not differ as intended.
        if (Player.LevelDataDic.ContainsKey((PuzzleName)free[^1])) return app;
        throw new InvalidOperationException("The added levels were not loaded.");
    }

    private static double Load(App app)
    {
        app.MakeCurrent();

        // This also takes the place of the landing, which is the screens' work.
        var isLoaded = false;
        Player.DataLoaded.Add(() => isLoaded = true);
        var milliseconds = Measure.Milliseconds(() =>
        {
            Player.LoadDataFromCloud(true);
            app.RunUntil(() => isLoaded);
        });
        // Finishes what the load has set off after its time is taken, so that it doesn't run into
        // the other app's load.
        app.RunUntilIdle();
        return milliseconds;
    }

    /// <summary>
    /// The single | evaluates all three reads whatever the first ones return, where || could skip
    /// some.
    /// </summary>
    private static void ReadStates() =>
        _ = Player.GetIsUnlocked((PuzzleName)800) | Player.GetFinishStatus((PuzzleName)800) | (Player.GetGoods(GoodsType.Coin) > 0);
}
