/*
 * Drives a game with moves drawn from a seeded `Random` and checks its health after each one.
 * `Play` repeats `Step`, which waits for something to touch, lets `RandomMoves` choose, runs the
 * move through `TapWatch` and then asks `GameWatch` for faults. The step list and the noted screen
 * outlast a call of `Play`, so a long game can be played in portions.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Tests.RandomPlay;

/// <summary>Plays a game by chance, and stops with its seed and its last steps at the first thing that is wrong.</summary>
internal sealed class RandomPlayer(TestGame game, int seed, PlayStyle style)
{
    public const int StepsBetweenCounts = 20;

    private const int StepsReported = 25;
    // A large model assembles itself for almost a minute.
    private const int SecondsToWaitForAControl = 90;
    private const int MostStepsOnOneScreen = 400;
    private readonly RandomMoves moves = new(game, new Random(seed), style);
    private readonly TapWatch taps = new(game);
    private readonly List<string> steps = [];
    private string screen = "";
    private int stepsOnScreen;

    public int StepCount => steps.Count;

    /// <summary>How often the game was closed or killed, and opened again.</summary>
    public int RestartCount => steps.Count(step => step.EndsWith("the game", StringComparison.Ordinal));

    private static List<GameState> OpenPanels => UIManager.Instance.OpenStates;

    public void Play(int stepCount)
    {
        try
        {
            // Counting starts anew with each call, and the last step is always included: 60 steps
            // compare goods after 20, 40 and 60, a single step after 1.
            for (var i = 1; i <= stepCount; i++) Step(countGoods: i % StepsBetweenCounts == 0 || i == stepCount);
        }
        catch (Exception fault)
        {
            throw new InvalidOperationException(Describe(fault.Message), fault);
        }
    }

    /// <inheritdoc cref="TapWatch.Record"/>
    public void RecordTaps() => taps.Record();

    public string Describe(string fault) =>
        $"Seed {seed}, step {steps.Count}: {fault}\nLast steps:\n{string.Join('\n', steps.TakeLast(StepsReported))}";

    private void Step(bool countGoods)
    {
        NotePanels();
        var move = moves.Choose(WaitForControls());
        // Noted before the move runs, so that a move that throws is the last one in the report.
        steps.Add($"{steps.Count + 1}. [{screen}] {move.Description}");
        // Fetched before the move, because a restart replaces `game.App` and the faults of the old
        // game would be out of reach.
        var before = game.App.Get<GameWatch>();
        taps.Run(move, moves.Settle);

        // A move may have ended one game and started the next.
        var after = game.App.Get<GameWatch>();
        if (moves.HasLostServer || moves.MayBeOutdated) after.ForgetRefusals();
        var faults = before.Faults.Concat(after.Faults).Concat(after.Refusals);
        if (faults.FirstOrDefault() is { } fault) throw new InvalidOperationException(fault);
        if (countGoods && !moves.HasLostServer) GoodsCheck.CompareWithServer(game.App);
    }

    private void NotePanels()
    {
        var now = string.Join(' ', OpenPanels);
        (screen, stepsOnScreen) = (now, now == screen ? stepsOnScreen + 1 : 0);
        // The first sight of a screen counts as 0, so the 402nd note in a row throws. Seconds
        // spent waiting for a control count too.
        if (stepsOnScreen > MostStepsOnOneScreen && now != "") throw new InvalidOperationException($"No step leads out of [{now}].");
    }

    private List<SceneObject> WaitForControls()
    {
        for (var second = 0; second < SecondsToWaitForAControl; second++)
        {
            moves.FollowKitGuide();
            if (game.Hand.Sight.FindTouchable() is [_, ..] controls) return controls;
            game.App.Run(1);
            game.App.RunUntilIdle();
            NotePanels();
        }

        throw new InvalidOperationException($"Nothing can be touched on [{screen}].");
    }
}
