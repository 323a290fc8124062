using Brenvale.Engine;
using Brenvale.Game.Tests.Ui;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Tests.RandomPlay;

/// <summary>Plays a game by chance, and stops with its seed and its last steps at the first thing that is wrong.</summary>
internal sealed class RandomPlayer(TestGame game, int seed)
{
    private const int StepsReported = 25;
    private const int StepsBetweenCounts = 20;
    private const int SecondsToWaitForAControl = 30;
    private const int MostStepsOnOneScreen = 400;
    private const int MostEndsAtUnbuiltPanels = 3;
    private readonly RandomMoves moves = new(game, new Random(seed));
    private readonly List<string> steps = [];
    private string screen = "";
    private int stepsOnScreen;
    private int endsAtUnbuiltPanels;

    public SortedSet<GameState> SeenPanels { get; } = [];

    /// <summary>The panels that the game asked for although they are not built yet.</summary>
    public SortedSet<GameState> UnbuiltPanels { get; } = [];

    private static List<GameState> OpenPanels => UIManager.Instance.GetCurrentAllShowGameStates();

    public void Play(int stepCount)
    {
        try
        {
            for (var i = 1; i <= stepCount && endsAtUnbuiltPanels < MostEndsAtUnbuiltPanels; i++)
            {
                Step(countGoods: i % StepsBetweenCounts == 0 || i == stepCount);
            }
        }
        catch (Exception fault)
        {
            var last = string.Join('\n', steps.TakeLast(StepsReported));
            throw new InvalidOperationException($"Seed {seed}, step {steps.Count}: {fault.Message}\nLast steps:\n{last}", fault);
        }
    }

    private void Step(bool countGoods)
    {
        NotePanels();
        var controls = WaitForControls();
        endsAtUnbuiltPanels = controls.Count == 0 ? endsAtUnbuiltPanels + 1 : 0;
        var move = moves.Choose(controls);
        steps.Add($"{steps.Count + 1}. [{screen}] {move.Description}");
        move.Run();
        moves.Settle();

        if (game.App.Get<GameWatch>().Faults.FirstOrDefault() is { } fault) throw new InvalidOperationException(fault);
        if (countGoods && !moves.HasLostServer) GoodsCheck.CompareWithServer(game.App);
    }

    private void NotePanels()
    {
        foreach (var state in OpenPanels.Where(EmptyPanels.IsShown).ToList())
        {
            UnbuiltPanels.Add(state);
            UIManager.Instance.HideUI(state);
        }

        SeenPanels.UnionWith(OpenPanels);
        var now = string.Join(' ', OpenPanels);
        (screen, stepsOnScreen) = (now, now == screen ? stepsOnScreen + 1 : 0);
        if (stepsOnScreen > MostStepsOnOneScreen && now != "") throw new InvalidOperationException($"No step leads out of [{now}].");
    }

    /// <summary>Empty only where an unbuilt panel has left no screen at all.</summary>
    private List<SceneObject> WaitForControls()
    {
        for (var second = 0; second < SecondsToWaitForAControl; second++)
        {
            if (game.Hand.Sight.FindTouchable() is [_, ..] controls) return controls;
            if (OpenPanels.Count == 0 && UnbuiltPanels.Count > 0) return [];
            game.App.Run(1);
            game.App.RunUntilIdle();
            NotePanels();
        }

        throw new InvalidOperationException($"Nothing can be touched on [{screen}].");
    }
}
