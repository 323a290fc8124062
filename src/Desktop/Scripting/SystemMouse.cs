using System.Diagnostics;
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Desktop.Scripting;

/// <summary>Sends a <see cref="Hand"/>'s input through the X server with xdotool, so that it reaches the window like a player's.</summary>
internal sealed class SystemMouse(App app, WindowHost window)
{
    private RawInput last;

    public void Send(RawInput input)
    {
        string[] words = [.. Motion(input), .. Buttons(input), .. Wheel(input), .. Keys(input)];
        if (words.Length > 0) Run(words);
        if (input.Typed is { } text) Run(["type", "--delay", "60", "--", text]);
        last = input;
        window.FeedInput();
    }

    private static string[] Change(bool was, bool isDown, string device, string name) =>
        was == isDown ? [] : [device + (isDown ? "down" : "up"), name];

    private static string[] Wheel(RawInput input) => input.Wheel == 0 ? [] : ["click", "--delay", "0", input.Wheel > 0 ? "4" : "5"];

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

    private string[] Motion(RawInput input)
    {
        if (input.Pointer == last.Pointer || input.Pointer.X < 0) return [];
        var point = Vector2.Max(Vector2.Zero, WindowHost.Position + input.Pointer with { Y = app.Screen.Height - input.Pointer.Y });
        return ["mousemove", $"{point.X:0}", $"{point.Y:0}"];
    }

    private string[] Buttons(RawInput input) =>
    [
        .. Change(last.LeftButton, input.LeftButton, "mouse", "1"),
        .. Change(last.MiddleButton, input.MiddleButton, "mouse", "2"),
        .. Change(last.RightButton, input.RightButton, "mouse", "3"),
    ];

    private IEnumerable<string> Keys(RawInput input) =>
        Enum.GetValues<Key>().SelectMany(key => Change(last.Keys[key], input.Keys[key], "key", NameOf(key)));

    private void Run(string[] words)
    {
        using var process = Process.Start("xdotool", words);
        // Letters that the keyboard lacks are mapped to a key only for a moment, in which the window must read them.
        while (!process.WaitForExit(2)) window.ReadEvents();
        if (process.ExitCode != 0) throw new InvalidOperationException($"xdotool {string.Join(' ', words)} failed.");
    }
}
