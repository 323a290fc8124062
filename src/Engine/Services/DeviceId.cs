using System.Security.Cryptography;
using System.Text;

namespace Brenvale.Engine;

/// <summary>
/// Keeps the device's id in a file of its own and in the settings, since losing it loses the account. The id ends in a checksum,
/// which tells the intact copy from a damaged one.
/// </summary>
internal static class DeviceId
{
    private const string Key = "Device.Id";
    private const int RandomDigits = 32;

    public static bool IsIntact(string id) => id.Length > RandomDigits && id == WithChecksum(id[..RandomDigits]);

    /// <summary>The id from whichever copy is intact, else a new one; the other copy is repaired.</summary>
    public static string Read(App app)
    {
        var (file, settings) = (Path.Combine(app.Files.Data, "device-id"), app.Get<Settings>());
        var (inFile, inSettings) = (File.Exists(file) ? File.ReadAllText(file) : null, settings.GetText(Key));
        var id = Choose(inFile ?? "", inSettings);
        if (inFile is not null && inFile != id)
        {
            app.Log.Warning(id == inSettings ? "The device id was damaged and is restored." : "The device id is lost; a new one is made.");
            File.Copy(file, file + ".damaged", overwrite: true);
        }

        if (inFile != id) Write(file, id);
        if (inSettings != id) settings.Set(Key, id);
        return id;
    }

    private static string Choose(string inFile, string inSettings)
    {
        if (IsIntact(inFile)) return inFile;
        if (IsIntact(inSettings)) return inSettings;

        // Early installations have an id without a checksum.
        if (inFile.Length == RandomDigits && inFile.All(char.IsAsciiHexDigitLower)) return inFile;
        return WithChecksum(RandomNumberGenerator.GetHexString(RandomDigits, lowercase: true));
    }

    private static string WithChecksum(string digits) => $"{digits}{Crc32.Of(Encoding.UTF8.GetBytes(digits)):x8}";

    private static void Write(string file, string id)
    {
        using (var stream = File.Create(file + ".new"))
        {
            stream.Write(Encoding.UTF8.GetBytes(id));
            stream.Flush(flushToDisk: true);
        }

        File.Move(file + ".new", file, overwrite: true);
    }
}
