/*
 * Runs the settings through several lives of an App on one temporary folder, and damages or blocks
 * their files in between. Start begins a run and disposing the App ends it, which also has to
 * write what is still unsaved; a next run starts only after that and shows what survived. Run
 * opens a connection of its own to look into the database or alter it behind the App's back. The
 * tests count log lines to see that trouble was reported once, or not at all.
 */
using System.Text;
using System.Text.RegularExpressions;
using Microsoft.Data.Sqlite;

namespace Brenvale.Engine.Tests.Services;

public sealed class SettingsTests : IDisposable
{
    private const string NoDatabase = "this is no database, and it is long enough to be looked at as one";
    private readonly string folder = Directory.CreateTempSubdirectory("settings-").FullName;
    private readonly string file;

    public SettingsTests() => file = Path.Combine(folder, "settings.db");

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void ValuesComeBackInTheNextRun()
    {
        using (var app = Start())
        {
            var settings = app.Get<Settings>();
            settings.Set("coins", 120);
            settings.Set("volume", 0.5f);
            settings.Set("name", "Ana; DROP TABLE settings");
            settings.Set("old", "x");
            settings.Save();
            // This comes after Save, so only the end of the run can carry the deletion into the
            // file.
            settings.Delete("old");
        }

        using var next = Start();
        var read = next.Get<Settings>();
        Assert.Equal(120, read.GetInt("coins"));
        Assert.Equal("0.5", read.GetText("volume"));
        Assert.Equal("Ana; DROP TABLE settings", read.GetText("name"));
        Assert.False(read.Has("old"));
        // The key exists, but its text is no number, so the fallback of 7 is returned.
        Assert.Equal(7, read.GetInt("name", 7));
    }

    [Theory]
    [InlineData(NoDatabase)]
    [InlineData("")]
    public void AFileThatIsNoneIsReplacedAndSavingWorksAgain(string content)
    {
        File.WriteAllText(file, content);
        using (var app = Start()) app.Get<Settings>().Set("a", 1);
        using var next = Start();
        Assert.Equal(1, next.Get<Settings>().GetInt("a"));
    }

    /// <summary>The first start may have been ended before it had made its table.</summary>
    [Fact]
    public void AFileWithoutItsTableIsAFirstStart()
    {
        // Setting the version makes SQLite write a valid file that has no table in it.
        Run("PRAGMA user_version = 1");
        using var app = Start();
        app.Get<Settings>().Set("a", 1);
        Assert.Empty(app.Log.Lines);
        Assert.False(Directory.Exists(Path.Combine(folder, "damaged")));
    }

    [Theory]
    [InlineData("cut")]
    [InlineData("cut in a long value")]
    [InlineData("one letter")]
    [InlineData("deleted")]
    [InlineData("without its table")]
    public void ADamagedFileGivesWayToTheLastGoodCopy(string damage)
    {
        using (var app = Start())
        {
            SetManyValues(app);
            app.Get<Settings>().Set("a", 1);
            app.Get<Settings>().Save();
            // With SQLite's default pages of 4,096 bytes this value does not fit on one page. It
            // is set after Save, so it is a later change than the values checked below.
            if (damage == "cut in a long value") app.Get<Settings>().Set("long", new string('x', 10_000));
        }

        var bytes = File.ReadAllBytes(file);
        // Key and value stand side by side in the row, so offset 9 is the "o" of "done" (level499
        // takes 0 to 8 exclusive). Flipping its lowest bit makes it "n". The file's structure
        // stays whole, so the damage shows only in the content.
        if (damage == "one letter") bytes[bytes.AsSpan().IndexOf("level499done"u8) + 9] ^= 1;
        File.WriteAllBytes(file, damage.StartsWith("cut", StringComparison.Ordinal) ? bytes[..^1000] : bytes);
        if (damage is "deleted" or "without its table") File.Delete(file);
        // Opening the missing file creates a new one, with a version but no table. Unlike at a
        // first start, a good copy exists here, and it has to win over the empty database.
        if (damage == "without its table") Run("PRAGMA user_version = 1");

        using var next = Start();
        Assert.Equal((1, "done"), (next.Get<Settings>().GetInt("a"), next.Get<Settings>().GetText("level499")));
        Assert.Single(next.Log.Lines);
    }

    /// <summary>Otherwise its changes would be written into the restored copy.</summary>
    [Fact]
    public async Task ALogWhoseFileIsGoneIsPutAside()
    {
        byte[] log;
        using (var app = Start())
        {
            app.Get<Settings>().Set("a", 1);
            app.Get<Settings>().Save();
            // The write runs in the background, so it is awaited before the log is read. The log
            // is read while the App is open, because SQLite normally removes it when the last
            // connection closes.
            await app.Get<Settings>().LastWrite;
            log = await File.ReadAllBytesAsync(file + "-wal");
        }

        File.Delete(file);
        await File.WriteAllBytesAsync(file + "-wal", log);
        using var next = Start();
        Assert.Equal(1, next.Get<Settings>().GetInt("a"));
        Assert.Single(next.Log.Lines);
        // The stray log must be moved away before the copy is opened, as SQLite would look for a
        // log of that name beside it.
        Assert.True(File.Exists(Path.Combine(folder, "damaged/1/settings.db-wal")));
    }

