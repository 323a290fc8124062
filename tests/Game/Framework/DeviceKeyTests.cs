/*
 * Searches the source text of the features for direct use of the device's settings and reports the
 * names of the files that contain it. New folders are checked unless they are listed in services.
 */
using System.Text.RegularExpressions;

namespace Brenvale.Game.Tests.Framework;

public sealed partial class DeviceKeyTests
{
    /// <summary>What these keep on the device is about the device itself.</summary>
    private static readonly string[] services = ["Framework", "Assets", "Kits", "Network", "Shell"];

    [Fact]
    public void EveryStoredKeyOfAFeatureSaysWhetherItBelongsToTheAccountOrToTheDevice()
    {
        var features = Directory.GetDirectories(LayerTests.GameFolder()).Where(folder => !services.Contains(Path.GetFileName(folder)));
        var files = features.SelectMany(folder => Directory.EnumerateFiles(folder, "*.cs", SearchOption.AllDirectories));
        var silent = files.Where(file => DirectUse.IsMatch(File.ReadAllText(file))).Select(Path.GetFileName);
        Assert.Empty(silent.Select(name => $"{name} writes to the device's settings: declare a StoredKey with its KeyStore"));
    }

    /// <summary>
    /// The lookahead lets a plain Save through: "Get&lt;Settings&gt;().Save()" passes, while
    /// "Get&lt;Settings&gt;().Set(" is reported.
    /// </summary>
    [GeneratedRegex(@"Get<Settings>\(\)(?!\.Save)")]
    private static partial Regex DirectUse { get; }
}
