/*
 * Hears mouse presses straight from the X server, over a connection of its own, so that a click
 * which starts and ends between two frames still counts. Connect opens the display, checks the
 * input extension's version and selects raw presses on the root window. Take then empties the
 * event queue, returns one bit for each pressed button and leaves the turns of the wheel in
 * Notches. Dispose closes the connection, so Take must not follow it.
 */
using System.Runtime.InteropServices;

namespace Brenvale.Engine;

/// <summary>The presses that an X server reports.</summary>
internal sealed unsafe partial class XClicks : ShortClicks
{
    private const int GenericEvent = 35;
    private const int RawButtonPress = 15;
    private const int AllMasterDevices = 1;
    /// <summary>
    /// Where the button's number lies in a raw event when longs and pointers take 8 bytes.
    /// </summary>
    private const int PressOffset = 56;
    private readonly nint display;

    private XClicks(nint display) => this.display = display;

    /// <summary>False on a Linux without a display, where opening a window would end the process.</summary>
    public static bool HasDisplay()
    {
        if (!OperatingSystem.IsLinux()) return true;
        try
        {
            var display = OpenDisplay(null);
            if (display != 0) CloseDisplay(display);
            return display != 0;
        }
        catch (DllNotFoundException)
        {
            // Without the X library there can't be a display either.
            return false;
        }
    }

    public static XClicks? Connect()
    {
        try
        {
            var display = OpenDisplay(null);
            if (display == 0) return null;
            // Version 2.0 reports no notches while a button is held.
            var (major, minor) = (2, 1);
            if (QueryVersion(display, ref major, ref minor) != 0) return null;

            var bits = stackalloc byte[4];
            // Event 15 is bit 7 of byte 1, so that byte becomes 128.
            bits[RawButtonPress / 8] = 1 << RawButtonPress % 8;
            var mask = new EventMask(AllMasterDevices, 4, bits);
            SelectEvents(display, RootWindow(display), &mask, 1);
            // Sends the selection now; left in the buffer, it would miss presses made before the
            // first Take.
            Flush(display);
            return new XClicks(display);
        }
        catch (DllNotFoundException)
        {
            return null;
        }
    }

    public override int Take()
    {
        var pressed = 0;
        // Zero, not null: on null WindowInput would count the library's own wheel movement
        // instead.
        Notches = 0;
        var data = stackalloc byte[192];
        // NextEvent blocks on an empty queue, so it is only asked while something is pending.
        while (Pending(display) > 0)
        {
            NextEvent(display, data);
            var cookie = (Cookie*)data;
            // Only a successful GetEventData fills Data and has to be matched by FreeEventData;
            // the events skipped here need none.
            if (cookie->Type != GenericEvent || GetEventData(display, cookie) == 0) continue;
            if (cookie->Kind == RawButtonPress)
            {
                var button = *(int*)(cookie->Data + PressOffset);
                // Button 1 sets the value 2 and button 3 the value 8; a second press of the same
                // button changes nothing.
                pressed |= 1 << button;
                // X reports the wheel as buttons: 4 and 6 add a notch, 5 and 7 take one away, so
                // 4, 4, 5 gives 1.
                if (button is >= 4 and <= 7) Notches += button % 2 == 0 ? 1 : -1;
            }

            FreeEventData(display, cookie);
        }

        return pressed;
    }

    public override void Dispose() => CloseDisplay(display);

    [LibraryImport("libX11.so.6", EntryPoint = "XOpenDisplay", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint OpenDisplay(string? name);

    [LibraryImport("libX11.so.6", EntryPoint = "XCloseDisplay")]
    private static partial int CloseDisplay(nint display);

    [LibraryImport("libX11.so.6", EntryPoint = "XDefaultRootWindow")]
    private static partial nint RootWindow(nint display);

    [LibraryImport("libX11.so.6", EntryPoint = "XFlush")]
    private static partial int Flush(nint display);

    [LibraryImport("libX11.so.6", EntryPoint = "XPending")]
    private static partial int Pending(nint display);

    [LibraryImport("libX11.so.6", EntryPoint = "XNextEvent")]
    private static partial int NextEvent(nint display, byte* data);

    [LibraryImport("libX11.so.6", EntryPoint = "XGetEventData")]
    private static partial int GetEventData(nint display, Cookie* cookie);

    [LibraryImport("libX11.so.6", EntryPoint = "XFreeEventData")]
    private static partial void FreeEventData(nint display, Cookie* cookie);

    [LibraryImport("libXi.so.6", EntryPoint = "XIQueryVersion")]
    private static partial int QueryVersion(nint display, ref int major, ref int minor);

    [LibraryImport("libXi.so.6", EntryPoint = "XISelectEvents")]
    private static partial int SelectEvents(nint display, nint window, EventMask* masks, int count);

    /// <summary>
    /// Bits points into the stack of the method that made the mask, so a mask must not outlive that
    /// method.
    /// </summary>
    [StructLayout(LayoutKind.Sequential)]
    private readonly struct EventMask(int device, int length, byte* bits)
    {
        public readonly int Device = device;
        public readonly int Length = length;
        public readonly byte* Bits = bits;
    }

    /// <summary>
    /// Follows Xlib's XGenericEventCookie field by field; order and widths must stay, as the
    /// library writes into this memory.
    /// </summary>
    [StructLayout(LayoutKind.Sequential)]
    private struct Cookie
    {
        public int Type;
        public nuint Serial;
        public int IsSent;
        public nint Display;
        public int Extension;
        public int Kind;
        public uint Number;
        public byte* Data;
    }
}
