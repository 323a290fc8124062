/*
 * Runs the game's App against a local GameServer that hands out bundle files from a temporary
 * folder. The constructor publishes the files, starts the server and then the app. Restart
 * replaces the app alone, so the server and the device's data folder carry over and show what
 * outlives a run. Download and LoadCard start work that ends later and run the app until the
 * answer is in.
 */
using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Server;

namespace Brenvale.Game.Tests.Assets;

/// <summary>A device with its bundle cache, and a real content server whose files a test may change.</summary>
internal sealed class BundleDevice : IDisposable
{
    public const PuzzleName Level = PuzzleName.LTB;
    /// <summary>
    /// The order counts: tests compare it with the order in which the bundles arrive.
    /// </summary>
    public static readonly string[] LevelBundles = ["ltb", "ltb_gray", "ltb_0", "levelltb"];

    /// <summary>
    /// Holds the served files, the server's data and the device's data, so deleting it at the end
    /// clears up after the three.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("brenvale-bundles-").FullName;
    private readonly GameServer server;

    public BundleDevice()
    {
        var served = Directory.CreateDirectory(Path.Combine(folder, "served")).FullName;
        foreach (var name in LevelBundles.Concat(["christmas", "christmas_gray", "christmas_0", "levelchristmas"])) Publish(name);
        server = GameServer.Start(new GameServerOptions { DataFolder = Path.Combine(folder, "server"), BundleFolder = served });
        Start();
    }

    /// <summary>
    /// Set by Start, which the constructor calls, and replaced by Restart. A reference kept across
    /// a restart points to a disposed app.
    /// </summary>
    public App App { get; private set; } = null!;

    /// <summary>The ends of downloads, such as "done LTB" and "failed None".</summary>
    public List<string> Events { get; } = [];

    public string ServedFile(string name) => Path.Combine(folder, "served", name);

    /// <summary>
    /// Overwriting lets a test put back a file that it has damaged or deleted.
    /// </summary>
    public void Publish(string name) => File.Copy(Path.Combine(TestContent.Folder, "bundles", name), ServedFile(name), overwrite: true);

    /// <summary>Downloads a level and tells how it ended.</summary>
    public string Download(PuzzleName level = Level)
    {
        // Old events go first, or the wait below would end at once with the outcome of an earlier
        // download.
        Events.Clear();
        AssetProvider.DownloadODR(level, isShowUI: false);
        App.RunUntil(() => Events.Count > 0);
        // The extra frames give a second event time to turn up, which Single would then reject.
        App.Frames(3);
        return Assert.Single(Events);
    }

    public Sprite? LoadCard()
    {
        // A list tells "answered with null" from "not answered yet", since null is a valid answer
        // here.
        List<Sprite?> answers = [];
        BrenAssetBundleManager.GetAsset<Sprite>("LTB", answers.Add);
        App.RunUntil(() => answers.Count > 0);
        return Assert.Single(answers);
    }

    public void Restart()
    {
        // The old app has to let go of the device folder before the new one opens the same folder.
        App.Dispose();
        Start();
    }

    public void Dispose()
    {
        App.Dispose();
        server.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    private void Start()
    {
        App = new App(new AppOptions { ContentFolder = TestContent.Folder, DataFolder = Path.Combine(folder, "device") });
        GameStart.Prepare(App);
        App.Get<ServerHosts>().UseForAll(server.Address);
        AssetProvider.Instance.UseSimulatedPath = false;
        AssetProvider.Instance.InitABInfo();
        // Attached after InitABInfo, so the list holds nothing that the start itself may raise.
        AssetProvider.DownloadFinished.Add(level => Events.Add($"done {level}"));
        AssetProvider.DownloadFailed.Add(level => Events.Add($"failed {level}"));
    }
}
