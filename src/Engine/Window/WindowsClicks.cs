using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Brenvale.Engine;

/// <summary>The presses that Windows remembers until somebody asks, and the turns of the wheel.</summary>
internal sealed unsafe partial class WindowsClicks : ShortClicks
{
    private const uint WheelTurned = 0x20A;
    private const uint WheelTilted = 0x20E;
    private const float Notch = 120;
    private const int AreButtonsSwapped = 23;
    private const int WasPressed = 1;

    // In the order of the bits. Windows tells about the buttons as they lie on the mouse, whatever hand it is set to.
    private static readonly int[] rightHanded = [1, 4, 2];
    private static readonly int[] leftHanded = [2, 4, 1];

    private static float turned;
    private readonly nint hook;

    /// <summary>Listens to the messages that this thread takes from its queue: the library tells only the last turn of the wheel.</summary>
    public WindowsClicks()
    {
        const int takenMessages = 3;
        hook = AddHook(takenMessages, &Hear, 0, GetThread());
    }

    public override int Take()
    {
        // A turn that was sent past the queue is only known to the library.
        Notches = turned == 0 ? null : turned;
        turned = 0;
        var buttons = GetSystemMetrics(AreButtonsSwapped) == 0 ? rightHanded : leftHanded;
        var pressed = 0;
        for (var i = 0; i < buttons.Length; i++) pressed |= (GetAsyncKeyState(buttons[i]) & WasPressed) << (i + 1);
        return pressed;
    }

    public override void Dispose() => RemoveHook(hook);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvStdcall)])]
    private static nint Hear(int code, nint isTaken, Message* message)
    {
        var way = (short)(message->Value >> 16) / Notch;
        if (code >= 0 && isTaken == 1) turned += message->Kind switch { WheelTurned => way, WheelTilted => -way, _ => 0 };
        return PassOn(0, code, isTaken, message);
    }

    [LibraryImport("user32.dll", EntryPoint = "SetWindowsHookExW")]
    private static partial nint AddHook(int kind, delegate* unmanaged[Stdcall]<int, nint, Message*, nint> hook, nint library, uint thread);

    [LibraryImport("user32.dll", EntryPoint = "UnhookWindowsHookEx")]
    private static partial int RemoveHook(nint hook);

    [LibraryImport("user32.dll", EntryPoint = "CallNextHookEx")]
    private static partial nint PassOn(nint hook, int code, nint isTaken, Message* message);

    [LibraryImport("kernel32.dll", EntryPoint = "GetCurrentThreadId")]
    private static partial uint GetThread();

    [LibraryImport("user32.dll")]
    private static partial short GetAsyncKeyState(int key);

    [LibraryImport("user32.dll")]
    private static partial int GetSystemMetrics(int value);

    [StructLayout(LayoutKind.Sequential)]
    private struct Message
    {
        public nint Window;
        public uint Kind;
        public nint Value;
    }
}
