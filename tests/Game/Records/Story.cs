using System.Globalization;
using System.Text.RegularExpressions;
using Brenvale.Desktop.Scripting;
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Pets;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Tests.Activities;
using Brenvale.Game.Tests.Journey;
using Brenvale.Game.Tests.KillPlay;
using Brenvale.Tests.Records;

namespace Brenvale.Game.Tests.Records;

/// <summary>
/// Plays the steps of a record and tells what a player sees of each. A step has the commands of <c>./play --script</c> and some of its
/// own: <c>player STAGE</c> begins with a prepared player (<c>player STAGE seed 1</c> with draws that are the same whenever the record is
/// written), <c>restart DAYS</c> starts the game again that much later, <c>crash</c> does so without any saving, <c>greet</c> answers what
/// greets the player, <c>arrive TIMES</c> comes home from a level so often and answers what comes then (<c>arrive TIMES SCREEN</c>: to
/// another screen), <c>each NAME COUNT</c> clicks those of NAME1, NAME2 and so on that are there, <c>touch THING</c> taps what stands on
/// the island or in the house, <c>video</c> watches one, <c>lose TARGET</c> clicks and gets no reply, <c>line FAULT</c> does the rest of
/// the step on a <see cref="LineFault"/>, <c>scene NAME</c> gains or spends as <see cref="KillScenes"/> tell, <c>refuse NAME</c> does so
/// after the server has refused it once, <c>refuse FAULT NAME</c> after another <see cref="LineFault"/>, <c>reasons NAME</c> has it
/// refused with each of the <see cref="KnownRefusals"/>, <c>account STAGE</c> logs in another player, <c>events</c> visits the events that
/// have begun, end today or are over (<c>events NAME ...</c> only some), <c>countdown</c> skips to the last seconds of what an open page
/// counts down (<c>countdown EVENT</c>: of that event), <c>kit EVENT</c> clicks the first locked model in an event's kit, <c>lay COUNT</c>
/// lays pieces of a jigsaw where they belong, and <c>home</c> closes all but my world.
/// </summary>
internal sealed partial class Story : IDisposable
{
    /// <summary>The lines below a step that tell what no player sees.</summary>
    public static readonly string[] DataLines = [StepLog.Reports, StepLog.Sends, Stores];

    /// <summary>The line that tells what flies to its counter.</summary>
    public const string Flights = "flights";

    /// <summary>Begins the reason why a step could not be done.</summary>
    public const string Failure = "fails: ";

    /// <summary>Stands between a visit to an event and what its line tells.</summary>
    public const string Comma = ", ";

    private const string Stores = "stores";
    private const int MinutesBetweenRuns = 47, MostGreetings = 30, MostDialogs = 8, MostPages = 4;
    private const string Separator = "; ", Refusal = "refuse ", Reasons = "reasons ";

    private static readonly GameState[] homeScreens = [GameState.MyWorld, GameState.FunctionEnterPanel];

    /// <summary>The tray's pictures, whose order is drawn, and hints that take turns.</summary>
    private static readonly string[] restlessTexts = ["tipText", "Shadow (picture)"];

    private readonly int run;
    private readonly bool ownsAll;
    private readonly Dictionary<string, PageView> pages = [];
    private readonly List<string> events = [];
    private readonly HashSet<string> clicked = [];

    /// <summary>What the steps did, by their names.</summary>
    private SortedDictionary<string, string> lines = NoLines();

    /// <summary>The name of the step in the log.</summary>
    private string logged = "";

    /// <summary>Tell what a player notices only while a step goes on, by the names of their lines.</summary>
    private (string Name, Func<List<string>> Update)[] moments = [];

    private TestGame? game;
    private SceneView scene = new();
    private WorldView world = new();
    private StoredView stored = null!;
    private PassingView? passing;
    private BadLine? line;
    private ScriptCommands script = null!;

    private Story(int run, bool ownsAll) => (this.run, this.ownsAll) = (run, ownsAll);

    private static UIManager Ui => UIManager.Instance;

    private TestGame Game => game ?? throw new InvalidOperationException("A record begins with a player.");

    /// <param name="steps">As they stand in the record.</param>
    /// <param name="run">From 0; each run has other draws at another time.</param>
    /// <param name="ownsAll">Whether the players already have the month card and all that can be had only once.</param>
    public static IReadOnlyDictionary<string, string> Play(IReadOnlyList<string> steps, int run, bool ownsAll = false)
    {
        using var story = new Story(run, ownsAll);
        foreach (var step in NumberedSteps(steps)) story.Step(step);
        story.ReadLog();
        return story.lines;
    }

