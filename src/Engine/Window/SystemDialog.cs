using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Brenvale.Engine;

/// <summary>Shows a message by the system's own means, which also work where the game can open no window.</summary>
internal static partial class SystemDialog
{
    private const uint ErrorIcon = 0x10;

    /// <summary>Waits until the player has closed it.</summary>
    public static void Show(string title, string text)
    {
        if (OperatingSystem.IsWindows()) MessageBox(0, text, title, ErrorIcon);
        else if (OperatingSystem.IsMacOS())
            TryRun("osascript", "-e", "on run {heading, body}", "-e", "display alert heading message body", "-e", "end run", title, text);
        else
        {
            // Which of them there is depends on the desktop.
            _ = TryRun("zenity", "--error", "--no-markup", "--title", title, "--text", text)
                || TryRun("kdialog", "--title", title, "--error", text)
                || TryRun("xmessage", "-center", "-title", title, text);
        }
    }

    private static bool TryRun(string program, params string[] arguments)
    {
        try
        {
            using var process = Process.Start(program, arguments);
            process.WaitForExit();
            return true;
        }
        catch (Win32Exception)
        {
            return false;
        }
    }

    [LibraryImport("user32.dll", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBox(nint owner, string text, string title, uint look);
}
