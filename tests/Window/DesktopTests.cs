using Brenvale.Engine;

namespace Brenvale.WindowTests;

/// <summary>What the window has to do with the player's desktop.</summary>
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
        MessageWindow.Show("Test", "It can't start", "The disk is full, and nothing can be saved there any more.\nIs it the right one?");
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

    [Fact]
    public void TextsAndPagesReachOtherPrograms()
    {
        using var scene = new WindowScene("Window");
        var desktop = scene.App.Get<Device>().Desktop;
        desktop.Clipboard = "Zoë";
        Assert.Equal("Zoë", desktop.Clipboard);

        var isMissing = false;
        desktop.Open(new Uri("https://brenvale.example/"), () => isMissing = true);
        scene.App.RunUntil(() => isMissing);
    }
}
