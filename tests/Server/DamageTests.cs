/*
 * Damages the database on disk between two runs of the server and checks what the next login
 * finds. PlayAndStop fills a save and restarts, the test then changes the files, and LogIn shows
 * whether the copy or an empty state took over. Server.Recovery tells which way was taken, and the
 * damaged files must turn up in a numbered folder.
 */
using System.Globalization;
using Brenvale.Storage;

namespace Brenvale.Server.Tests;

public sealed class DamageTests : ServerTest
{
    /// <summary>
    /// Used to round the place of the save down to the start of its page.
    /// </summary>
    private const int PageBytes = 4096;

    private string DataFolder => Path.Combine(Folder, "data");

    private string DatabaseFile => Path.Combine(DataFolder, "server.db");

    [Theory]
    [InlineData("truncated")]
    [InlineData("emptied")]
    [InlineData("deleted")]
    [InlineData("a folder")]
    [InlineData("header")]
    [InlineData("one bit")]
    [InlineData("one letter")]
    public async Task ADamagedDatabaseIsKeptAndTheLastGoodCopyTakesItsPlace(string damage)
    {
        var saved = await PlayAndStop();
        var bytes = File.ReadAllBytes(DatabaseFile);
        if (damage == "header") bytes[3] = 0;
        // The count of rows in the page that holds the save.
        if (damage == "one bit") bytes[bytes.AsSpan().IndexOf("level"u8) / PageBytes * PageBytes + 4] ^= 1;
        // Turns the o of "done" into an n. The text stays readable, so the change is found only if
        // contents are checked, too.
        if (damage == "one letter") bytes[bytes.AsSpan().IndexOf("level1done"u8) + 7] ^= 1;
        bytes = damage switch { "truncated" => bytes[..30_000], "emptied" => [], _ => bytes };
        File.WriteAllBytes(DatabaseFile, bytes);
        if (damage is "deleted" or "a folder") File.Delete(DatabaseFile);
        if (damage == "a folder") Directory.CreateDirectory(DatabaseFile);

        Assert.Equal(saved, (await LogIn()).Login.UserData);
        Assert.Equal(DataRecovery.RestoredBackup, Server.Recovery);
        Assert.True(Log.TryDequeue(out _));
        // With the file deleted or replaced by a folder, there are no damaged bytes to compare.
        if (damage is not ("deleted" or "a folder"))
            Assert.Equal(bytes, File.ReadAllBytes(Path.Combine(DataFolder, "damaged/1/server.db")));

        // The restored database has to be good itself, so another start finds nothing to recover.
        Restart();
        Assert.Equal(DataRecovery.None, Server.Recovery);
    }

    [Fact]
    public async Task WithoutAGoodCopyTheServerStartsEmptyAndKeepsBothFiles()
    {
        await PlayAndStop();
        // This spoils the copy along with the database, so there is nothing to restore from.
        foreach (var file in Directory.GetFiles(DataFolder)) File.WriteAllText(file, "not a database at all");

        Assert.Equal("{}", (await LogIn()).Login.UserData);
        Assert.Equal(DataRecovery.StartedEmpty, Server.Recovery);
        Assert.True(Log.TryDequeue(out _));
        Assert.Equal(2, Directory.GetFiles(Path.Combine(DataFolder, "damaged/1")).Length);
    }

    [Fact]
    public void DatabasesAreCopiedAndClosedInLanguagesWithAnotherMinus()
    {
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("ar-SA");

        // About half of all checksums are negative.
        for (var i = 0; i < 5; i++)
        {
            // Disposed at the end of each pass, so the next Open meets the files that the last one
            // closed.
            using var data = Database.Open(DataFolder, Log.Enqueue);
            data.RunScript($"CREATE TABLE table{i} (value)");
        }

        Assert.Empty(Log);
    }

    /// <summary>
    /// The save is read through a second login, so it is what the server kept and not what the test
    /// sent.
    /// </summary>
    private async Task<string> PlayAndStop()
    {
        var player = await LogIn();
        for (var i = 0; i < 3; i++) await player.Store($"level{i}", "done");
        var saved = (await LogIn()).Login.UserData;
        Restart();
        return saved;
    }
}
