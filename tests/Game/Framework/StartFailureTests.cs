using Brenvale.Desktop;
using Brenvale.Server;
using Microsoft.Data.Sqlite;

namespace Brenvale.Game.Tests.Framework;

public sealed class StartFailureTests
{
    private static readonly (Exception Problem, string Words)[] messages =
    [
        (new NewerDataException("Core"), "newest version.\n\nYour saved game is safe."),
        (new UnauthorizedAccessException("/saves is protected"), "in its folder:\n/saves is protected\n\nIs the disk full"),
        (new SqliteException("readonly database", 8), "in its folder:\n/saves\n"),
        (new DllNotFoundException("sound"), "Files of the game are damaged or missing."),
        (new FileNotFoundException("start"), "Files of the game are damaged or missing."),
        (new InvalidOperationException("Rain!"), "ended the game:\nRain!"),
    ];

    [Fact]
    public void ThePlayerReadsWhatIsWrongAndWhatHelps()
    {
        Assert.All(messages, message => Assert.Contains(message.Words, StartFailure.Of(message.Problem, "/saves").Message));
        var known = StartFailure.MissingGraphics;
        Assert.Same(known, StartFailure.Of(known, "/saves"));
    }

    [Fact]
    public void NobodyPlaysWhereNothingCanBeSaved()
    {
        var folder = Directory.CreateTempSubdirectory("data-").FullName;
        Folders.CheckWritable(folder);
        Assert.Empty(Directory.GetFiles(folder));
        File.WriteAllText(Path.Combine(folder, "file"), "");
        var failure = Assert.Throws<StartFailure>(() => Folders.CheckWritable(Path.Combine(folder, "file")));
        Assert.Contains(Path.Combine(folder, "file"), failure.Message);
        Directory.Delete(folder, true);
    }
}
