using System.Diagnostics;
using Brenvale.Desktop.Scripting;
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Tests.RandomPlay;

namespace Brenvale.Game.Tests.KillPlay;

/// <summary>
/// Kills a scene at random moments. One undisturbed run tells what it changes; after a kill the player must have all of that change,
/// or, if none of it had been shown, nothing and the chance to play it again.
/// </summary>
internal sealed class KillTrial
{
    // The welcome of a returning player, and what ended events have paid.
    private const string CloseGreetings =
        "wait 2; try ReturnGiftPanel/CloseBtn; wait 1; try CommonRewardInfoPanel/Shade; wait 1; try CommonRewardInfoPanel/Shade; wait 1; "
        + "try CommonRewardInfoPanel/Shade; wait 1";
    private const string Home = $"until MyWorld 600; {CloseGreetings}";
    private const string FirstLevel = "until AgreeBtn 600; click AgreeBtn; until BattleUI 600; wait 3";
    private static readonly int[] wrongDays = [0, 1, 8, 30];
    private static readonly TimeSpan pause = TimeSpan.FromMinutes(20);
    private static readonly TimeSpan aimedDelay = TimeSpan.FromMilliseconds(20);
    private readonly KillScene scene;
    private readonly Holdings before;
    private readonly Holdings after;
    private readonly Holdings? withoutBonus;
    private readonly int shownStates;
    private readonly int[] changes;
    private TimeSpan startLength;
    private TimeSpan sceneLength;
    private string story = "";
    private bool hasEarlierDays;

    public KillTrial(KillScene scene)
    {
        this.scene = scene;
        if (scene.WithoutBonus is { } script) withoutBonus = new KillTrial(scene with { Script = script, WithoutBonus = null }).after;
        using var game = Prepare();
        var shown = Run(game, Rehearse, _ => { });
        (before, after, shownStates) = (HoldingsOf(shown[0]), HoldingsNow(), shown.Count);
        changes = [.. Enumerable.Range(1, shown.Count - 1).Where(i => HoldingsOf(shown[i]) != HoldingsOf(shown[i - 1]))];
        Assert.False(after == before, $"The scene \"{scene.Name}\" changes nothing.");
        HoldingsOf(shown[^1]).AssertSame(after, "after the whole scene");
    }

    private string Landing => $"{Home}; {scene.Page}";

    /// <summary>Says in a word whether the change had happened.</summary>
    public string Kill(Random random)
    {
        story = "";
        try
        {
            return KillOnce(random);
        }
        catch (Exception fault) when (fault is not OutOfMemoryException)
        {
            throw new InvalidOperationException($"{fault.Message} {story}", fault);
        }
    }

    private static void Play(TestGame game, string script)
    {
        var player = new ScriptCommands(game.App, window: null);
        foreach (var command in ScriptLine.Split(script)) player.Run(command);
        game.App.RunUntilIdle();
    }

    private string KillOnce(Random random)
    {
        using var game = Prepare();
        string[]? atHome = null;
        var shown = Run(game, process => WaitForRandomMoment(process, random), next => atHome = SometimesStartAgain(next, random));
        if (atHome is not null) HoldingsOf(atHome).AssertSame(HoldingsNow(), "in the executable's own next start");
        story += $" Shown last: {(shown.Count > 0 ? HoldingsOf(shown[^1]).Beyond(before) : "nothing")})";
        var outcome = Check(game, last: shown.LastOrDefault());
        var kept = HoldingsNow();
        if (!scene.IsRepeatable) TryOnceMore(game);
        HoldingsNow().AssertSame(kept, "after trying it once more");
        GoodsCheck.CompareWithServer(game.App);
        Assert.Empty(game.App.Get<GameWatch>().Faults);
        return outcome;
    }

    private Holdings HoldingsOf(IEnumerable<string> belongings) => Holdings.Of(belongings, withPages: scene.Page != "");

    private Holdings HoldingsNow() => HoldingsOf(Belongings.List());

    private TestGame Prepare()
    {
        // A first start may be killed before the consent is stored.
        var game = new TestGame(scene.Stage, app => app.Get<DesktopKits>().Consent ??= true);
        scene.Arrange?.Invoke();
        Play(game, $"{CloseGreetings}; {scene.Setup}; {CloseGreetings}");
        return game;
    }

