/*
 * Sends mouse and keyboard events to the window from outside and checks what the engine makes of
 * them. Hear sends one command, gathers what InputState tells in each frame and answers it as one
 * sorted text, which is compared with the table in Cases. The other tests play steps on the
 * controls and compare their values, or hold a saved picture against the screen.
 */
using System.Numerics;
using Brenvale.Engine;
using SkiaSharp;

namespace Brenvale.WindowTests;

/// <summary>What the game hears of the system's mouse and keyboard.</summary>
public sealed class InputTests
{
    /// <summary>
    /// The pauses leave time for frames between the keys, so that Alt is already down when Return
    /// comes.
    /// </summary>
    private const string AltEnter = "keydown alt sleep 0.1 key Return sleep 0.1 keyup alt";

    /// <summary>
    /// All are sent in this order to one scene, so the second F11 and the second AltEnter undo the
    /// first. X numbers the middle button 2 and the right one 3, which the engine tells as 2 and 1,
    /// and its buttons 4 and 5 are the wheel. Letters with Control must give no typed text.
    /// </summary>
    private static readonly (string Command, string Heard)[] Cases =
    [
        ("click 1", "button 0"),
        ("click 2", "button 2"),
        ("click 3", "button 1"),
        ("click 4", "wheel 1"),
        ("click 5", "wheel -1"),
        ("click --repeat 5 --delay 0 4", "wheel 5"),
        ("mousedown 1 click 5 mouseup 1", "button 0, wheel -1"),
        ("key a", "A, typed a"),
        ("key Escape", "Back"),
        ("key KP_Enter", "Enter"),
        ("key Return BackSpace Delete", "Backspace, Delete, Enter"),
        ("key Left Right Up Down Home End Tab", "Down, End, Home, Left, Right, Tab, Up"),
        ("key Super_R", "Control"),
        ("key Shift_R", "Shift"),
        ("key ctrl+c", "C, Control"),
        ("key ctrl+v", "Control, V"),
        ("key ctrl+x", "Control, X"),
        ("key F11", "full screen"),
        ("key F11", "window"),
        (AltEnter, "full screen"),
        (AltEnter, "window"),
    ];

    [Fact]
    public void EveryPressIsHeardOnce()
    {
        using var scene = new WindowScene("Still");
        scene.RunFrames();
        var middle = WindowHost.Position + new Vector2(WindowScene.Width, WindowScene.Height) / 2;
        // Clicks and wheel go to what lies under the pointer, so it is moved over the window
        // first.
        Hear(scene, $"mousemove {middle.X} {middle.Y}");
        Assert.Equal(Cases, Cases.Select(sent => (sent.Command, Hear(scene, sent.Command))));
    }

    [Fact]
    public void APlayerUsesControls()
    {
        using var scene = new WindowScene("Controls");
        scene.ShowSteps();
        // Backspace takes the 7 from "Zoe 7", and Home puts the a in front, which leaves "aZoe "
        // with its blank.
        scene.Play("click Tick; drag Knob 205,20; wheel List -3; click Field; type \"Zoe 7\"; key Backspace; key Home; type \"a\"");
        Assert.Equal((true, "aZoe "), (scene.Find<Toggle>("Tick").IsOn, scene.Find<InputField>("Field").Text));
        Assert.Equal(0.75f, scene.Find<Slider>("Volume").Value, 0.05f);
        Assert.Equal(0, scene.Find<ScrollView>("List").VerticalPosition);
        SeenPicture.Check("UsedControls");
        // Control and A select the old text, so the new one replaces it.
        scene.Play("click Field; key Control A; type \"Zoé 中\"");
        Assert.Equal("Zoé 中", scene.Find<InputField>("Field").Text);
    }

    [Fact]
    public void ASavedPictureShowsTheWindow()
    {
        var file = Path.Combine(Directory.CreateTempSubdirectory("capture-").FullName, "window.png");
        using var scene = new WindowScene("Controls");
        scene.ShowSteps();
        scene.Play($"capture {file}");
        using var saved = SKBitmap.Decode(file);
        Assert.Equal((WindowScene.Width, WindowScene.Height), (saved.Width, saved.Height));

        var (screen, corner) = (VirtualScreen.Read(), WindowHost.Position);
        for (var y = 5; y < saved.Height; y += 10)
        {
            for (var x = 5; x < saved.Width; x += 10)
            {
                // Turns a point of the window into one of the screen. With the window at 100, 50
                // on a screen 1280 wide, the point 15, 5 is pixel 55 * 1280 + 115 = 70515, and its
                // red is byte 282060.
                var seen = ((int)corner.Y + y) * screen.Width + (int)corner.X + x;
                // The d makes 30 a tolerance and not a number of decimal places.
                Assert.Equal(screen.Pixels![seen * 4], saved.GetPixel(x, y).Red, 30d);
            }
        }
    }

    /// <summary>What came of it, in the order of the alphabet: keys pressed at once may come in any.</summary>
    private static string Hear(WindowScene scene, string command)
    {
        var heard = new List<string>();
        using var sender = VirtualScreen.Do(command);
        // Counts down only once the sender has ended, so late events still find frames to arrive
        // in. A press that is told in two frames would be listed twice and fail the case.
        for (var rest = 5; rest > 0; rest -= sender.HasExited ? 1 : 0)
        {
            var width = scene.App.Screen.Width;
            scene.RunFrames(1);
            var input = InputState.Current;
            if (input.Typed != "") heard.Add($"typed {input.Typed}");
            if (input.Wheel != 0) heard.Add($"wheel {input.Wheel}");
            heard.AddRange(Enumerable.Range(0, 3).Where(input.IsDown).Select(button => $"button {button}"));
            heard.AddRange(Enum.GetValues<Key>().Where(input.IsKeyDown).Select(key => $"{key}"));
            // The width from before the frame tells the direction: leaving the usual width means
            // full screen.
            if (scene.App.Screen.Width != width) heard.Add(width == WindowScene.Width ? "full screen" : "window");
        }

        // Ordinal order puts capitals before small letters, hence "A, typed a".
        return string.Join(", ", heard.Order(StringComparer.Ordinal));
    }
}
