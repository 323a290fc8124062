using System.Numerics;
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Tests.RandomPlay;

/// <summary>What the random player can do, and how often.</summary>
internal sealed class RandomMoves(TestGame game, Random random, PlayStyle style)
{
    private static readonly string[] words = ["Ada", "12345", " ", "小屋", "<b>", "'; --", new('W', 60)];
    private static readonly float[] pauses = [0, 0.1f, 0.5f, 0.5f, 1.5f];
    private static readonly int[] latencies = [0, 0, 2, 8, 20];
    private readonly Dictionary<string, int> uses = [];
    private readonly HashSet<GameState> outdated = [];
    private int stepsWithoutServer;
    private bool wasSetBack;

    /// <summary>True when the server was away since the game started, which may leave counts unsettled until the next login.</summary>
    public bool HasLostServer { get; private set; }

    /// <summary>
    /// Whether the game may offer what is over or taken: on a screen from before a leap of the clock, or since that was set back.
    /// </summary>
    public bool MayBeOutdated => wasSetBack || outdated.Overlaps(UIManager.Instance.OpenStates);

    private Hand Hand => game.Hand;

    private Lockstep Lockstep => game.App.Get<Lockstep>();

    private static bool IsInLevel => PuzzleManager.Instance is { IsEnterBattle: true, IsFinished: false };

    public Move Choose(List<SceneObject> controls)
    {
        var control = PickRarelyUsed(controls);
        if (style.IsHasty) Lockstep.Latency = Pick(latencies);
        return random.Next(100) switch
        {
            < 1 when style.HasMishaps => random.Next(2) == 0 ? Restart() : TapAndKill(control),
            < 2 when style.HasMishaps && stepsWithoutServer == 0 => LoseServer(),
            < 4 => SkipDays(),
            < 6 => Watch(),
            < 12 when CanPlacePieces(controls) => new("finish the level", FinishLevel),
            < 18 => PressBack(),
            < 30 => Drag(control),
            < 36 when style.IsHasty => TapHastily(control, controls),
            < 39 when style is { IsHasty: true, HasMishaps: true } => TapAndLoseReply(control),
            _ => control.Get<InputField>() is null ? Tap(control) : Type(control),
        };
    }

    /// <summary>Lets a moment pass after a move, and waits for the server so that a seed plays alike on every machine.</summary>
    public void Settle()
    {
        if (stepsWithoutServer > 0 && --stepsWithoutServer == 0) game.App.Get<LocalServer>().Start();
        if (game.App.IsQuitting) Restart().Run();
        game.App.RunUntilIdle();
        game.App.Run(Pick(pauses));
        game.App.RunUntilIdle();
    }

    /// <summary>The first kit's guide hides all controls until the player has dragged the board the way that its hand shows.</summary>
    public void FollowKitGuide()
    {
        var screen = UIManager.Instance.GetObjByGameState(GameState.kitBattlePanel)?.Get<kitBattlePanel>();
        if (screen is not { Guide.Slot: { } slot }) return;

        var board = screen.Board.Rect!.ScreenArea;
        var way = HeldPiece.ScreenPointOf(slot).X < board.Centre.X ? board.Width / 3 : -board.Width / 3;
        Hand.Drag(board.Centre, board.Centre + new Vector2(way, 0), seconds: 0.3f);
    }

    /// <summary>Nobody can place pieces under a dialog. The first level's guide asks for drags that chance seldom makes.</summary>
    private static bool CanPlacePieces(List<SceneObject> controls) => IsInLevel
        && (PuzzleManager.Instance.CurrentLevel == PuzzleName.Windmill
            || controls.Exists(item => item.GetAbove<LevelScreen>() is not null));

    private Move Tap(SceneObject control)
    {
        var isUnhurried = Lockstep.Latency == 0 && stepsWithoutServer == 0;
        return new($"tap {Sight.PathOf(control)}", () => Hand.Click(control), isUnhurried ? control : null);
    }

