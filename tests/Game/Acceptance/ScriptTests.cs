/*
 * Plays scripts in the real executable, one from standard input and others from a file, and
 * compares printed lines, exit codes and a recorded sound. Steps on one line are separated by
 * semicolons; a line that succeeds prints one "ok", and a failing step drops the rest of its line.
 * Players and recordings lie below a temporary folder, which Dispose deletes.
 */
namespace Brenvale.Game.Tests.Acceptance;

/// <summary>What the commands of a script do and print.</summary>
public sealed class ScriptTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("script-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public async Task AScriptPlaysAndTellsWhatItSees()
    {
        var sound = Path.Combine(folder, "level.wav");
        var end = await HeadlessGame.Run(TestContent.Folder, Path.Combine(folder, "player"), "--seed 1 --script -", $"""
            until AgreeBtn; click AgreeBtn
            until BattleUI; watch; place
            press CloseBattleBtn; move 270,500; release; look # lets go beside the button
            record {sound}; wait 1.5; record
            click Nowhere; quit
            hold CloseBattleBtn 0.3; wait 2; look
            option DaysAhead 2; options
            quit
            look
            """);

        // Keeps the result lines and the panel lines of look; its other details are checked one by
        // one further down.
        var told = end.Text.Split('\n').Where(line => line == "ok" || line.StartsWith("panels") || line.StartsWith("failed"));
        const string failure = "failed: click Nowhere: There is no Nowhere.";
        // The failed click skips the quit on its own line, so the script goes on to the next one.
        // The later quit ends it, and the look after that prints nothing.
        Assert.Equal(["ok", "ok", "panels: BattleUI", "ok", "ok", failure, "panels: MainUI", "ok", "ok", "ok"], told);
        // One failed command is enough for code 1, although the script went on and ended with
        // quit.
        Assert.Equal(1, end.Code);
        Assert.Contains("controls: CloseBattleBtn 45,45 |", end.Text);
        Assert.Contains("\"8 of 9 left\"", end.Text);
        Assert.Matches("shown: .* piece:", end.Text);
        Assert.Contains("DaysAhead=2", end.Text);

        var wave = File.ReadAllBytes(sound);
        const int size = 288000; // 1.5 seconds
        // 1.5 seconds × 48,000 samples × 2 channels × 2 bytes make 288,000. A WAV header of 44
        // bytes comes before them; it holds the data size at offset 40 and the file size less 8 at
        // offset 4.
        Assert.Equal((size + 44, size + 36, size), (wave.Length, BitConverter.ToInt32(wave, 4), BitConverter.ToInt32(wave, 40)));
        Assert.Equal((2, 48000), (BitConverter.ToInt16(wave, 22), BitConverter.ToInt32(wave, 24)));
        // Silence would have the right size too, so at least one byte of sound must differ from
        // zero.
        Assert.Contains(wave[44..], sample => sample != 0);
    }

    [Theory]
    [InlineData("--show UI/Common/TheRulePanel", "until TheRulePanel 1; draw 2; size 600 800", 0)]
    [InlineData("--show UI/Common/TheRulePanel", "until StorePanel 1", 1)]
    [InlineData("--open StorePanel --days 2", "until StorePanel 1; hold StorePanel 0.2; server stop", 0)]
    [InlineData("--level Windmill", "until BattleUI 1; place", 0)]
    public async Task AScriptFromAFileEndsWithAnErrorCodeWhenACommandFails(string options, string script, int code)
    {
        var (player, file) = (Path.Combine(folder, "player"), Path.Combine(folder, "script.txt"));
        SavedGames.CopyTo(player, PlayerStage.FirstCity);
        File.WriteAllText(file, script);
        var end = await HeadlessGame.Run(TestContent.Folder, player, $"{options} --seed 1 --script {file}");
        // The printed text serves as the message, because the code alone wouldn't tell which
        // command failed.
        Assert.True(end.Code == code, end.Text);
    }
}
