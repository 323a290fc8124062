namespace Brenvale.Game.Assets;

/// <summary>One bundle of the catalogue: how it was published, and its state on this device.</summary>
public sealed class BundleEntry(string name, bool isInBuild = false)
{
    public string Name { get; } = name;

    public bool IsDownloaded { get; set; } = isInBuild;

    public bool IsDownloading { get; set; }

    /// <summary>The last reported progress of its download, 0 to 1.</summary>
    public float Progress { get; set; }

    /// <summary>True when it comes with the installed game.</summary>
    public bool IsInBuild { get; set; } = isInBuild;

    public uint CRC { get; set; }

    /// <summary>In bytes.</summary>
    public float Size { get; set; }

    /// <summary>Selects the folder on the content server.</summary>
    public int Version { get; set; } = 1;
}
