using System.Numerics;
using System.Text;
using Raylib_cs;

namespace Brenvale.Engine;

/// <summary>Collects what the player does between two frames.</summary>
internal sealed class WindowInput : IDisposable
{
    private static readonly (Key Key, KeyboardKey[] Codes)[] Keys =
    [
        (Key.Back, [KeyboardKey.Escape]),
        (Key.Enter, [KeyboardKey.Enter, KeyboardKey.KpEnter]),
        (Key.Backspace, [KeyboardKey.Backspace]),
        (Key.Delete, [KeyboardKey.Delete]),
        (Key.Left, [KeyboardKey.Left]),
        (Key.Right, [KeyboardKey.Right]),
        (Key.Up, [KeyboardKey.Up]),
        (Key.Down, [KeyboardKey.Down]),
        (Key.Home, [KeyboardKey.Home]),
        (Key.End, [KeyboardKey.End]),
        (Key.Tab, [KeyboardKey.Tab]),
        (Key.Control, [KeyboardKey.LeftControl, KeyboardKey.RightControl, KeyboardKey.LeftSuper, KeyboardKey.RightSuper]),
        (Key.Shift, [KeyboardKey.LeftShift, KeyboardKey.RightShift]),
        (Key.A, [KeyboardKey.A]),
        (Key.C, [KeyboardKey.C]),
        (Key.V, [KeyboardKey.V]),
        (Key.X, [KeyboardKey.X]),
        (Key.P, [KeyboardKey.P]),
    ];

    private static readonly MouseButton[] Buttons = [MouseButton.Left, MouseButton.Right, MouseButton.Middle];
    private static readonly int[] ButtonNumbers = [1, 3, 2];
    private readonly ButtonLatch[] buttons = new ButtonLatch[Buttons.Length];
    private readonly ButtonLatch[] keys = new ButtonLatch[Keys.Length];
    private readonly HashSet<KeyboardKey> pressed = [];
    private readonly StringBuilder typed = new();
    private readonly ShortClicks? shortClicks = ShortClicks.Open();
    private float wheel;
    private bool wasOnScreen;
    private bool wantsFullScreen;

    // From Alt+Enter until the key is up again.
    private bool ignoresEnter;

    /// <summary>True once after F11 or Alt+Enter.</summary>
    public bool TakeFullScreenKey()
    {
        var wants = wantsFullScreen;
        wantsFullScreen = false;
        return wants;
    }

    /// <summary>To be called after every time the window read its events.</summary>
    public void Collect()
    {
        var heard = shortClicks?.Take() ?? 0;
        var isOnScreen = Raylib.IsCursorOnScreen();

        // An X server also tells the click that closes another program's menu, which had the pointer until now.
        if (!isOnScreen || (!wasOnScreen && OperatingSystem.IsLinux())) heard = 0;
        wasOnScreen = isOnScreen;
        for (var i = 0; i < Buttons.Length; i++) buttons[i].See(Raylib.IsMouseButtonDown(Buttons[i]), (heard >> ButtonNumbers[i] & 1) != 0);

        pressed.Clear();
        for (var code = Raylib.GetKeyPressed(); code != 0; code = Raylib.GetKeyPressed()) pressed.Add((KeyboardKey)code);
        var hasAlt = Raylib.IsKeyDown(KeyboardKey.LeftAlt) || Raylib.IsKeyDown(KeyboardKey.RightAlt);
        var isAltEnter = hasAlt && pressed.Remove(KeyboardKey.Enter);
        wantsFullScreen |= pressed.Contains(KeyboardKey.F11) || isAltEnter;
        ignoresEnter = isAltEnter || (ignoresEnter && Raylib.IsKeyDown(KeyboardKey.Enter));
        for (var i = 0; i < Keys.Length; i++)
        {
            var isDown = IsAnyDown(Keys[i].Codes) && !(ignoresEnter && Keys[i].Key == Key.Enter);
            keys[i].See(isDown, pressed.Overlaps(Keys[i].Codes));
        }

        // The library tells only the last notch of those that it read together.
        if (shortClicks?.Notches is not { } notches) wheel += Raylib.GetMouseWheelMove();
        else if (isOnScreen) wheel += notches;
        for (var code = Raylib.GetCharPressed(); code != 0; code = Raylib.GetCharPressed()) typed.Append(new Rune(code));
    }

    /// <summary>All since the last call. Points come in pixels of the window, also on screens that enlarge everything.</summary>
    public RawInput Take()
    {
        // The library would scale the pointer's place by the window's first size.
        Raylib.SetMouseScale(1, 1);
        var scale = new Vector2(Raylib.GetRenderWidth(), Raylib.GetRenderHeight()) / Vector2.Max(Vector2.One, WindowHost.DesktopSize);
        var pointer = Raylib.GetMousePosition() * scale;
        var input = new RawInput
        {
            Pointer = pointer with { Y = Raylib.GetRenderHeight() - pointer.Y },
            LeftButton = buttons[0].Take(),
            RightButton = buttons[1].Take(),
            MiddleButton = buttons[2].Take(),
            Wheel = wheel,
            Typed = typed.Length > 0 ? typed.ToString() : null,
        };
        for (var i = 0; i < Keys.Length; i++) input.Keys = input.Keys.With(Keys[i].Key, keys[i].Take());
        wheel = 0;
        typed.Clear();
        return input;
    }

    public void Dispose() => shortClicks?.Dispose();

    private static bool IsAnyDown(KeyboardKey[] codes)
    {
        foreach (var code in codes)
        {
            if (Raylib.IsKeyDown(code)) return true;
        }

        return false;
    }
}
