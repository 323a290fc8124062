using System.Diagnostics;
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Desktop.Scripting;

/// <summary>Sends input to an X server with xdotool: a frame's events in one call, since each takes a process.</summary>
internal sealed class XMouse(App app, WindowHost window) : SystemMouse(app, window)
{
    private const string WheelUp = "4";
    private const string WheelDown = "5";
    private readonly List<string> words = [];

    protected override void Move(Vector2 place) => words.AddRange(["mousemove", $"{place.X:0}", $"{place.Y:0}"]);

    protected override void Press(MouseKey button, bool isDown) => words.AddRange([isDown ? "mousedown" : "mouseup", $"{(int)button}"]);

    protected override void Press(Key key, bool isDown) => words.AddRange([isDown ? "keydown" : "keyup", NameOf(key)]);

    protected override void Turn(int notches) => words.AddRange(["click", "--delay", "0", notches > 0 ? WheelUp : WheelDown]);

    protected override void Type(string text) => Run(["type", "--delay", "60", "--", text]);

    protected override void Finish()
    {
        if (words.Count > 0) Run(words);
        words.Clear();
    }

    private static string NameOf(Key key) => key switch
    {
        Key.Back => "Escape",
        Key.Enter => "Return",
        Key.Backspace => "BackSpace",
        Key.Control => "ctrl",
        Key.Shift => "shift",
        Key.A or Key.C or Key.V or Key.X or Key.P => key.ToString().ToLowerInvariant(),
        _ => key.ToString(),
    };

    private void Run(IReadOnlyCollection<string> command)
    {
        // Without a language that has them, xdotool refuses letters beyond ASCII.
        var start = new ProcessStartInfo("xdotool", command) { Environment = { ["LC_ALL"] = "C.UTF-8" } };
        using var process = Process.Start(start)!;
        // Letters that the keyboard lacks are mapped to a key only for a moment, in which the window must read them.
        while (!process.WaitForExit(2)) Window.ReadEvents();
        if (process.ExitCode != 0) throw new InvalidOperationException($"xdotool {string.Join(' ', command)} failed.");
    }
}
