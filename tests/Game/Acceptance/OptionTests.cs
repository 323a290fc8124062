/*
 * Runs the executable once per case with other options and judges it by its exit code and by what
 * it prints. Content comes from the shared test folder, while data goes to a temporary one that
 * Dispose deletes. A case that has to look at the screen adds "--script -" and sends its commands
 * through standard input.
 */
namespace Brenvale.Game.Tests.Acceptance;

/// <summary>What the options of the executable do.</summary>
public sealed class OptionTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("options-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData("--size 300", 2, "Cannot understand --size.")]
    [InlineData("--show UI/Common/TheRulePanel --seed 1 --script -", 0, "panels: TheRulePanel")]
    [InlineData("--show Gallery --seed 1 --script -", 0, "\"Round buttons\"")]
    [InlineData("--open StorePanel --seed 1 --script -", 0, "panels: BattleUI StorePanel")]
    [InlineData("--show Nowhere --seed 1 --script -", 1, "There is no scene Nowhere")]
    public async Task TheGameOpensWhatItWasAskedFor(string options, int code, string text)
    {
        // The word look is sent in every case, but it matters just where the options ask for a
        // script from the input. The malformed size ends with code 2, unlike the 1 of a missing
        // scene.
        var end = await HeadlessGame.Run(TestContent.Folder, folder, options, "look");
        Assert.Contains(text, end.Text);
        Assert.Equal(code, end.Code);
    }

    [Fact]
    public async Task ItPlaysOnTheServerThatIsNamed()
    {
        // The address is on this machine, at a port where no server is expected. After the
        // consent, the wait gives the game time to give up on it before look prints the message.
        var end = await HeadlessGame.Run(TestContent.Folder, folder, "--server http://127.0.0.1:1 --script -",
            "click AgreeBtn\nwait 20\nlook");
        Assert.Contains("We couldn't reach the server", end.Text);
    }

    [Fact]
    public async Task APictureIsTakenAndEndsTheGame()
    {
        var file = Path.Combine(folder, "picture.png");
        var end = await HeadlessGame.Run(TestContent.Folder, folder, $"--show TestScene --capture {file} --after 0.2");
        // The text joins output and errors, so an empty one means that the game printed nothing at
        // all.
        Assert.Equal((0, ""), end);
        Assert.True(File.Exists(file));
    }

    [Theory]
    [InlineData("content", "The folder \"content\" is missing")]
    [InlineData("data", "The game can't save here")]
    public async Task AGameWithoutAFolderThatItNeedsSaysSoAndEnds(string missing, string reason)
    {
        var file = Path.Combine(folder, "file");
        File.WriteAllText(file, "");
        // The path leads through a plain file, so the game can neither find this folder nor create
        // it.
        var impossible = Path.Combine(file, "folder");
        var end = await HeadlessGame.Run(
            missing == "content" ? impossible : TestContent.Folder, missing == "data" ? impossible : folder, "");
        Assert.Contains(reason, end.Text);
        Assert.Equal(1, end.Code);
    }

    [Fact]
    public async Task ASecondGameSaysThatTheFirstOneIsOpen()
    {
        // Stands in for a running game by holding the file without sharing. It is closed at the
        // end of the method, before Dispose deletes the folder.
        using var first = new FileStream(Path.Combine(folder, "in-use"), FileMode.Create, FileAccess.ReadWrite, FileShare.None);
        var end = await HeadlessGame.Run(TestContent.Folder, folder, "");
        Assert.Contains("already open", end.Text);
        Assert.Equal(1, end.Code);
    }
}
