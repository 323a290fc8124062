using Brenvale.Engine;
using Brenvale.Game.Framework;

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
        hand.Click("Start");
        Assert.Equal((12, 1), (options.Level, options.Starts));
        Assert.DoesNotContain(app.Log.Lines, line => line.Level != LogLevel.Info);
    }

    [Fact]
    public void OneRecordingMeasuresFiveSecondsOfFrames()
    {
        ProfilerUtils.BeginRecord();
        ProfilerUtils.BeginRecord();
        app.Run(21);
        Assert.Null(app.World.FindComponent<ProfilerUtils>());
        var lines = File.ReadAllLines(Assert.Single(Directory.GetFiles(app.Files.Data, "profiler_*.log")));
        Assert.InRange(lines.Length, 290, 310);
        Assert.All(lines, line => Assert.Equal(lines[0].Count(letter => letter == ','), line.Count(letter => letter == ',')));
    }

    [Fact]
    public void TheOpacityOfAPictureIsWrittenBesideIt()
    {
        var folder = Path.Combine(app.Files.Data, "a.b");
        var tool = new SceneObject("Tool").Add<TransparentSeparation>();
        (tool.tex, tool.oldPath) = (new Texture(1, 1, [9, 8, 7, 64]), Path.Combine(folder, "icon.png"));
        app.Frames();
        Assert.Equal("icon_ETC1_A.png", Path.GetFileName(Assert.Single(Directory.GetFiles(folder))));
    }

    [Fact]
    public void PathsOfPartsBeginBelowTheirPanel()
    {
        var panel = new SceneObject("ShopPanel(Clone)", new SceneObject("First"));
        new SceneObject("BuyBtn", new SceneObject("Frame", panel));
        ControlPathTool.Compose<Shop>(panel, "ShopPanel");
        Assert.Contains(app.Log.Lines, line => line.Text.Contains("BuyBtn = Owner.FindChild(\"Frame/BuyBtn\");"));
        Assert.Contains(app.Log.Lines, line => line.Text.EndsWith("没有被添加的成员变量: Title"));
    }

    private sealed class Options
    {
        public int Level { get; set; }

        public int Starts { get; private set; }

        public void Start() => Starts++;
    }

    private sealed class Shop
    {
        public SceneObject? BuyBtn = null;
        public Text? Title = null;
    }
}
