/*
 * Calls the program's entry point inside the test process and compares the exit code that it
 * returns. The tests lay out their files below a temporary folder, build a command line from them
 * and hand it to Start. The folder is made anew for each test case and deleted in Dispose, so the
 * game must have let go of its files by the time Start returns.
 */
using System.Reflection;
using Brenvale.Desktop;

namespace Brenvale.Game.Tests.Acceptance;

public sealed class ExecutableTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("start-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData("--content")]
    [InlineData("--data")]
    public void AGameWithoutAFolderThatItNeedsEndsWithAnErrorCode(string option)
    {
        // A folder below a plain file can't exist or be created, so the option points at something
        // impossible and not merely missing.
        var file = Path.Combine(folder, "file");
        File.WriteAllText(file, "");
        Assert.Equal(1, Start("--headless", option, Path.Combine(file, "folder")));
    }

    /// <summary>The script fails when something else is shown.</summary>
    [Theory]
    [InlineData("--show UI/Common/TheRulePanel", "until TheRulePanel 1; look; options; draw 2; size 600 800", 0)]
    [InlineData("--show UI/Common/TheRulePanel", "until StorePanel 1", 1)]
    [InlineData("--open StorePanel --days 2", "until StorePanel 1; watch; record {0}/a.wav; hold StorePanel 0.2; record; server stop", 0)]
    [InlineData("--level Windmill", "until BattleUI 1; place", 0)]
    public void AScriptBeginsWhereTheGameWasAskedToOpen(string options, string script, int code)
    {
        var (data, file) = (Path.Combine(folder, "player"), Path.Combine(folder, "script.txt"));
        SavedGames.CopyTo(data, PlayerStage.FirstCity);
        // The {0} of a script becomes the temporary folder, so that a recording is removed with
        // it.
        File.WriteAllText(file, string.Format(script, folder));
        string[] words = ["--headless", "--seed", "1", "--content", TestContent.Folder, "--data", data, "--script", file];
        Assert.Equal(code, Start([.. words, .. options.Split(' ')]));
    }

    /// <summary>
    /// The entry point takes one array of words, hence the brackets around arguments.
    /// DoNotWrapExceptions lets an exception of the game reach the test as it was thrown.
    /// </summary>
    private static object? Start(params string[] arguments) =>
        typeof(DataLock).Assembly.EntryPoint!.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [arguments], null);
}
