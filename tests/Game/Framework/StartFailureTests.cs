/*
 * Checks what a player reads when the game can't start, and that folders are tried for writing
 * beforehand. StartFailure.Of turns an exception and the save folder into a message, and
 * Folders.CheckWritable throws such a failure itself.
 */
using Brenvale.Desktop;
using Brenvale.Server;
using Microsoft.Data.Sqlite;

namespace Brenvale.Game.Tests.Framework;

public sealed class StartFailureTests
{
    /// <summary>
    /// The access error names its own place, while the database error doesn't, so there the given
    /// folder is shown.
    /// </summary>
    private static readonly (Exception Problem, string Words)[] messages =
    [
        (new NewerDataException("Core"), "newest version.\n\nYour saved game is safe."),
        (new UnauthorizedAccessException("/saves is protected"), "save here:\n/saves is protected\n\nIs the disk full"),
        (new SqliteException("readonly database", 8), "save here:\n/saves\n"),
        (new DllNotFoundException("sound"), "Files of the game are damaged or missing."),
        (new FileNotFoundException("start"), "Files of the game are damaged or missing."),
        (new InvalidOperationException("Rain!"), "ended the game:\nRain!"),
    ];

    [Fact]
    public void ThePlayerReadsWhatIsWrongAndWhatHelps()
    {
        Assert.All(messages, message => Assert.Contains(message.Words, StartFailure.Of(message.Problem, "/saves").Message));
        var known = StartFailure.MissingGraphics;
        // A problem that is already a StartFailure passes through unchanged, keeping its message.
        Assert.Same(known, StartFailure.Of(known, "/saves"));
    }

    [Fact]
    public void NobodyPlaysWhereNothingCanBeSaved()
    {
        var folder = Directory.CreateTempSubdirectory("data-").FullName;
        Folders.CheckWritable(folder);
        // The check must clear away whatever it writes.
        Assert.Empty(Directory.GetFiles(folder));
        File.WriteAllText(Path.Combine(folder, "file"), "");
        // A file stands where the folder should be, so nothing can be written below it.
        var failure = Assert.Throws<StartFailure>(() => Folders.CheckWritable(Path.Combine(folder, "file")));
        Assert.Contains(Path.Combine(folder, "file"), failure.Message);
        Directory.Delete(folder, true);
    }

    /// <summary>Tests may run with all rights, so folders where files should be stand in for protected files.</summary>
    [Fact]
    public void NobodyPlaysWhereAPartCannotBeSaved()
    {
        var folder = Directory.CreateTempSubdirectory("data-").FullName;
        // This has to match the name of the file that CheckWritable tries to write, which contains
        // the process id.
        var trial = $"trial-{Environment.ProcessId}";
        foreach (var (place, obstacle) in new[]
        {
            ("cloud-save", $"cloud-save/{trial}"), ("server", $"server/{trial}"),
            ("settings.db", "settings.db"), (Path.Combine("server", "server.db"), "server/server.db"),
        })
        {
            // A folder with the file's name blocks the write. Missing parents are made too and
            // stay behind after Delete, which removes only the innermost folder; the last check
            // shows that they do no harm.
            var inTheWay = Directory.CreateDirectory(Path.Combine(folder, obstacle));
            var failure = Assert.Throws<StartFailure>(() => Folders.CheckWritable(folder));
            Assert.Contains($"save here:\n{Path.Combine(folder, place)}\n", failure.Message);
            inTheWay.Delete();
        }

        Folders.CheckWritable(folder);
        Directory.Delete(folder, true);
    }
}
