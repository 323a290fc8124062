/*
 * Pins down how a bundle's record is written to the settings and when a stored record is believed.
 * A record is one line of fields split by "#", kept under the bundle's name. The tests write such
 * lines or let AssetBundleStorage write them, then compare the text with what the catalogue
 * reports. An older form, with the records in a single list, is split up by BundleRecord.Migrate.
 */
using Brenvale.Engine;
using Brenvale.Game.Assets;

namespace Brenvale.Game.Tests.Assets;

public sealed class BundleRecordTests : IDisposable
{
    private readonly App app = new();

    private Settings Settings => app.Get<Settings>();

    public void Dispose() => app.Dispose();

    [Fact]
    public void AChangeIsStoredAtOnce()
    {
        var catalogue = new AssetBundleStorage([new BundleEntry("abc") { Progress = 1, CRC = 7, Size = 2.5f, Version = 3 }]);
        catalogue.SetLevelDownloaded("ABC");
        catalogue.SetLevelDownloaded("other");
        // The name comes first, then come the downloaded flag, the progress in fourth place, and
        // the checksum, size and version at the end.
        Assert.Equal("abc#True#False#1#False#7#2.5#3", Settings.GetText("abc"));
        // A name outside the catalogue is ignored: nothing is stored for it, and its version reads
        // as -1.
        Assert.Equal((false, -1), (Settings.Has("other"), catalogue.GetVersion("other")));
    }

    /// <summary>
    /// A version that is absent or empty counts as 1, so such a record holds for a catalogue at 1
    /// and not at 2.
    /// </summary>
    [Theory]
    [InlineData("abc#True#False#0.5#False#7#2.5", 1, true, 0)]
    [InlineData("abc#True#False#0.5#False#7#2.5#", 1, true, 0)]
    [InlineData("abc#True#False#0.5#False#7#2.5", 2, false, 0)]
    [InlineData("abc#false#true#0.5#False#7#2.5#2", 2, false, 0)]
    [InlineData("abc#False#False#0#True#7#2.5#2", 2, true, 0)]
    [InlineData("other#True#False#1#False#7#2.5#1", 1, false, 0)]
    [InlineData("abc#True", 1, false, 1)]
    [InlineData("abc#True#False#x#False#7#2.5#1", 1, false, 1)]
    public void AStoredRecordCountsOnlyForItsOwnVersion(string record, int version, bool isDownloaded, int logLines)
    {
        Settings.Set("abc", record);
        // A sound record behind the tested one shows that a broken line doesn't stop the reading
        // of the rest.
        Settings.Set("next", "next#True#False#1#False#0#0#1");
        var catalogue = new AssetBundleStorage([new BundleEntry("abc") { Version = version }, new BundleEntry("next")]);
        catalogue.UpdateInfoNew();
        // A line that can't be read costs one log line. A record for another version or name is
        // passed over silently.
        Assert.Equal((isDownloaded, logLines), (catalogue.IsLevelDownloaded("abc"), app.Log.Lines.Count));
        Assert.True(catalogue.IsLevelDownloaded("next"));
        Assert.Empty(catalogue.LevelInProgress());
    }

    [Fact]
    public void TheOlderListIsSplitOnce()
    {
        // Each record in the older list ends with "$".
        Settings.Set(BundleRecord.SaveName, "a#True#False#1#False#0#0#2#$b#False#False#0#False#0#0#1#$");
        BundleRecord.Migrate(Settings);
        Assert.Equal("a#True#False#1#False#0#0#2#", Settings.GetText("a"));
        // If the second call split the list again, "b" would come back.
        Settings.Delete("b");
        BundleRecord.Migrate(Settings);
        Assert.False(Settings.Has("b"));
    }
}