    [Fact]
    public void AFileDamagedWhileItIsOpenIsNotCopiedOverTheLastGoodOne()
    {
        using (var app = Start()) SetManyValues(app);
        // Latin-1 turns each byte into one character, so a match's index in the text is also its
        // position in the file.
        var text = Encoding.Latin1.GetString(File.ReadAllBytes(file));
        // This run starts on a sound file and meets the damage only afterwards, when the start has
        // no more chance to notice it.
        using var troubled = Start();
        var settings = troubled.Get<Settings>();
        using (var damaged = File.OpenWrite(file))
        {
            // The file's index has the keys without their values.
            damaged.Position = Regex.Match(text, "level499(?!done)").Index;
            // The same number of bytes is overwritten, so nothing moves. The index now says
            // LEVEL499 where the table says level499, and the two disagree.
            damaged.Write("LEVEL"u8);
        }

        settings.Set("a", 1);
        // The run is ended by hand because the backup's complaint is expected in the log by then.
        // The using disposes it a second time, which has to do no harm.
        troubled.Dispose();
        Assert.Contains("No backup", Assert.Single(troubled.Log.Lines).Text);
        using var next = Start();
        Assert.Equal("done", next.Get<Settings>().GetText("level499"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AGameThatIsPutAwayOrRunsOnHasSavedEverything(bool isPutAway)
    {
        // Save is not called, and the App stays open while the file is checked, so pausing or
        // running on must do the writing alone.
        using var app = Start();
        app.Get<Settings>().Set("a", 1);
        if (isPutAway) app.SetPaused(true);
        else app.Run(1);

        // What stands in the file while the game rests is all that is left of it when it is killed.
        Assert.True(SpinWait.SpinUntil(() => Run("SELECT value FROM settings WHERE key = 'a'") is "1", TimeSpan.FromMinutes(1)));
    }

    [Fact]
    public void WhatCouldNotBeWrittenIsWrittenWithTheNextChange()
    {
        using (var app = Start())
        {
            var settings = app.Get<Settings>();
            // With its table renamed, the App's next write fails although the file itself is in
            // order.
            Run("ALTER TABLE settings RENAME TO away");
            settings.Set("a", 1);
            settings.Save();
            // The table may return only after the failure has been logged; otherwise the first
            // write could succeed and prove nothing.
            Assert.True(SpinWait.SpinUntil(() => app.Log.Lines.Count > 0, TimeSpan.FromMinutes(1)));

            Run("ALTER TABLE away RENAME TO settings");
            // Only b changes here, yet a must be written along with it, since its own write
            // failed.
            settings.Set("b", 1);
        }

        Assert.True(IsSaved());
    }

    /// <param name="blocked">What can't be written: a folder stands in its place, or a file where a folder should be.</param>
    /// <param name="isDamaged">The settings have to be restored from their last good copy.</param>
    /// <param name="kept">The value that the next run finds: 1 from before, or 2 from the run that met the trouble.</param>
    [Theory]
    [InlineData("settings.db-wal/", false, 1)]
    [InlineData("settings.db.new/", true, 1)]
    [InlineData("damaged", true, 1)]
    [InlineData("settings.backup.db.new/", false, 2)]
    public void WhatCannotBeWrittenNowCostsNoEarlierValue(string blocked, bool isDamaged, int kept)
    {
        // The first run leaves the value 1 in the file and a good copy beside it.
        using (var app = Start()) app.Get<Settings>().Set("a", 1);
        if (isDamaged) File.WriteAllText(file, NoDatabase);
        var place = Path.Combine(folder, blocked);
        if (blocked.EndsWith('/')) Directory.CreateDirectory(place);
        else File.WriteAllText(place, "");

        var troubled = Start();
        troubled.Get<Settings>().Set("a", 2);
        // The running game sees its new value even when it cannot be stored.
        Assert.Equal(2, troubled.Get<Settings>().GetInt("a"));
        troubled.Dispose();
        Assert.Single(troubled.Log.Lines);

        if (blocked.EndsWith('/')) Directory.Delete(place);
        else File.Delete(place);
        using var next = Start();
        // With only the backup's place blocked, 2 still reaches the main file. In the other rows
        // the trouble run cannot store its change, and 1 remains.
        Assert.Equal(kept, next.Get<Settings>().GetInt("a"));
    }

    private static void SetManyValues(App app)
    {
        // The keys and values alone take over 5,000 bytes, far more than the 1,000 that a cut
        // removes. The last key, level499, is the one that the tests look for.
        for (var i = 0; i < 500; i++) app.Get<Settings>().Set($"level{i}", "done");
    }

    /// <summary>
    /// Returns the first column of the first row, or null when there is none. A missing file is
    /// created by opening it.
    /// </summary>
    private object? Run(string command)
    {
        // Without pooling, the file is let go as soon as the connection is disposed, so that it
        // can be deleted or replaced.
        using var connection = new SqliteConnection($"Data Source={file};Pooling=False");
        connection.Open();
        using var change = connection.CreateCommand();
        change.CommandText = command;
        return change.ExecuteScalar();
    }

    private bool IsSaved()
    {
        using var next = Start();
        return next.Get<Settings>().GetInt("a") == 1;
    }

    private App Start() => new(new AppOptions { DataFolder = folder });
}