    public void Dispose() => game?.Dispose();

    private static IEnumerable<(string Number, string Text)> NumberedSteps(IReadOnlyList<string> steps) =>
        steps.Select((step, i) => ($"{i:00}", Number().Replace(step, "")));

    private static SortedDictionary<string, string> NoLines() => new(StringComparer.Ordinal);

    private void Step((string Number, string Text) numbered)
    {
        var (number, step) = numbered;
        if (PlayerIn(step) is { } player)
        {
            Begin(player.Stage, player.Seed);
            lines[$"{number} {step}"] = "begins";
            return;
        }

        // A later run is a little slower, which shows what depends on the moment.
        Game.Settle(run * 0.7f);
        var before = new GameView(Game, GameState.NONE);
        events.Clear();
        visits.Clear();
        logged = isRepeating ? "" : $"{number} {step}";
        StepLog.Begin(Game.App, logged);
        try
        {
            if (!ownsAll || !TryPlay(step)) Play(step);
        }
        catch (Exception problem) when (problem is InvalidOperationException or TimeoutException)
        {
            NoteFailure(problem);
        }
        finally
        {
            line?.Dispose();
            line = null;
        }

        if (step.StartsWith(Reasons, StringComparison.Ordinal))
        {
            lines[$"{number} {step}"] = string.Join(Separator, events.DefaultIfEmpty("nothing"));
            return;
        }

        var now = new GameView(Game, GameState.NONE);
        events.AddRange(WithoutPieces(now.BelongingsSince(before)));
        events.AddRange(now.PanelsSince(before, PageView.SubjectOf));
        events.AddRange(world.Update());
        lines[$"{number} {step}"] = string.Join(Separator, events.DefaultIfEmpty("nothing"));
        var read = ReadPages(OpenPages());
        foreach (var (name, noticed) in ReadMoments()) lines[RecordFile.Below($"{number} {step}", name)] = noticed;
        if (string.Join(Separator, stored.Update()) is not "" and var values) lines[RecordFile.Below($"{number} {step}", Stores)] = values;
        foreach (var (place, changes) in scene.Update(Game.App)) lines[RecordFile.Below($"{number} {step}", place)] = changes;
        if (step.StartsWith(Refusal, StringComparison.Ordinal)) return;
        foreach (var (page, text) in visits.Concat(read)) lines[RecordFile.Below($"{number} {step}", page)] = text;
    }

    /// <summary>What was noticed since the last call.</summary>
    private List<(string Name, string Text)> ReadMoments() =>
        moments.Select(moment => (moment.Name, Text: string.Join(Separator, moment.Update()))).Where(line => line.Text != "").ToList();

    private void NoteFailure(Exception problem) => events.Add($"{Failure}{problem.Message.ReplaceLineEndings(" ")}");

    /// <summary>The player with whom a step begins.</summary>
    private static (PlayerStage Stage, int? Seed)? PlayerIn(string step) => step.Split(' ') is ["player", var stage, .. var rest]
        ? (Enum.Parse<PlayerStage>(stage), rest is ["seed", var seed] ? int.Parse(seed, CultureInfo.InvariantCulture) : null)
        : null;

    private void Begin(PlayerStage stage, int? seed)
    {
        ReadLog();
        Start(stage, seed);
        pages.Clear();
        WatchMoments();
        (scene, world) = (new(), new());
        ReadPages(OpenPages());
        world.Update();
        scene.Update(Game.App);
        stored = new();
    }

    private void ReadLog()
    {
        if (game is null) return;
        foreach (var (entry, name, text) in StepLog.Read(game.App))
        {
            if (entry.Split(VisitMark) is not [var step, .. var visit] || !lines.ContainsKey(step)) continue;
            lines[RecordFile.Below(step, string.Join(Comma, [.. visit, name]))] = text;
        }
    }

    private void Start(PlayerStage stage, int? seed)
    {
        game?.Dispose();
        game = new(stage, Prepare, seed ?? run + 1);
        if (ownsAll) OwnAll();
        if (seed is null) TimeManager.Skip(TimeSpan.FromMinutes(run * MinutesBetweenRuns));
        GoHome();
        script = new(Game.App, window: null);
    }

