using System.Globalization;
using Brenvale.Engine;

namespace Brenvale.Game.Assets;

/// <summary>The stored form of a bundle's state: name#downloaded#downloading#progress#inBuild#crc#size#version.</summary>
public static class BundleRecord
{
    /// <summary>The key under which older versions stored all records as one text.</summary>
    public const string SaveName = "BundleStringName";

    /// <summary>The key that says that this text has been split into single records.</summary>
    public const string SaveNewMode = "saveNewMode";

    private const int LeastFields = 7;

    public static string Write(BundleEntry e) => string.Create(
        CultureInfo.InvariantCulture,
            $"{e.Name}#{e.IsDownloaded}#{e.IsDownloading}#{e.Progress}#{e.IsInBuild}#{e.CRC}#{e.Size}#{e.Version}");

    /// <summary>A record that can't be read gives a fresh entry, and a line in the log.</summary>
    public static BundleEntry GetBundleByStr(string bundleName, string record)
    {
        try
        {
            return Parse(record.Split('#'));
        }
        catch (Exception error) when (error is FormatException or OverflowException)
        {
            Log.Warning($"The stored state of the bundle {bundleName} can't be read: {error.Message}");
            return new BundleEntry(bundleName);
        }
    }

    /// <summary>Splits the older text of all records into one record per bundle, once.</summary>
    public static void Migrate(Settings settings)
    {
        if (settings.GetInt(SaveNewMode) != 0) return;
        foreach (var record in settings.GetText(SaveName).Split('$'))
        {
            if (record.Split('#') is { Length: >= LeastFields } fields) settings.Set(fields[0], record);
        }

        settings.Set(SaveNewMode, 1);
    }

    private static BundleEntry Parse(string[] fields) => fields.Length < LeastFields
        ? throw new FormatException("It is cut off.")
        : new BundleEntry(fields[0], bool.Parse(fields[4]))
        {
            IsDownloaded = bool.Parse(fields[1]),
            IsDownloading = bool.Parse(fields[2]),
            Progress = float.Parse(fields[3], CultureInfo.InvariantCulture),
            CRC = uint.Parse(fields[5], CultureInfo.InvariantCulture),
            Size = float.Parse(fields[6], CultureInfo.InvariantCulture),
            Version = fields.Length > LeastFields && fields[7] != "" ? int.Parse(fields[7], CultureInfo.InvariantCulture) : 1,
        };
}
