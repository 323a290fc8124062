namespace Brenvale.Engine;

/// <summary>The operating system's services that a host provides.</summary>
public interface IDesktop
{
    /// <summary>The player's own folder for pictures.</summary>
    string PicturesFolder { get; }

    string Clipboard { get; set; }

    /// <summary>Opens an address in the browser; it is already known to be a web address.</summary>
    /// <param name="onMissing">Called on the main thread when there is no browser.</param>
    void Open(Uri address, Action onMissing);
}
