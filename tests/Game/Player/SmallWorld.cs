/*
 * Provides the base for tests that need a player but no server. The constructor hands FillTables
 * to TestGame, so the small tables are in place before LogIn loads the player from them. Ids are
 * shared between rows: cities and kits name their levels by id, and themes name their kits, so a
 * new row has to fit in with the others. Subclasses work through Player, Store and Finish.
 */
using Brenvale.Engine;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Tests.Player;

/// <summary>A game without a server whose tables hold four cities and four kits, loaded as a login would.</summary>
public abstract class SmallWorld : IDisposable
{
    protected const City Third = (City)3;
    protected const City Fourth = (City)4;

    private readonly TestGame game;

    protected SmallWorld()
    {
        game = new TestGame(_ => FillTables(LocalModelManager.Instance));
        LogIn();
    }

    protected App App => game.App;

    protected static PlayerDataManager Player => PlayerDataManager.Instance;

    protected static UserDataManager Store => UserDataManager.Instance;

    public void Dispose()
    {
        game.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// Player.InitAiriTckets does the loading that a login brings, whatever its name suggests. The
    /// flag then makes the player a returning one.
    /// </summary>
    protected static void LogIn()
    {
        Player.InitAiriTckets();
        Store.SetBoolean("isNewUserStr", false);
    }

    /// <summary>
    /// The city is refreshed after the level is marked, since its state depends on the level's. An
    /// id given twice goes through both steps twice.
    /// </summary>
    protected static void Finish(params int[] levels)
    {
        foreach (var level in levels.Select(id => (PuzzleName)id))
        {
            Player.SetFinishStatus(level, true);
            Player.RefreshCityFinishStatus(level);
        }
    }

    protected static void SetNow(DateTime time) => TimeManager.Instance!.SetTime(time);

    /// <summary>
    /// Some rows are odd on purpose. City 3 has an "x" among its levels, which must be skipped, and
    /// shares level 50 with city 2. Level 52 is missing from kit 2's list because it is named as
    /// its big level.
    /// </summary>
    private static void FillTables(LocalModelManager tables)
    {
        Fill(
            tables.LevelConfig_Level.GetAllBeans(),
            Level(7, 1), Level(20, 2), Level(21, 2), Level(22, 2, PlayMode.PlayMode_Ad), Level(30, 3), Level(31, 3, PlayMode.PlayMode_Pay),
            Level(40, 4), KitLevel(50, 2), KitLevel(51, 2), KitLevel(52, 2, LevelType.BigKit), KitLevel(60, 3), KitLevel(70, 5),
            KitLevel(80, 7));
        Fill(
            tables.LevelConfig_LevelCity.GetAllBeans(),
            CityRow(1, "7", "7"), CityRow(2, "20_21_22_50", "20_21"), CityRow(3, "30_31_x_50", "30_31"), CityRow(4, "40", "40"));
        Fill(
            tables.LevelKit_LevelKit.GetAllBeans(),
            KitRow(2, KitType.Coin, "50_51", big: 52), KitRow(3, KitType.Diamond, "60"), KitRow(5, KitType.Activity, "70"),
            KitRow(7, KitType.Coin, "80"));
        Fill(tables.LevelConfig_LevelTheme.GetAllBeans(), Theme(2), Theme(3), Theme(5), Theme(7));
    }

    /// <summary>
    /// Changes the list in place, so it relies on GetAllBeans returning the table's own list and
    /// not a copy.
    /// </summary>
    private static void Fill<T>(List<T> table, params T[] rows)
    {
        table.Clear();
        table.AddRange(rows);
    }

    private static LevelConfig_Level Level(int id, int city, PlayMode mode = PlayMode.PlayMode_Free) =>
        new() { Id = id, Name = 1, City = city, Type = (int)LevelType.Default, PlayMode = (int)mode, PieceNum = 7, TextureNum = 1 };

    /// <summary>
    /// For a kit level the City column holds the kit's id, not a city's.
    /// </summary>
    private static LevelConfig_Level KitLevel(int id, int kit, LevelType type = LevelType.SmallKit) =>
        new() { Id = id, Name = 1, City = kit, Type = (int)type, PlayMode = (int)PlayMode.PlayMode_Pay, PieceNum = 7, TextureNum = 1 };

    private static LevelConfig_LevelCity CityRow(int id, string levels, string conditions) =>
        new() { Id = id, NameId = 6001, LevelArray = levels, UnlockTheConditions = conditions, MusicId = 1, CityColorBg = "green" };

    /// <summary>
    /// A big of 0 means that the kit has no big level. All kits are SSR, so counts of SSR kits
    /// equal counts of all kits.
    /// </summary>
    private static LevelKit_LevelKit KitRow(int id, KitType type, string levels, int big = 0) =>
        new() { Id = id, KitType = (int)type, LevelArray = levels, KitPuzzleName = big, KitRarityLevel = (int)RarityLevel.SSR };

    /// <summary>
    /// The theme's id is one above its kit's, so a test that mixes up the two fails.
    /// </summary>
    private static LevelConfig_LevelTheme Theme(int kit) => new() { Id = kit + 1, IdArray = $"{kit}", ThemeType = (int)ThemeType.Kit };
}
