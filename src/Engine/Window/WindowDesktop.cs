using System.ComponentModel;
using System.Diagnostics;
using Raylib_cs;

namespace Brenvale.Engine;

/// <summary>The player's real desktop: clipboard, browser and pictures.</summary>
internal sealed class WindowDesktop(App app) : IDesktop
{
    private static readonly TimeSpan longestSearch = TimeSpan.FromSeconds(5);

    /// <summary>Not every system has a folder for pictures.</summary>
    public string PicturesFolder =>
        Environment.GetFolderPath(Environment.SpecialFolder.MyPictures) is { Length: > 0 } folder
            ? folder
            : Path.Combine(app.Files.Data, "pictures");

    public string Clipboard
    {
        get => Raylib.GetClipboardText_();
        set => Raylib.SetClipboardText(value);
    }

    public void Open(Uri address, Action onMissing)
    {
        try
        {
            if (Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true }) is { } opener) Watch(opener, onMissing);
        }
        catch (Win32Exception)
        {
            onMissing();
        }
    }

    /// <summary>On Linux this starts a script, which fails within moments when it finds no browser.</summary>
    private void Watch(Process opener, Action onMissing)
    {
        var start = Stopwatch.StartNew();
        opener.Exited += (_, _) =>
        {
            if (opener.ExitCode != 0 && start.Elapsed < longestSearch) app.Post(onMissing);
            opener.Dispose();
        };
        opener.EnableRaisingEvents = true;
    }
}
