using System.ComponentModel;
using System.Diagnostics;
using Raylib_cs;

namespace Brenvale.Engine;

/// <summary>The player's real desktop: clipboard, browser and pictures.</summary>
internal sealed class WindowDesktop(App app) : IDesktop
{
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

    public void Open(Uri address)
    {
        try
        {
            Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true })?.Dispose();
        }
        catch (Win32Exception)
        {
            app.Log.Warning("This computer has no browser that could be opened.");
        }
    }
}