    /// <summary>Closes the game, lets its executable play until it is killed, and opens the game again.</summary>
    /// <param name="afterKill">Gets a way to start the executable once more, with a clock that is some days behind.</param>
    private List<string[]> Run(TestGame game, Action<GameProcess> waitForKill, Action<Func<int, GameProcess>> afterKill)
    {
        List<string[]> shown = [];
        var ahead = game.App.Clock.UtcNow - new AppOptions().StartTime;
        hasEarlierDays = scene.Stage == PlayerStage.Veteran || ahead >= TimeSpan.FromDays(1);
        game.Restart(3 * pause, whileClosed: folder =>
        {
            using var process = Start(folder, ahead + pause);
            waitForKill(process);
            process.Kill();
            shown = process.Shown;
            if (shown.Count > 0) afterKill(days => new(folder, ahead + 2 * pause - TimeSpan.FromDays(days), days > 0 ? Home : Landing, ""));
        });
        Play(game, $"{CloseGreetings}; {scene.Page}");
        return shown;
    }

    private GameProcess Start(string folder, TimeSpan ahead)
    {
        if (!scene.IsFirstStart) return new GameProcess(folder, ahead, Landing, $"{scene.Level}; {scene.Script}");
        Directory.Delete(folder, recursive: true);
        return new GameProcess(folder, ahead, FirstLevel, scene.Script);
    }

    private void Rehearse(GameProcess process)
    {
        var clock = Stopwatch.StartNew();
        process.WaitForShown(1);
        startLength = clock.Elapsed;
        process.WaitForShown(int.MaxValue);
        sceneLength = clock.Elapsed - startLength;
    }

    /// <summary>Most kills are aimed at the moments when the least has been saved, which an even spread would rarely hit.</summary>
    private void WaitForRandomMoment(GameProcess process, Random random)
    {
        var change = changes[random.Next(changes.Length)];
        var (states, delay) = random.Next(scene.IsFirstStart ? 8 : 4) switch
        {
            0 => (1, sceneLength),
            1 => (1 + random.Next(shownStates), aimedDelay),

            // While the request that brings a change is under way, and right after that change was shown.
            2 => (change, aimedDelay),
            3 => (change + 1, aimedDelay),
            _ => (0, startLength),
        };
        process.WaitForShown(states);
        var rest = delay * random.NextDouble();
        Thread.Sleep(rest);
        story = $"(Killed {rest.TotalSeconds:0.00} s after {process.Shown.Count} of {shownStates} states.";
    }

    /// <summary>
    /// In half of the trials the executable itself makes the next start, and gives what my world then shows. In a quarter that start is
    /// killed on its way, mostly with a clock that was set back for it. It must change nothing. The earlier days of a player who has some
    /// bring their own gifts, so that clock stays right.
    /// </summary>
    private string[]? SometimesStartAgain(Func<int, GameProcess> start, Random random)
    {
        var choice = random.Next(4);
        if (choice == 0) return null;
        var isKilled = choice == 1 || scene.IsFirstStart;
        var days = isKilled && !hasEarlierDays && !scene.IsRefilledDaily ? wrongDays[random.Next(wrongDays.Length)] : 0;
        using var next = start(days);
        if (isKilled)
        {
            Thread.Sleep(startLength * (0.5 + random.NextDouble() / 2));
            next.Kill();
            story += $" Killed in the next start, {days} days earlier.";
            return null;
        }

        next.WaitForShown(1);
        next.Kill();
        return next.Shown.Count > 0 ? next.Shown[0] : throw new InvalidOperationException("The start after the kill has not opened.");
    }

    private string Check(TestGame game, string[]? last)
    {
        var (shown, now) = (last is null ? before : HoldingsOf(last), HoldingsNow());
        if (now == before && shown == before)
        {
            PlayAgain(game, pieces: [.. last?.Where(Holdings.IsPiece) ?? []]);
            HoldingsNow().AssertSame(after, "after playing it again");
            return "before";
        }

        if (now == withoutBonus && shown != after) return "without bonus";
        now.AssertSame(after, "after the restart");
        return shown == before ? "booked" : "shown";
    }

    private void PlayAgain(TestGame game, string[] pieces)
    {
        if (!PuzzleManager.Instance.IsEnterBattle) Play(game, scene.Level);

        // With all of its pieces placed, a level finishes as it opens. One that a scene enters itself is scored by time, and starts again.
        var hasFinished = scene.Level != "" && PuzzleManager.Instance.IsFinished;
        if (scene.Level != "" && !hasFinished) Assert.Empty(pieces.Except(Belongings.List()).Select(piece => $"lost {piece}"));
        Play(game, hasFinished ? scene.Script.Replace("finish;", "", StringComparison.Ordinal) : scene.Script);
    }

    private void TryOnceMore(TestGame game)
    {
        game.Restart();
        try
        {
            // A level's scene would go on with the next level.
            Play(game, scene.Level == "" ? $"wait 2; {scene.Page}; {scene.Script}" : "wait 2");
        }
        catch (InvalidOperationException)
        {
            // The button of a claimed reward is gone.
        }
    }
}
