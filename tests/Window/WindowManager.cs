/*
 * Talks to the X server directly to minimise, focus or close a window that is found by its title.
 * Each public method opens its own display connection, sends one request about the window and
 * closes the connection again, which also flushes what was sent. The window's number comes from
 * xdotool rather than from Xlib.
 */
using System.Runtime.InteropServices;

namespace Brenvale.WindowTests;

/// <summary>Does to a window what a desktop's window manager would. None runs on the virtual screen.</summary>
internal static partial class WindowManager
{
    private const int Normal = 1;
    private const int Minimised = 3;
    /// <summary>
    /// Xlib takes parts of 32 bits as C longs, which is why the arrays hold nint.
    /// </summary>
    private const int PartSize = 32;
    private const int Replaces = 0;
    private const int ClientMessage = 33;

    public static void SetMinimised(string title, bool isMinimised)
    {
        var display = OpenDisplay(null);
        // The 0 lets the server create the atom if nobody has used the name yet.
        var state = FindAtom(display, "WM_STATE", 0);
        // The property has two parts: the state, and the icon's window, where 0 is none.
        ChangeProperty(display, Find(title), state, state, PartSize, Replaces, [isMinimised ? Minimised : Normal, 0], 2);
        CloseDisplay(display);
    }

    public static void SetFocus(string title, bool hasFocus)
    {
        var display = OpenDisplay(null);
        // Window 0 is None: keys then go to no window until the focus is set again.
        SetInputFocus(display, hasFocus ? Find(title) : 0, 0, 0);
        CloseDisplay(display);
    }

    public static void Close(string title)
    {
        var display = OpenDisplay(null);
        var window = Find(title);
        // An XEvent is as large as 24 longs. On 64-bit Linux each field before the data takes one
        // of them: 4 is the window, 5 the message type, 6 the format and 7 the first part of the
        // data.
        var message = new nint[24];
        message[0] = ClientMessage;
        message[4] = window;
        message[5] = FindAtom(display, "WM_PROTOCOLS", 0);
        message[6] = PartSize;
        message[7] = FindAtom(display, "WM_DELETE_WINDOW", 0);
        // With no event kinds chosen, the server sends it to the client that created the window.
        SendEvent(display, window, 0, 0, message);
        CloseDisplay(display);
    }

    /// <summary>
    /// The title is a regular expression, anchored to match as a whole. Parsing fails unless
    /// exactly one number is printed, so a missing window or two of the same title throw.
    /// </summary>
    private static nint Find(string title)
    {
        using var search = VirtualScreen.Do($"search --name ^{title}$");
        return nint.Parse(search.StandardOutput.ReadToEnd());
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XOpenDisplay", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint OpenDisplay(string? name);

    [LibraryImport("libX11.so.6", EntryPoint = "XCloseDisplay")]
    private static partial int CloseDisplay(nint display);

    [LibraryImport("libX11.so.6", EntryPoint = "XInternAtom", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint FindAtom(nint display, string name, int onlyIfExists);

    [LibraryImport("libX11.so.6", EntryPoint = "XChangeProperty")]
    private static partial int ChangeProperty(nint display, nint window, nint name, nint type, int size, int mode, nint[] parts, int count);

    [LibraryImport("libX11.so.6", EntryPoint = "XSendEvent")]
    private static partial int SendEvent(nint display, nint window, int goesOn, nint kinds, nint[] message);

    [LibraryImport("libX11.so.6", EntryPoint = "XSetInputFocus")]
    private static partial int SetInputFocus(nint display, nint window, int revertsTo, nint time);
}
