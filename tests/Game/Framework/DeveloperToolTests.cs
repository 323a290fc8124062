/*
 * Checks the tools for developers: the debug console, the message log, the frame and memory
 * reports, and the helpers that write pictures and paths. The tests drive an app in debug mode and
 * judge by what is left in its log or in its folders. Time is simulated through app.Run, so
 * minutes of reports take no real minutes.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Framework;

public sealed class DeveloperToolTests : IDisposable
{
    private readonly App app = new(new AppOptions { ContentFolder = TestContent.Folder, Debug = true });

    public void Dispose() => app.Dispose();

    [Fact]
    public void TheConsoleSetsPropertiesAndCallsMethods()
    {
        var options = new Options { Level = 3 };
        DebugConsole.Open(options);
        var hand = new Hand(app);
        hand.Click("Tab");
        hand.Click("Level/Value");
        hand.Type("12");
        // No key confirms the typed text; the click on Start has to find the new level already in
        // place.
        hand.Click("Start");
        Assert.Equal((12, 1), (options.Level, options.Starts));
        // A line above Info would mean that the console had trouble with a property or a method.
        Assert.DoesNotContain(app.Log.Lines, line => line.Level != LogLevel.Info);
    }

    [Fact]
    public void TheConsoleKeepsAValueWhenAnotherIsImpossible()
    {
        var options = new Options { Kind = LogLevel.Error };
        DebugConsole.Open(options);
        var hand = new Hand(app);
        hand.Click("Tab");
        hand.Click("Kind/Value");
        // Not a name of a LogLevel. The property keeps Error, the field shows that value again and
        // a warning lists what may be written.
        hand.Type("loud");
        hand.Click("Start");
        Assert.Equal((LogLevel.Error, "Error"), (options.Kind, app.World.Find("Kind")!.GetBelow<InputField>()!.Text));
        Assert.Contains(app.Log.Lines, line => line.Level == LogLevel.Warning && line.Text.StartsWith("Kind: Write one of"));
    }

    [Fact]
    public void TheLogOfMessagesShowsNoToken()
    {
        NetLog.Sent("login", """{"accessToken": "secret","name":"Ada"}""");
        // Only the value of the token is replaced; the spacing and the other fields stay as they
        // were sent.
        Assert.EndsWith("""{"accessToken": "***","name":"Ada"}""", app.Log.Lines[^1].Text);
    }

    [Fact]
    public void OneRecordingMeasuresFiveSecondsOfFrames()
    {
        ProfilerUtils.BeginRecord();
        // A second call during a recording must not start another, so a single file is expected.
        ProfilerUtils.BeginRecord();
        app.Run(21);
        Assert.Null(app.World.FindComponent<ProfilerUtils>());
        var lines = File.ReadAllLines(Assert.Single(Directory.GetFiles(app.Files.Data, "profiler_*.log")));
        // Five seconds at 60 frames make about 300 lines, with some room at both ends.
        Assert.InRange(lines.Length, 290, 310);
        // Equal numbers of commas mean that the lines have the same columns as the first.
        Assert.All(lines, line => Assert.Equal(lines[0].Count(letter => letter == ','), line.Count(letter => letter == ',')));
    }

    [Fact]
    public void MemoryIsReportedOnceAMinuteForEachName()
    {
        // Two paths hold textures with the same name, which the report has to merge.
        foreach (var path in new[] { "a", "b" }) app.Get<AssetStore>().Put(path, new Texture(500, 500) { Name = "Sky" });
        // Reading the property is enough to set the reports going; its value isn't needed.
        _ = MemoryMonitor.Instance;
        app.Run(59);
        Assert.DoesNotContain(app.Log.Lines, line => line.Text.StartsWith("Texture"));
        app.Run(62);
        // 121 seconds hold two reports with one line each. A line for each path would make four.
        Assert.Equal(2, app.Log.Lines.Count(line => line.Text == "Texture: Sky: Memory: 1"));
    }

    [Fact]
    public void PicturesOfALevelAreNamedAfterItsSceneAndSide()
    {
        var folder = Directory.CreateTempSubdirectory("brenvale-").FullName;
        // The data lies one level down because the pictures are written to TexturePacker beside
        // it, which keeps them inside the temporary folder.
        using var other = new App(new AppOptions { DataFolder = Path.Combine(folder, "data") });
        other.Get<Scenes>().Load("LevelWindmill");
        other.Frames();
        new SceneObject("Main Camera").Add<Camera>();
        var tools = new SceneObject("Mill").Add<AutoTools>();
        other.Frames();
        tools.StartRoutine(tools.OnGetModePictureFunction());
        // Only the part before the first underscore, A01, is found in the file names. The folder
        // Windmill comes from the scene LevelWindmill.
        tools.SetPictureName("A01_item_2");
        other.Frames(2);
        var files = Directory.GetFiles(Path.Combine(folder, "TexturePacker"), "*", SearchOption.AllDirectories);
        Assert.Equal(
            ["Screenshot/A01_Direction_Front.png", "Windmill/TempTexture/A01_Direction_Front.png"],
            files.Select(file => Path.GetRelativePath(Path.Combine(folder, "TexturePacker"), file).Replace('\\', '/')).Order());
        Directory.Delete(folder, true);
    }

    [Fact]
    public void TheOpacityOfAPictureIsWrittenBesideIt()
    {
        // The dot in the folder's name must survive: only the file name gets the addition. The
        // test doesn't create the folder, so the tool has to.
        var folder = Path.Combine(app.Files.Data, "a.b");
        var tool = new SceneObject("Tool").Add<TransparentSeparation>();
        (tool.Tex, tool.OldPath) = (new Texture(1, 1, [9, 8, 7, 64]), Path.Combine(folder, "icon.png"));
        app.Frames();
        Assert.Equal("icon_ETC1_A.png", Path.GetFileName(Assert.Single(Directory.GetFiles(folder))));
    }

    [Fact]
    public void PathsOfPartsBeginBelowTheirPanel()
    {
        // Neither the parent First nor the panel itself, with its "(Clone)", may appear in the
        // path, which has to begin at Frame.
        var panel = new SceneObject("ShopPanel(Clone)", new SceneObject("First"));
        new SceneObject("BuyBtn", new SceneObject("Frame", panel));
        ControlPathTool.Compose<Shop>(panel, "ShopPanel");
        Assert.Contains(app.Log.Lines, line => line.Text.Contains("BuyBtn = Owner.FindChild(\"Frame/BuyBtn\");"));
        Assert.Contains(app.Log.Lines, line => line.Level == LogLevel.Error && line.Text.EndsWith("没有被添加的成员变量: Title"));
    }

    /// <summary>
    /// The console works on a plain object. Starts can't be set from outside, so its count shows
    /// that the method was really called.
    /// </summary>
    private sealed class Options
    {
        public int Level { get; set; }

        public LogLevel Kind { get; set; }

        public int Starts { get; private set; }

        public void Start() => Starts++;
    }

    /// <summary>
    /// The names of the fields are what is looked up below the panel. BuyBtn has an object there
    /// and Title has none, which gives the error in the log.
    /// </summary>
    private sealed class Shop
    {
        public SceneObject? BuyBtn = null;
        public Text? Title = null;
    }
}
