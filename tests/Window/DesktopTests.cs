using System.Diagnostics;
using System.Runtime.Versioning;
using Brenvale.Desktop.Scripting;
using Brenvale.Engine;

namespace Brenvale.WindowTests;

/// <summary>What the window has to do with the player's desktop.</summary>
[SupportedOSPlatform("linux")]
public sealed class DesktopTests
{
    [Fact]
    public void TheSplashIsSeenWhileTheGameStarts()
    {
        var splash = Path.Combine(Directory.CreateTempSubdirectory("splash-").FullName, "splash.png");
        new Texture(2, 1, [255, 0, 0, 255, 0, 0, 255, 255]).SavePng(splash);
        using var app = new App(new AppOptions { Width = WindowScene.Width, Height = WindowScene.Height });
        using var window = new WindowHost(app, new WindowOptions { Splash = splash, HasSound = false }, () => SeenPicture.Await("Splash"));
    }

    [Fact]
    public void ThePlayerReadsAndClosesAMessage()
    {
        Exception? fault = null;
        var reader = new Thread(() =>
        {
            fault = Record.Exception(() => SeenPicture.Await("Message"));
            VirtualScreen.Do("mousemove 640 656 mousedown 1 sleep 0.5 mouseup 1").WaitForExit();
        });
        reader.Start();
        const string text = "The disk is full, and nothing can be saved there any more until you have made some room.\nThen try it again.";
        MessageWindow.Show("Test", "It can't start", text);
        reader.Join();
        Assert.Null(fault);
    }

    [Fact]
    public void TheGameFillsALargerWindow()
    {
        using var scene = new WindowScene("Window");
        scene.RunFrames();
        WindowHost.Resize(600, 500);
        scene.RunFrames(10);
        Assert.Equal((600, 500), (scene.App.Screen.Width, scene.App.Screen.Height));
        SeenPicture.Check("Wide");
    }

    /// <summary>A level's clock stands still while another window is used, and everything while the window is minimised.</summary>
    [Fact]
    public void TheGameIsToldWhenThePlayerLeavesTheWindow()
    {
        using var scene = new WindowScene("Window");
        var diary = scene.Root.Add<Diary>();
        WindowManager.SetFocus("Window", true);
        scene.RunFrames();
        diary.Lines.Clear();
        WindowManager.SetFocus("Window", false);
        scene.RunFrames();
        WindowManager.SetFocus("Window", true);
        scene.RunFrames();

        var start = scene.App.Clock.RealTime;
        WindowManager.SetMinimised("Window", true);
        using var later = new Timer(_ => WindowManager.SetMinimised("Window", false), null, 1500, Timeout.Infinite);
        scene.RunFrames(50);
        Assert.Equal(["focus False", "focus True", "pause True", "pause False"], diary.Lines);
        Assert.InRange(scene.App.Clock.RealTime - start, 0, 1.4f);
    }

    [Fact]
    public void AHandPointsAtWhatCanBeClicked()
    {
        using var scene = new WindowScene("Controls");
        scene.RunFrames();
        Assert.NotEqual(PointerAt(40, 25), PointerAt(160, 105));

        // Both a button and a picture are white there.
        string PointerAt(int left, int top)
        {
            var (x, y) = ((int)WindowHost.Position.X + left, (int)WindowHost.Position.Y + top);
            VirtualScreen.Do($"mousemove {x} {y}").WaitForExit();
            scene.RunFrames(5);
            var screen = VirtualScreen.Read();
            return string.Concat(Enumerable.Range(0, 12).Select(row => screen.Pixels![((y + row) * screen.Width + x + 1) * 4] / 128));
        }
    }

    [Fact]
    public void CopiedTextsComeBack()
    {
        using var scene = new WindowScene("Window");
        var desktop = scene.App.Get<Device>().Desktop;
        desktop.Clipboard = "Zoë";
        Assert.Equal("Zoë", desktop.Clipboard);
    }

    [Theory]
    [InlineData("exit 0", false)]
    [InlineData("exit 3", true)]
    public void PagesOpenInTheBrowserOrAreReported(string end, bool isMissing)
    {
        var folder = Directory.CreateTempSubdirectory("browser-").FullName;
        var (browser, opened) = (Path.Combine(folder, "xdg-open"), Path.Combine(folder, "opened"));
        File.WriteAllText(browser, $"#!/bin/sh\necho \"$1\" >\"{opened}\"\n{end}\n");
        File.SetUnixFileMode(browser, UnixFileMode.UserRead | UnixFileMode.UserExecute);
        var path = Environment.GetEnvironmentVariable("PATH");
        Environment.SetEnvironmentVariable("PATH", $"{folder}:{path}");
        using var scene = new WindowScene("Window");
        var wasMissing = false;
        scene.App.Get<Device>().Desktop.Open(new Uri("https://brenvale.example/terms?id=1"), () => wasMissing = true);
        scene.App.RunUntil(() => File.Exists(opened) && (wasMissing || !isMissing));
        scene.App.Run(0.5f);
        Environment.SetEnvironmentVariable("PATH", path);
        Assert.Equal(("https://brenvale.example/terms?id=1\n", isMissing), (File.ReadAllText(opened), wasMissing));
    }

    [Fact]
    public void ASecondGameSaysThatTheFirstOneIsOpen()
    {
        var folder = Directory.CreateTempSubdirectory("second-").FullName;
        using var first = new FileStream(Path.Combine(folder, "in-use"), FileMode.Create, FileAccess.ReadWrite, FileShare.None);
        using var second = StartGame(folder);
        try
        {
            SeenPicture.Await("AlreadyOpen");
            VirtualScreen.Do("mousemove 640 555 mousedown 1 sleep 0.2 mouseup 1").WaitForExit();
            Assert.True(second.WaitForExit(TimeSpan.FromSeconds(10)));
            Assert.Equal(1, second.ExitCode);
        }
        finally
        {
            second.Kill();
        }
    }

    /// <summary>The first picture follows the splash, and the back key does not close the window.</summary>
    [Fact]
    public void ANewPlayerIsWelcomed()
    {
        using var game = StartGame(Directory.CreateTempSubdirectory("first-").FullName);
        try
        {
            SeenPicture.Await("Welcome");
            VirtualScreen.Do("key Escape").WaitForExit();
            Assert.False(game.WaitForExit(TimeSpan.FromSeconds(1)));
        }
        finally
        {
            game.Kill();
            game.WaitForExit();
        }
    }

    private static Process StartGame(string data) => Process.Start("dotnet", [typeof(ScriptCommands).Assembly.Location, "--data", data]);

    private sealed class Diary : Component
    {
        public List<string> Lines { get; } = [];

        protected override void OnFocus(bool hasFocus) => Lines.Add($"focus {hasFocus}");

        protected override void OnPause(bool isPaused) => Lines.Add($"pause {isPaused}");
    }
}
