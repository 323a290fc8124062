using System.Runtime.InteropServices;

namespace Brenvale.Engine;

/// <summary>The presses that Windows remembers until somebody asks.</summary>
internal sealed partial class WindowsClicks : ShortClicks
{
    private const int AreButtonsSwapped = 23;
    private const int WasPressed = 1;

    // In the order of the bits. Windows tells about the buttons as they lie on the mouse, whatever hand it is set to.
    private static readonly int[] rightHanded = [1, 4, 2];
    private static readonly int[] leftHanded = [2, 4, 1];

    public override int Take()
    {
        var buttons = GetSystemMetrics(AreButtonsSwapped) == 0 ? rightHanded : leftHanded;
        var pressed = 0;
        for (var i = 0; i < buttons.Length; i++) pressed |= (GetAsyncKeyState(buttons[i]) & WasPressed) << (i + 1);
        return pressed;
    }

    [LibraryImport("user32.dll")]
    private static partial short GetAsyncKeyState(int key);

    [LibraryImport("user32.dll")]
    private static partial int GetSystemMetrics(int value);
}
