using Brenvale.Engine;

namespace Brenvale.Game.Assets;

/// <summary>The local cache of bundle files.</summary>
public static class DatabaseAssetBundle
{
    public static string GetDirectoryPath => Path.Combine(QPUtils.PersistentDataPath, "assetBundles");

    /// <summary>False for a name that would lead out of the cache folder.</summary>
    public static bool IsValidName(string name) => name != "" && name.AsSpan().IndexOfAny('/', '\\', ':') < 0 && !name.Contains("..");

    public static string GetPathAssetBundle(string name) => IsValidName(name)
        ? Path.Combine(GetDirectoryPath, name.ToLowerInvariant())
        : throw new ArgumentException($"{name} is no bundle name.", nameof(name));

    public static bool BundleExist(string name) => IsValidName(name) && File.Exists(GetPathAssetBundle(name));

    /// <summary>True when there was a file and it is gone now.</summary>
    public static bool DeleteBundle(string name)
    {
        if (!BundleExist(name)) return false;
        try
        {
            File.Delete(GetPathAssetBundle(name));
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning("DeleteOneFile Error Msg = " + error.Message);
            return false;
        }
    }

    /// <summary>Frees the space of all bundles.</summary>
    public static void Clear()
    {
        try
        {
            if (Directory.Exists(GetDirectoryPath)) Directory.Delete(GetDirectoryPath, recursive: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning("DeleteAllFiles Error Msg = " + error.Message);
        }
    }

    /// <summary>The file's bytes, or null when it is missing or unreadable.</summary>
    internal static byte[]? Read(string file)
    {
        try
        {
            return File.Exists(file) ? File.ReadAllBytes(file) : null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    /// <summary>Writes a file whole or not at all, on any thread. Gives what went wrong, or null.</summary>
    internal static string? Save(string file, byte[] bytes)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllBytes(file + ".part", bytes);
            File.Move(file + ".part", file, overwrite: true);
            return null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return "[AssetBundle] SaveDownloadedAssetBundle, catch exception: " + error.Message;
        }
    }
}
