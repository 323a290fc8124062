using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Desktop.Scripting;

/// <summary>Sends a <see cref="Hand"/>'s input through the operating system, so that it reaches the window like a player's.</summary>
internal abstract class SystemMouse(App app, WindowHost window)
{
    private RawInput last;

    protected WindowHost Window => window;

    /// <summary>Null on a system that has none: the input then goes straight to the game.</summary>
    public static SystemMouse? Find(App app, WindowHost window) =>
        OperatingSystem.IsWindows() ? new WindowsMouse(app, window)
        : OperatingSystem.IsLinux() ? new XMouse(app, window)
        : null;

    public void Send(RawInput input)
    {
        if (input.Pointer != last.Pointer && input.Pointer.X >= 0)
        {
            var place = WindowHost.Position + input.Pointer with { Y = app.Screen.Height - input.Pointer.Y };
            Move(Vector2.Max(Vector2.Zero, place));
        }

        if (input.LeftButton != last.LeftButton) Press(MouseKey.Left, input.LeftButton);
        if (input.MiddleButton != last.MiddleButton) Press(MouseKey.Middle, input.MiddleButton);
        if (input.RightButton != last.RightButton) Press(MouseKey.Right, input.RightButton);
        if (input.Wheel != 0) Turn(Math.Sign(input.Wheel));
        foreach (var key in Enum.GetValues<Key>().Where(key => input.Keys[key] != last.Keys[key])) Press(key, input.Keys[key]);
        Finish();
        if (input.Typed is { } text) Type(text);
        last = input;
        window.FeedInput();
    }

    /// <param name="place">Pixels from the desktop's upper left.</param>
    protected abstract void Move(Vector2 place);

    protected abstract void Press(MouseKey button, bool isDown);

    protected abstract void Press(Key key, bool isDown);

    /// <param name="notches">Away from the player is positive.</param>
    protected abstract void Turn(int notches);

    protected abstract void Type(string text);

    /// <summary>Ends a frame's events, for a system that takes them together.</summary>
    protected virtual void Finish() { }
}