    private static void Prepare(App app)
    {
        NumberedTexts.Use(app);
        StepLog.Watch(app);
    }

    private void WatchMoments() => moments =
    [
        ("ads", new AdView().Update),
        ("animations", new MotionView(Game.App).Update),
        ("clock", ClockView.Update),
        (Flights, new FlightView(Game.App).Update),
        .. isDetailed
            ? [("finished", new FinishedView(Game.App).Update), ("pauses", new PauseView(Game.App).Update)]
            : Array.Empty<(string, Func<List<string>>)>(),
        ("passing", (passing = new(Game.App)).Update),
        ("photos", new PhotoView(Game.App).Update),
        ("sounds", new SoundView(Game.App, isDetailed).Update),
    ];

    /// <summary>Which pieces lie in front changes from game to game.</summary>
    private static IEnumerable<string> WithoutPieces(IEnumerable<string> changes)
    {
        var pieces = changes.ToLookup(change => change.StartsWith($"has {Belongings.Piece}", StringComparison.Ordinal));
        var others = pieces[false].Where(change => !change.StartsWith($"loses {Belongings.Piece}", StringComparison.Ordinal));
        return pieces[true].Any() ? others.Prepend($"{pieces[true].Count()} more pieces stand") : others;
    }

    private void Play(string script)
    {
        foreach (var command in ScriptLine.Split(script).Where(command => !isRepeating || !IsPause(command)))
        {
            Run([.. command.Select(NumberedTexts.Find)]);
            Game.App.Get<ScreenInspector>().LookForOutdatedDrawings();
        }

        Game.App.RunUntilIdle();
    }

    private void Run(string[] command)
    {
        switch (command)
        {
            case ["restart", var days]: Restart(TimeSpan.FromDays(double.Parse(days, CultureInfo.InvariantCulture))); break;
            case ["crash"]:
                Game.KillHere();
                Restart(TimeSpan.Zero);
                break;
            case ["scene", .. var name]: PlayScene(KillScenes.Named(string.Join(' ', name))); break;
            case ["refuse", .. var name]: RefuseScene(name); break;
            case ["reasons", .. var name]: RefuseWithReasons(name); break;
            case ["greet"]: Greet(); break;
            case ["each", var name, var count]:
                for (var i = 1; i <= int.Parse(count, CultureInfo.InvariantCulture); i++) script.Run(["try", name + i]);
                break;
            case ["arrive", var times]: ArriveAt(GameState.MyWorld, times); break;
            case ["arrive", var times, var screen]: ArriveAt(Enum.Parse<GameState>(screen), times); break;
            case ["touch", .. var thing]: Touch(string.Join(' ', thing)); break;
            case ["events", .. var only]: VisitEvents(only); break;
            case ["countdown"]: SkipToEndOfCountdown(); break;
            case ["countdown", var activity]: SkipToEndOf(activity); break;
            case ["kit", var name]: ClickModelOf(name); break;
            case ["click", var target]:
                ScrollToEntrance(target);
                script.Run(command);
                clicked.Add(target);
                break;
            case ["lay", var count]: new JigsawHand(Game).Lay(int.Parse(count, CultureInfo.InvariantCulture)); break;
            case ["video"]: Game.Hand.WatchVideo(); break;
            case ["line", var fault]: line = new(Game.App) { Fault = Enum.Parse<LineFault>(fault) }; break;
            case ["line", "Refusal", var code]:
                line = new(Game.App) { Code = int.Parse(code, CultureInfo.InvariantCulture), Fault = LineFault.Refusal };
                break;
            case ["lose", var target]: LoseReply(target); break;
            case ["home"]: GoHome(); break;
            case ["account", var stage]: LogInAnew(Enum.Parse<PlayerStage>(stage)); break;
            case ["own", var goods, var count]:
                Purse.Set(Enum.Parse<GoodsType>(goods), int.Parse(count, CultureInfo.InvariantCulture));
                break;
            case ["channel", var name]: KitSettings.Channel = name; break;
            case [var word] when TryPlayLevel(word): break;
            default: script.Run(command); break;
        }
    }

    private void Restart(TimeSpan pause)
    {
        Game.Restart(pause);

        // Another channel may begin in another language.
        if (LanguageManager.Instance.CurrentLanguageType != LanguageType.English)
            LanguageManager.Instance.ChooseLanguage(LanguageType.English);
        script = new(Game.App, window: null);
        WatchMoments();
    }

