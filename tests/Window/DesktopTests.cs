/*
 * Checks how the window and the engine behave on an X desktop. The tests act from outside, through
 * WindowManager, xdotool, xrandr or an xdg-open of their own, and then compare what the engine has
 * noticed. The game learns of such a step only while frames run or events are read, so some of
 * these come before the result is checked. Screen mode and PATH are shared beyond a single test,
 * so the tests that change them also set them back.
 */
using System.Diagnostics;
using System.Runtime.Versioning;
using Brenvale.Engine;

namespace Brenvale.WindowTests;

/// <summary>What the window has to do with the player's desktop.</summary>
[SupportedOSPlatform("linux")]
public sealed class DesktopTests
{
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
    public void TheGameEndsWhenThePlayerClosesTheWindow()
    {
        using var scene = new WindowScene("Window");
        scene.RunFrames();
        WindowManager.Close("Window");
        // Between two frames, the window reads its events several times.
        scene.Window.ReadEvents();
        scene.Window.ReadEvents();
        Assert.False(scene.Window.RunFrame());
    }

    [Fact]
    public void AFilledScreenStaysFilledInAnotherResolution()
    {
        using var scene = new WindowScene("Window");
        // The key F11 goes to the window that has the focus.
        WindowManager.SetFocus("Window", true);
        // The timing of 800 by 600 points: 40 MHz over 1056 by 628, blanks included, makes about
        // 60 pictures a second.
        Process.Start("xrandr", "--newmode small 40 800 840 968 1056 600 601 605 628").WaitForExit();
        Process.Start("xrandr", "--addmode screen small").WaitForExit();
        // The entries run in the order in which they are written, each from the state that the one
        // before has left. The last two undo the first two: the screen is 1280 wide again, then
        // the window has its own width.
        int[] widths =
        [
            WidthAfter("xdotool", "key F11"),
            WidthAfter("xrandr", "--output screen --mode small"),
            WidthAfter("xrandr", "--output screen --mode 1280x1024"),
            WidthAfter("xdotool", "key F11"),
        ];
        Assert.Equal([1280, 800, 1280, WindowScene.Width], widths);

        int WidthAfter(string program, string arguments)
        {
            Process.Start(program, arguments).WaitForExit();
            // The program may end before the window has its new size, so frames run for another
            // 1.5 seconds of the engine's clock.
            var end = scene.App.Clock.RealTime + 1.5f;
            while (scene.App.Clock.RealTime < end) scene.RunFrames(1);
            return scene.App.Screen.Width;
        }
    }

    /// <summary>A level's clock stands still while another window is used, and everything while the window is minimised.</summary>
    [Fact]
    public void TheGameIsToldWhenThePlayerLeavesTheWindow()
    {
        using var scene = new WindowScene("Window");
        var diary = scene.Root.Add<Diary>();
        WindowManager.SetFocus("Window", true);
        scene.RunFrames();
        // Drops what the start and the first focus wrote, so that only the four changes below are
        // compared.
        diary.Lines.Clear();
        WindowManager.SetFocus("Window", false);
        scene.RunFrames();
        WindowManager.SetFocus("Window", true);
        scene.RunFrames();

        var start = scene.App.Clock.RealTime;
        WindowManager.SetMinimised("Window", true);
        // A timer brings the window back from another thread, so this does not depend on frames
        // going on while it is minimised.
        using var later = new Timer(_ => WindowManager.SetMinimised("Window", false), null, 1500, Timeout.Infinite);
        // Ends at the fourth line, or after 500 frames if a message stays out, so that the
        // comparison below fails instead of the test hanging.
        for (var i = 0; i < 500 && diary.Lines.Count < 4; i++) scene.RunFrames(1);
        Assert.Equal(["focus False", "focus True", "pause True", "pause False"], diary.Lines);
        // The window is away for 1.5 seconds. A clock that ran on meanwhile would exceed 1.4.
        Assert.InRange(scene.App.Clock.RealTime - start, 0, 1.4f);
    }

    [Fact]
    public void FewFramesAreDrawnWhileAnotherWindowIsUsed()
    {
        using var scene = new WindowScene("Window", new WindowOptions { SavesPower = true, HasSound = false });
        WindowManager.SetFocus("Window", true);
        scene.RunFrames();
        WindowManager.SetFocus("Window", false);
        scene.RunFrames();
        var start = Stopwatch.GetTimestamp();
        scene.RunFrames(10);
        // Ten frames in 0.6 seconds or more are at most about 17 a second.
        Assert.InRange(Stopwatch.GetElapsedTime(start).TotalSeconds, 0.6, 60);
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
            // Takes the red of twelve pixels downwards, one to the right of the pointer's place,
            // and makes each a 0 or 1: 127 / 128 is 0, 255 / 128 is 1. As the ground is white at
            // both places, different digits mean different pointers.
            return string.Concat(Enumerable.Range(0, 12).Select(row => screen.Pixels![((y + row) * screen.Width + x + 1) * 4] / 128));
        }
    }

    [Fact]
    public void CopiedTextsComeBack()
    {
        using var scene = new WindowScene("Window");
        var desktop = scene.App.Get<Device>().Desktop;
        // The last letter takes two bytes in UTF-8, so a mix-up of bytes and characters would
        // change the text.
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
        // This script takes the place of the system's xdg-open: it writes down the address it was
        // given and ends with the code of the case, where 3 has to be reported as a failure.
        File.WriteAllText(browser, $"#!/bin/sh\necho \"$1\" >\"{opened}\"\n{end}\n");
        File.SetUnixFileMode(browser, UnixFileMode.UserRead | UnixFileMode.UserExecute);
        var path = Environment.GetEnvironmentVariable("PATH");
        // The folder comes first, so that its xdg-open is found before an installed one.
        Environment.SetEnvironmentVariable("PATH", $"{folder}:{path}");
        using var scene = new WindowScene("Window");
        var wasMissing = false;
        scene.App.Get<Device>().Desktop.Open(new Uri("https://brenvale.example/terms?id=1"), () => wasMissing = true);
        // The shell creates the file before echo fills it, so the length is checked too. With exit
        // 3 the report must also have come.
        scene.App.RunUntil(() => File.Exists(opened) && new FileInfo(opened).Length > 0 && (wasMissing || !isMissing));
        // With exit 0, these frames give a wrong report the time to arrive.
        scene.RunFrames(30);
        // Set back before the comparison, so that a mismatch does not leave the changed PATH to
        // other tests.
        Environment.SetEnvironmentVariable("PATH", path);
        Assert.Equal(("https://brenvale.example/terms?id=1\n", isMissing), (File.ReadAllText(opened), wasMissing));
    }

    private sealed class Diary : Component
    {
        public List<string> Lines { get; } = [];

        protected override void OnFocus(bool hasFocus) => Lines.Add($"focus {hasFocus}");

        protected override void OnPause(bool isPaused) => Lines.Add($"pause {isPaused}");
    }
}
