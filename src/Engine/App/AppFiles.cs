namespace Brenvale.Engine;

/// <summary>The folders an application may use.</summary>
public sealed class AppFiles : IDisposable
{
    private readonly bool isTemporary;

    internal AppFiles(AppOptions options)
    {
        isTemporary = options.DataFolder is null;
        Content = options.ContentFolder;
        Data = options.DataFolder is { } folder ? Open(folder) : Directory.CreateTempSubdirectory("brenvale-").FullName;
        Temporary = Path.Combine(Data, "tmp");
        Directory.CreateDirectory(Temporary);
    }

    /// <summary>The packaged content, read only.</summary>
    public string? Content { get; }

    /// <summary>Lasting files: settings, saves, downloads.</summary>
    public string Data { get; }

    /// <summary>Files that may vanish between two runs.</summary>
    public string Temporary { get; }

    /// <summary>Makes the folder for lasting files. Only the owner may read it, because it holds the player's credentials.</summary>
    public static string Open(string folder)
    {
        const UnixFileMode own = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;
        return (OperatingSystem.IsWindows() ? Directory.CreateDirectory(folder) : Directory.CreateDirectory(folder, own)).FullName;
    }

    public void Dispose()
    {
        if (isTemporary && Directory.Exists(Data)) Directory.Delete(Data, true);
    }
}