    private Move PressBack() => new("press back", () => Hand.Key(Key.Back));

    private Move Drag(SceneObject control)
    {
        var to = new Vector2(random.Next(game.App.Screen.Width), random.Next(game.App.Screen.Height));
        return new($"drag {Sight.PathOf(control)} to {to}", () => Hand.Drag(Hand.Sight.PointOf(control), to, seconds: 0.3f));
    }

    private Move TapHastily(SceneObject control, List<SceneObject> controls)
    {
        var point = Hand.Sight.PointOf(control);
        var other = Pick(controls);
        var otherPoint = Hand.Sight.PointOf(other);
        var second = Pick<Move>(
        [
            new("tap it again", () => Hand.Click(point)),
            new($"tap where {Sight.PathOf(other)} is", () => Hand.Click(otherPoint)),
            PressBack(),
        ]);
        return new($"tap {Sight.PathOf(control)} and before the reply {second.Description}", () =>
        {
            Lockstep.Latency = latencies[^1];
            Hand.Click(point);
            second.Run();
        });
    }

    private Move TapAndLoseReply(SceneObject control) => new($"tap {Sight.PathOf(control)} and lose the reply", () =>
    {
        var network = NetWorkManager.Instance;
        network.LostReplyId = NetWorkManager.AnyMessage;
        Hand.Click(control);
        game.App.RunUntilIdle();
        HasLostServer |= network.LostReplyId == 0;
        network.LostReplyId = 0;
    });

    private Move TapAndKill(SceneObject control) => new($"tap {Sight.PathOf(control)} and kill the game", () =>
    {
        Hand.Click(control);
        game.KillHere();
        Restart().Run();
    });

    private Move Type(SceneObject field)
    {
        var word = Pick(words);
        return new($"type \"{word}\" into {Sight.PathOf(field)}", () =>
        {
            Hand.Click(field);
            Hand.Type(word);
        });
    }

    /// <summary>Mostly lets days pass; sometimes the clock was ahead, and goes back.</summary>
    private Move SkipDays()
    {
        var days = Pick([1, 1, 2, 7, 31, -2, -20]);
        return new($"move the clock by {days} days", () =>
        {
            wasSetBack |= days < 0;
            outdated.Clear();
            outdated.UnionWith(UIManager.Instance.OpenStates);
            TimeManager.Skip(TimeSpan.FromDays(days));
        });
    }

    /// <summary>Lets battles, films and clocks come to their end.</summary>
    private Move Watch()
    {
        var seconds = Pick([10, 30, 90]);
        return new($"watch for {seconds} seconds", () => game.App.Run(seconds));
    }

    private Move LoseServer() => new("lose the server", () =>
    {
        (stepsWithoutServer, HasLostServer) = (random.Next(3, 12), true);
        game.App.Get<LocalServer>().Stop();
    });

    private Move Restart() => new("restart the game", () =>
    {
        (stepsWithoutServer, HasLostServer) = (0, false);
        game.Restart();
    });

    private void FinishLevel()
    {
        PuzzleManager.Instance.Auto.FinishLevel();
        for (var second = 0; second < 60 && IsInLevel; second++) game.App.Run(1);
    }

    /// <summary>The least used of a few controls: bars that are always there would keep the player from deeper screens.</summary>
    private SceneObject PickRarelyUsed(List<SceneObject> controls)
    {
        var favourites = controls.FindAll(item => style.Interest?.Covers(Sight.PathOf(item)) == true);
        if (favourites.Count > 0 && random.Next(5) > 0) controls = favourites;

        var control = Enumerable.Range(0, 4).Select(_ => Pick(controls)).MinBy(item => uses.GetValueOrDefault(Sight.PathOf(item)))!;
        uses[Sight.PathOf(control)] = uses.GetValueOrDefault(Sight.PathOf(control)) + 1;
        return control;
    }

    private T Pick<T>(IReadOnlyList<T> choices) => choices[random.Next(choices.Count)];
}
