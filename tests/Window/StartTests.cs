/*
 * Checks the pictures that appear before or instead of play, some within this process and others
 * by starting the game as a process of its own. SeenPicture waits for a picture, and VirtualScreen
 * then clicks or presses a key. Each started game gets a new temporary data folder, so no test
 * finds what another one saved.
 */
using System.Diagnostics;
using Brenvale.Desktop.Scripting;
using Brenvale.Engine;

namespace Brenvale.WindowTests;

/// <summary>What a player sees while the game starts, or when it can't.</summary>
public sealed class StartTests
{
    [Fact]
    public void TheSplashIsSeenWhileTheGameStarts()
    {
        var splash = Path.Combine(Directory.CreateTempSubdirectory("splash-").FullName, "splash.png");
        // Two opaque pixels, red on the left and blue on the right.
        new Texture(2, 1, [255, 0, 0, 255, 0, 0, 255, 255]).SavePng(splash);
        using var app = new App(new AppOptions { Width = WindowScene.Width, Height = WindowScene.Height });
        using var window = new WindowHost(app, new WindowOptions { Splash = splash, HasSound = false }, () => SeenPicture.Await("Splash"));
    }

    [Fact]
    public void ThePlayerReadsAndClosesAMessage()
    {
        Exception? fault = null;
        // The message is closed by this thread's click, so the thread has to run before Show is
        // called.
        var reader = new Thread(() =>
        {
            // An exception that left this thread would end the whole test process. It is kept here
            // and asserted after the join.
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
    public void ASecondGameSaysThatTheFirstOneIsOpen()
    {
        var folder = Directory.CreateTempSubdirectory("second-").FullName;
        // No first game runs: holding this file open without sharing is what the second one meets.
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
            // Also ends a game that ignored the click. It does nothing once the process has
            // exited.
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
            // False means that the game still runs a second after the key.
            Assert.False(game.WaitForExit(TimeSpan.FromSeconds(1)));
        }
        finally
        {
            game.Kill();
            // Kill only asks for the end, so this waits until the process is gone.
            game.WaitForExit();
        }
    }

    /// <summary>
    /// Runs the assembly that contains ScriptCommands, with its data kept in the given folder.
    /// </summary>
    private static Process StartGame(string data) => Process.Start("dotnet", [typeof(ScriptCommands).Assembly.Location, "--data", data]);
}
