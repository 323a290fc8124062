using System.Globalization;
using System.Net.NetworkInformation;
using System.Runtime.InteropServices;

namespace Brenvale.Engine;

/// <summary>What the game may know of the machine it runs on, and ask of it.</summary>
public sealed class Device : AppPart
{
    private static readonly byte[] jpegStart = [0xFF, 0xD8, 0xFF];
    private string? id;

    /// <summary>
    /// A random text that this device made once. Whoever knows it can open the device's account, so it is never shown or logged.
    /// </summary>
    public string Id => id ??= DeviceId.Read(App);

    /// <summary>Raised with the address of a page that no browser could open.</summary>
    public Signal<string> BrowserMissing { get; } = new();

    /// <summary>Set by the host; a headless one keeps all to itself.</summary>
    public IDesktop Desktop { get; set; } = null!;

    public string Model { get; set; } = RuntimeInformation.OSDescription;

    public int Cores => Environment.ProcessorCount;

    /// <summary>Megabytes.</summary>
    public int Memory => (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);

    /// <summary>Megabytes; desktops have enough for the best look.</summary>
    public int GraphicsMemory => 4096;

    public string GraphicsName { get; set; } = "";

    public CultureInfo Language { get; set; } = CultureInfo.CurrentUICulture;

    public string AppVersion { get; set; } = "2.0.1";

    /// <summary>The game's hosts are on this machine, so that it can be played without a network.</summary>
    public bool HasLocalHosts { get; set; } = true;

    public bool IsOnline => !IsCutOff && (HasLocalHosts || NetworkInterface.GetIsNetworkAvailable());

    /// <summary>Makes the device count as offline, for tests.</summary>
    public bool IsCutOff { get; set; }

    /// <summary>False for a stored copy of an <see cref="Id"/> that has been damaged.</summary>
    public static bool IsIntactId(string id) => DeviceId.IsIntact(id);

    /// <summary>True for an absolute http or https address: what comes from outside must be one before anybody opens it.</summary>
    public static bool IsWebAddress(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is ("http" or "https");

    /// <summary>Opens a web address; anything else is refused.</summary>
    public bool Open(string address)
    {
        if (!IsWebAddress(address))
        {
            App.Log.Warning("Only web addresses can be opened.");
            return false;
        }

        Desktop.Open(new Uri(address), () => BrowserMissing.Raise(address));
        return true;
    }

    /// <summary>Saves a picture, a PNG or JPEG file, among the player's own; returns where.</summary>
    public string SavePicture(byte[] picture, string name)
    {
        var folder = Path.Combine(Desktop.PicturesFolder, App.Options.Name);
        Directory.CreateDirectory(folder);
        var stem = string.Concat(name.Split(Path.GetInvalidFileNameChars()));
        var ending = picture.AsSpan().StartsWith(jpegStart) ? ".jpg" : ".png";
        var path = Path.Combine(folder, stem + ending);
        for (var number = 2; File.Exists(path); number++) path = Path.Combine(folder, $"{stem}-{number}{ending}");
        File.WriteAllBytes(path, picture);
        return path;
    }

    protected override void OnStart() => Desktop = new HeadlessDesktop(App.Files);
}
