using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Game.Puzzle;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Economy;

/// <summary>A game without a window in which a simulated player acts by the server's messages and the game's managers.</summary>
internal sealed class EconomyGame : IDisposable
{
    private const float Patience = 60;
    private readonly string? ownFolder;
    private readonly App app;
    private int videosLeft;
    private TimeSpan waited;

    public EconomyGame(PlayerHabits habits)
    {
        Habits = habits;
        ownFolder = Directory.CreateTempSubdirectory("brenvale-economy-").FullName;
        app = new App(new AppOptions { ContentFolder = TestContent.Folder, DataFolder = ownFolder, Seed = 1 });
        app.Get<Lockstep>().IsOn = true;
        app.Get<LocalServer>().Start();
        app.Get<DesktopKits>().Consent = false;
        GameStart.Open(app);
        app.RunUntil(() => PreparedPlayers.HasLanded, Patience);
        Settle();

        BuildFirstLevel();
        Purse = PurseOf(app);
    }

    /// <summary>Acts in a game that runs already, and leaves it running.</summary>
    public EconomyGame(App running, PlayerHabits habits) => (app, Habits, Purse) = (running, habits, PurseOf(running));

    public static PlayerDataManager Player => PlayerDataManager.Instance;

    public PlayerHabits Habits { get; }

    public Purse Purse { get; }

    /// <summary>Counts from 1.</summary>
    public int Day { get; private set; }

    /// <summary>The coins for the next model, which the player does not spend on anything else.</summary>
    public int Savings { get; set; }

    /// <summary>The player's characters, as the server described them last.</summary>
    public List<CharactorInfo> Characters { get; } = [];

    public AskedModels Asked { get; } = new();

    /// <summary>Models that were built for the first time.</summary>
    public int ModelsBuilt { get; set; }

    /// <summary>What the player does from now on is listed under this name.</summary>
    public void Note(string occupation) => Purse.Occupation = occupation;

    public static bool IsUnlocked(FunctionIdType function) => GuideHelper.Instance.GetIsFunctionUnlock(function);

    /// <summary>Whether the player may build the model; prizes of today count from the next login on.</summary>
    public static bool Owns(int level) => Player.GetIsUnlocked((PuzzleName)level);

    public static List<int> ModelsOf(int kit) => Player.GetKitLevelList((Kit)kit);

    /// <summary>Whether the player lacks a model of the kit.</summary>
    public static bool Lacks(int kit) => !ModelsOf(kit).TrueForAll(Owns);

    /// <summary>How many of these goods the server knows.</summary>
    public int Count(GoodsType goods) => Purse.Count((int)goods);

    /// <summary>Lets the night pass, and logs the player in again.</summary>
    public void BeginDay()
    {
        if (Day++ > 0) TimeManager.Skip(TimeSpan.FromDays(1) - waited);
        waited = default;
        videosLeft = Habits.Videos;
        Note("login");
        Player.InitAfData();
        CurrencyVerificationManager.Instance.SynGoodsDataToServer();
        Settle();
        FirstWorldLocks.Refresh();
    }

    /// <summary>Lets some hours of the day pass.</summary>
    public void Wait(TimeSpan time)
    {
        TimeManager.Skip(time);
        waited += time;
    }

    /// <summary>Sends a message and answers its data; null when the server refuses.</summary>
    public T? Ask<T>(int message, object? request = null)
        where T : class
    {
        NetReply<T>? reply = null;
        NetWorkManager.Instance.Send<T>(message, request ?? new object(), answer => reply = answer, SendOptions.Silent);
        app.RunUntil(() => reply is not null);
        Purse.Update();
        return reply!.IsOk ? reply.Data : null;
    }

    /// <summary>Sends a message whose data nobody reads; false when the server refuses.</summary>
    public bool Tell(int message, object? request = null)
    {
        NetReply? reply = null;
        NetWorkManager.Instance.Send(message, request ?? new object(), answer => reply = answer, SendOptions.Silent);
        app.RunUntil(() => reply is not null);
        Purse.Update();
        return reply!.IsOk;
    }

    /// <summary>Watches a video; false when the player has seen enough of them today.</summary>
    public bool WatchVideo()
    {
        if (videosLeft < 1) return false;

        videosLeft--;
        DailyTaskManager.Instance.SendTaskData(DailyTaskNewType.WatchVideoAd, 1);
        Settle();
        return true;
    }

    /// <summary>Sends a message that takes a video. A refusal costs none.</summary>
    public bool TellForVideo(int message, object? request = null) => videosLeft > 0 && Tell(message, request) && WatchVideo();

    /// <summary>Spends goods as the game's own screens do; false when there are too few.</summary>
    public bool TryPay(GoodsType goods, int price)
    {
        if (Count(goods) < price) return false;

        var isPaid = false;
        Player.CostGoods(goods, price, result => isPaid = result.IsPaid);
        Settle();
        return isPaid;
    }

    /// <summary>Waits until all that the game's managers have sent is answered.</summary>
    public void Settle()
    {
        app.RunUntilIdle(Patience);
        Purse?.Update();
    }

    public void Dispose()
    {
        Purse.Dispose();
        if (ownFolder is null) return;

        app.Dispose();
        Directory.Delete(ownFolder, recursive: true);
    }

    private static Purse PurseOf(App app) => new(Path.Combine(app.Files.Data, "server", "server.db"));

    /// <summary>A newcomer lands in the first level, and gets nowhere else before it is built.</summary>
    private void BuildFirstLevel()
    {
        new LevelHand(app).FinishLevel();
        app.RunUntil(() => UIManager.Instance.IsOpenPanel(GameState.puzzleResultPanel), Patience);
        PuzzleManager.Instance.ExitBattle();
        Settle();
        Player.IsFirstLogin = false;
        LevelCoins.PayAllUnclaimed();
        Settle();
        ModelsBuilt = 1;
    }
}
