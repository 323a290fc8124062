/*
 * Turns pointer moves, buttons, wheel notches, keys and text into Win32 calls. The base class
 * works out what has changed in a frame and calls the overrides here. Moves set the cursor
 * directly, and the rest become one SystemEvent each, which Send passes on at once, so there is
 * nothing to do in Finish.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Brenvale.Engine;

namespace Brenvale.Desktop.Scripting;

/// <summary>Sends input to Windows, which gives it to the window under the pointer or with the focus.</summary>
internal sealed partial class WindowsMouse(App app, WindowHost window) : SystemMouse(app, window)
{
    private const uint WheelTurned = 0x800;
    private const int Notch = 120;
    private const uint KeyUp = 2;
    private const uint IsLetter = 4;

    protected override void Move(Vector2 place) => SetCursorPosition((int)place.X, (int)place.Y);

    protected override void Press(MouseKey button, bool isDown)
    {
        // The flag for a release is the bit after the one for its press: left goes down with 0x2
        // and up with 0x4, right with 0x8 and 0x10.
        var pressed = button switch { MouseKey.Left => 0x2u, MouseKey.Right => 0x8u, _ => 0x20u };
        Send(new SystemEvent { MouseFlags = isDown ? pressed : pressed << 1 });
    }

    protected override void Press(Key key, bool isDown) =>
        Send(new SystemEvent { IsKey = 1, KeyCode = CodeOf(key), KeyFlags = isDown ? 0 : KeyUp });

    protected override void Turn(int notches) => Send(new SystemEvent { Wheel = notches * Notch, MouseFlags = WheelTurned });

    protected override void Type(string text)
    {
        // Each UTF-16 unit gets its own press and release, and KeyCode stays 0 because the letter
        // itself is sent.
        foreach (var letter in text)
        {
            Send(new SystemEvent { IsKey = 1, Letter = letter, KeyFlags = IsLetter });
            Send(new SystemEvent { IsKey = 1, Letter = letter, KeyFlags = IsLetter | KeyUp });
        }
    }

    /// <summary>
    /// Windows numbers letter keys by their capitals, so Key.A falls through to 'A', 0x41. A key
    /// with a longer name needs its own line, or its first letter would be sent.
    /// </summary>
    private static ushort CodeOf(Key key) => key switch
    {
        Key.Backspace => 0x08,
        Key.Tab => 0x09,
        Key.Enter => 0x0D,
        Key.Shift => 0x10,
        Key.Control => 0x11,
        Key.Back => 0x1B,
        Key.End => 0x23,
        Key.Home => 0x24,
        Key.Left => 0x25,
        Key.Up => 0x26,
        Key.Right => 0x27,
        Key.Down => 0x28,
        Key.Delete => 0x2E,
        _ => key.ToString()[0],
    };

    private static void Send(SystemEvent sent)
    {
        // SendInput returns how many events it took, so 0 means that this one was refused.
        if (SendInput(1, sent, Marshal.SizeOf<SystemEvent>()) == 0) throw new InvalidOperationException("Windows refuses the input.");
    }

    [LibraryImport("user32.dll", EntryPoint = "SetCursorPos")]
    private static partial int SetCursorPosition(int x, int y);

    [LibraryImport("user32.dll")]
    private static partial uint SendInput(uint count, in SystemEvent sent, int size);

    /// <summary>The system's record of an event, which is about the mouse or, in the same place, about a key.</summary>
    [StructLayout(LayoutKind.Explicit, Size = 40)]
    private struct SystemEvent
    {
        /// <summary>
        /// The offsets are those of 64-bit Windows, where the part about the mouse or key begins at
        /// 8. Zero here means a mouse event.
        /// </summary>
        [FieldOffset(0)] public uint IsKey;
        [FieldOffset(16)] public int Wheel;
        [FieldOffset(20)] public uint MouseFlags;
        [FieldOffset(8)] public ushort KeyCode;
        [FieldOffset(10)] public ushort Letter;
        [FieldOffset(12)] public uint KeyFlags;
    }
}
