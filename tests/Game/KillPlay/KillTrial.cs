using System.Diagnostics;
using Brenvale.Desktop.Scripting;
using Brenvale.Engine;
using Brenvale.Game.Player;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Tests.RandomPlay;

namespace Brenvale.Game.Tests.KillPlay;

/// <summary>
/// Kills a scene at random moments. One undisturbed run tells what it changes; after a kill the player must have all of that change,
/// or, if none of it had been shown, nothing and the chance to play it again.
/// </summary>
internal sealed class KillTrial
{
    private static readonly TimeSpan pause = TimeSpan.FromMinutes(20);
    private readonly KillScene scene;
    private readonly Holdings before;
    private readonly Holdings after;
    private readonly int shownStates;
    private TimeSpan startLength;
    private TimeSpan sceneLength;

    public KillTrial(KillScene scene)
    {
        this.scene = scene;
        using var game = Prepare();
        var completed = PlayerDataManager.Instance.GetLevelCompleteCount();
        var shown = Run(game, Rehearse);
        (before, after, shownStates) = (new(shown[0], completed), Holdings.Now(), shown.Count);
        Assert.False(after.Equals(before), $"The scene \"{scene.Name}\" changes nothing.");
        new Holdings(shown[^1], after.Completed).AssertSame(after, "after the whole scene");
    }

    /// <summary>Says in a word whether the change had happened.</summary>
    public string Kill(Random random)
    {
        using var game = Prepare();
        var shown = Run(game, process => WaitForRandomMoment(process, random), killsNextStart: random.Next(8) == 0 ? random : null);
        var last = shown.LastOrDefault() ?? [];
        var hadShownChange = shown.Count > 0 && !new Holdings(last, before.Completed).Equals(before);
        var isUndone = !hadShownChange && Holdings.Now().Equals(before);
        if (isUndone) PlayAgain(game, pieces: [.. last.Where(Holdings.IsPiece)]);
        Holdings.Now().AssertSame(after, isUndone ? "after playing it again" : "after the restart");
        if (!scene.IsRepeatable) AssertNothingMore(game);
        GoodsCheck.CompareWithServer(game.App);
        Assert.Empty(game.App.Get<GameWatch>().Faults);
        return isUndone ? "before" : hadShownChange ? "shown" : "booked";
    }

    private static void Play(TestGame game, IEnumerable<string[]> commands)
    {
        var player = new ScriptCommands(game.App, window: null);
        foreach (var command in commands) player.Run(command);
        game.App.RunUntilIdle();
    }

    private TestGame Prepare()
    {
        var game = new TestGame(scene.Stage);
        Play(game, ScriptLine.Split($"wait 2; {scene.Setup}"));
        return game;
    }

    /// <summary>Closes the game, lets its executable play until it is killed, and opens the game again.</summary>
    private List<string[]> Run(TestGame game, Action<GameProcess> waitForKill, Random? killsNextStart = null)
    {
        List<string[]> shown = [];
        var ahead = game.App.Clock.UtcNow - new AppOptions().StartTime;
        game.Restart(3 * pause, whileClosed: folder =>
        {
            using var process = new GameProcess(folder, ahead + pause, scene.Script);
            waitForKill(process);
            process.Kill();
            shown = process.Shown;
            if (killsNextStart is null) return;

            // The start that repairs the first kill may be killed too.
            using var next = new GameProcess(folder, ahead + 2 * pause, "");
            Thread.Sleep(startLength * (0.5 + killsNextStart.NextDouble() / 2));
            next.Kill();
        });
        Play(game, ScriptLine.Split("wait 2"));
        return shown;
    }

    private void Rehearse(GameProcess process)
    {
        var clock = Stopwatch.StartNew();
        process.WaitForShown(1);
        startLength = clock.Elapsed;
        process.WaitForShown(int.MaxValue);
        sceneLength = clock.Elapsed - startLength;
    }

    /// <summary>Half of the kills come right after something was shown, most of them at the end, when the least has been saved.</summary>
    private void WaitForRandomMoment(GameProcess process, Random random)
    {
        var isAimed = random.Next(2) == 0;
        var lastStates = random.Next(2) == 0 ? Math.Min(3, shownStates - 1) : shownStates - 1;
        process.WaitForShown(isAimed ? shownStates - random.Next(lastStates) : 1);
        Thread.Sleep((isAimed ? TimeSpan.FromMilliseconds(10) : sceneLength) * random.NextDouble());
    }

    private void PlayAgain(TestGame game, string[] pieces)
    {
        var commands = ScriptLine.Split(scene.Script).ToList();
        var opening = pieces.Length == 0 ? 0 : ScriptLine.Split(KillScene.StartLevel).Count();
        Play(game, commands.Take(opening));

        // With all of its pieces placed, a level finishes as it opens.
        var hasFinished = PuzzleManager.Instance.isFinishPuzzle;
        if (!hasFinished) Assert.Empty(pieces.Except(Belongings.List()).Select(piece => $"lost {piece}"));
        Play(game, commands.Skip(opening).Where(command => !hasFinished || command is not ["finish"]));
    }

    private void AssertNothingMore(TestGame game)
    {
        game.Restart();
        try
        {
            // A level's scene would go on with the next level.
            Play(game, ScriptLine.Split(scene.Script.StartsWith(KillScene.StartLevel, StringComparison.Ordinal) ? "wait 2" : scene.Script));
        }
        catch (InvalidOperationException)
        {
            // The button of a claimed reward is gone.
        }

        Holdings.Now().AssertSame(after, "after trying it once more");
    }
}
