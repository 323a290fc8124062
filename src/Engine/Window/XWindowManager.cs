using System.Runtime.InteropServices;

namespace Brenvale.Engine;

/// <summary>Tells the window manager of a Linux desktop what the library doesn't.</summary>
internal static partial class XWindowManager
{
    private const int ClientMessage = 33;
    private const int PartSize = 32;
    private const int Toggle = 2;
    private const int FromApplication = 1;
    private const nint ToWindowManager = 0x180000;

    /// <summary>
    /// Lets the window with the focus fill the screen, or gives it back its size; false where no window manager runs. The library only
    /// makes the window as large as the monitor, which GNOME takes for a full screen and then keeps so.
    /// </summary>
    public static bool ToggleFullScreen()
    {
        var display = OpenDisplay(null);
        if (display == 0) return false;

        // A window manager owns this name as long as it runs.
        var isManaged = GetOwner(display, FindAtom(display, "WM_S0", 0)) != 0;
        if (isManaged)
        {
            _ = GetFocus(display, out var window, out _);
            // The fields of an XClientMessageEvent.
            var message = new nint[24];
            (message[0], message[4], message[5], message[6]) = (ClientMessage, window, FindAtom(display, "_NET_WM_STATE", 0), PartSize);
            (message[7], message[8], message[10]) = (Toggle, FindAtom(display, "_NET_WM_STATE_FULLSCREEN", 0), FromApplication);
            _ = SendEvent(display, RootWindow(display), 0, ToWindowManager, message);
        }

        _ = CloseDisplay(display);
        return isManaged;
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XOpenDisplay", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint OpenDisplay(string? name);

    [LibraryImport("libX11.so.6", EntryPoint = "XCloseDisplay")]
    private static partial int CloseDisplay(nint display);

    [LibraryImport("libX11.so.6", EntryPoint = "XDefaultRootWindow")]
    private static partial nint RootWindow(nint display);

    [LibraryImport("libX11.so.6", EntryPoint = "XGetInputFocus")]
    private static partial int GetFocus(nint display, out nint window, out int next);

    [LibraryImport("libX11.so.6", EntryPoint = "XGetSelectionOwner")]
    private static partial nint GetOwner(nint display, nint selection);

    [LibraryImport("libX11.so.6", EntryPoint = "XInternAtom", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint FindAtom(nint display, string name, int onlyIfExists);

    [LibraryImport("libX11.so.6", EntryPoint = "XSendEvent")]
    private static partial int SendEvent(nint display, nint window, int goesOn, nint kinds, nint[] message);
}
