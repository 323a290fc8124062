/*
 * Feeds table files to the game's reader and checks which rows survive and how many lines are
 * logged. Read puts the bytes into the asset store of the current app and then asks
 * LocalModelManager for the table. A table is read at its first use and kept, so the bytes have to
 * be in place before that, and a test that reads several files needs a new app for each.
 */
using Brenvale.Engine;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Tests.ConfigTables;

/// <summary>Reads table files, sound and damaged ones.</summary>
public sealed class TableFileTests : IDisposable
{
    private readonly App app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void RowsKeepTheirOrderAndTheLastOneOfAKeyIsFound()
    {
        var table = Read(new TableBytes().Int(3).Row(5, "five").Row(-2, "").Row(5, "fünf 五"));

        // Both rows with the key 5 stay in the list, in file order, while the lookup below finds
        // the later one.
        Assert.Equal(["five", "", "fünf 五"], table.GetAllBeans().Select(row => row.Value));
        Assert.Equal("fünf 五", table.GetBeanById(5)!.Value);
        Assert.Equal(-2, table.GetBeanById(-2)!.Id);
        Assert.Null(table.GetBeanById(6));
        Assert.Empty(app.Log.Lines);
    }

    [Fact]
    public void ATableIsReadOnceAndOnlyWhenItIsAskedFor()
    {
        var tables = LocalModelManager.Instance;
        Assert.Empty(app.Log.Lines);

        var missing = tables.CommonConfig_CommonStrConfig;
        Assert.Null(missing.GetBeanById(1));
        Assert.Same(missing, LocalModelManager.Instance.CommonConfig_CommonStrConfig);
        // The file is missing, which gives an empty table and one log line; a second line would
        // mean that it was looked for again.
        Assert.Contains("CommonConfig_CommonStrConfig", Assert.Single(app.Log.Lines).Text);
    }

    [Fact]
    public void AFileThatIsCutOffKeepsTheRowsBeforeTheCutAndLogsOneLine()
    {
        var whole = new TableBytes().Int(2).Row(1, "first").Row(2, "second").ToArray();
        // The count takes 4 bytes and the first row 2 + 4 + 2 + 5, so its text is whole from 17
        // bytes on.
        var firstRow = new TableBytes().Int(2).Row(1, "first").ToArray().Length;
        for (var length = 0; length < whole.Length; length++)
        {
            // A new app has an empty log and has read no table yet, so each cut is judged by
            // itself.
            using var own = new App();
            var table = Read(whole[..length]);

            Assert.Equal(length >= firstRow, table.GetBeanById(1)?.Value == "first");
            Assert.Single(own.Log.Lines);
        }
    }

    [Theory]
    [InlineData(int.MaxValue, 2, "1 2", 1)]
    [InlineData(int.MinValue, 2, "", 0)]
    [InlineData(2, 0, "1 2", 1)]
    [InlineData(2, 1, "1 2", 1)]
    [InlineData(2, short.MinValue, "1 2", 1)]
    [InlineData(2, short.MaxValue, "1", 1)]
    public void WildCountsAndLengthsKeepWhatCanBeRead(int count, int length, string ids, int lines)
    {
        // The given length belongs to the text of row 1. A length of 2 is an empty text; 0, 1 and
        // negative ones can't be true, yet row 2 is still found right behind. The largest length
        // runs past the end, so row 2 is lost and row 1 stays.
        var bytes = new TableBytes().Int(count).Short(0).Int(1).Short(length).Row(2, "two").ToArray();
        var before = GC.GetAllocatedBytesForCurrentThread();
        var table = Read(bytes);

        // A reader that reserved room for int.MaxValue rows before reading them would go far
        // beyond this limit.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 1_000_000);
        Assert.Equal(ids, string.Join(' ', table.GetAllBeans().Select(row => row.Id)));
        Assert.Equal(lines, app.Log.Lines.Count);
        Assert.Equal(ids.Length > 1 ? "two" : null, table.GetBeanById(2)?.Value);
    }

    private static CommonConfig_CommonStrConfigModel Read(TableBytes bytes) => Read(bytes.ToArray());

    private static CommonConfig_CommonStrConfigModel Read(byte[] bytes)
    {
        App.Current.Get<AssetStore>().Put("ExcelData/CommonConfig_CommonStrConfig", bytes);
        return LocalModelManager.Instance.CommonConfig_CommonStrConfig;
    }
}