    /// <summary>Turns the pages of the entrances on my world until one is in sight.</summary>
    private void ScrollToEntrance(string target)
    {
        const string next = "Room/MoreBtn";
        var column = Ui.GetObjByGameState(GameState.FunctionEnterPanel).OrNone();
        if (column?.GetAllBelow<ActivityEnterBase>().Exists(entrance => entrance.Owner.Name == target) != true) return;
        for (var page = 0; page < MostPages && !Game.Hand.Sight.CanTouch(target) && Game.Hand.Sight.CanTouch(next); page++)
            script.Run(["click", next]);
    }

    private void Touch(string thing)
    {
        Game.Hand.Click(TapTargets.PointOf(thing));
        Game.Settle(0.5f);
    }

    private void LoseReply(string target)
    {
        NetWorkManager.Instance.LostReplyId = NetWorkManager.AnyMessage;
        script.Run(["click", target]);
        NetWorkManager.Instance.LostReplyId = 0;
    }

    private void PlayScene(KillScene scene)
    {
        Prepare(scene);
        Play($"{scene.Page}; {scene.Level}; {scene.Script}");
    }

    private void Prepare(KillScene scene)
    {
        GoHome();
        if (isRepeating) Play(Dismiss);
        else scene.Arrange?.Invoke();
        Play(scene.Setup);
        GoHome();
        Greet();
        GoHome();
        events.Clear();
    }

    /// <summary>Notes what opens by itself, and answers it as a player who never pays.</summary>
    private void Greet()
    {
        var quietTurns = 0;
        for (var turn = 0; turn < MostGreetings && quietTurns < 2; turn++)
        {
            Game.Settle(1.2f);
            var front = Traveller.Front;
            var answer = Greetings.AnswersTo(front)?.FirstOrDefault(Game.Hand.Sight.CanTouch);
            quietTurns = answer is null ? quietTurns + 1 : 0;
            if (answer is null) continue;
            events.Add($"greets with {front} ({PageView.SubjectOf(front)})");
            passing?.Forget(front);
            Game.Hand.Click(answer);
        }
    }

    private void GoHome()
    {
        if (PuzzleManager.Instance.IsEnterBattle) PuzzleManager.Instance.ExitBattle();
        Game.Settle(0.5f);
        for (var tries = 0; tries < MostDialogs && Ui.OpenStates.Except(homeScreens).Any(); tries++)
        {
            Ui.HideAllBut(GameState.MyWorld);
            Ui.ShowUI(GameState.MyWorld);
            Game.Settle(0.5f);
        }
    }

    /// <summary>Tells what a panel says when it is first seen, and later what has changed there.</summary>
    /// <param name="subject">Set before the names of the pages, it keeps what several subjects show on one panel apart.</param>
    private List<(string Page, string Text)> ReadPages(Dictionary<string, SceneObject?> open, string subject = "")
    {
        List<(string Page, string Text)> read = [];
        foreach (var (panel, item) in open)
        {
            var column = item?.GetAllBelow<EntranceColumn>().FirstOrDefault();
            var changes = column is FunctionEnterPanel ? [] : ChangesOn(subject + panel, item);
            if (column is not null) changes = [.. changes, .. world.Update(column, clicked)];
            if (string.Join(Separator, changes) is not "" and var said) read.Add((panel, said));
        }

        return read;
    }

    private IEnumerable<string> ChangesOn(string name, SceneObject? item)
    {
        var page = PageView.Of(Game, item);
        foreach (var text in restlessTexts) page.Texts.Remove(text);
        if (page.Texts.Count == 0) return [];
        var last = pages.GetValueOrDefault(name);
        pages[name] = page;
        return last is null ? page.Texts.Select(text => $"{text.Key}: {text.Value}") : page.ChangesSince(last);
    }

    /// <summary>The front screen with what lies over it, and the island or house behind.</summary>
    private static Dictionary<string, SceneObject?> OpenPages()
    {
        var panels = Ui.OpenStates.Skip(Ui.OpenStates.LastIndexOf(Ui.CurrentScreen)).Distinct();
        var open = panels.ToDictionary(panel => $"{panel}", panel => Ui.GetObjByGameState(panel));
        if (PlacingScene.Current is { } scene) open[scene.GetType().Name] = scene.Owner;
        return open;
    }

    [GeneratedRegex(@"^\d+ ")]
    private static partial Regex Number();
}
