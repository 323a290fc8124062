using System.Text.Json;
using System.Text.RegularExpressions;
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Ads;
using Brenvale.Game.Puzzle;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Records;

/// <summary>Opens panels, reads them, and presses each of their buttons on a freshly opened page.</summary>
internal sealed partial class PanelWalk
{
    private const float LongFrame = 0.1f, Opening = 0.5f, Answering = 0.8f;
    private const int MostOfAName = 2, Weeks = 7, MostDialogs = 4, MostSteps = 3, LongestWay = 2;
    private const string Answer = "CommonDialog/YesBtnObj", Pay = "PaymentSheet/ConfirmBtn";

    /// <summary>They open behind a level that has to be played first, so they are only read.</summary>
    private static readonly GameState[] behindLevels =
    [
        GameState.CombosPopPreviewPanel, GameState.TowerResultPanel, GameState.TowerUsePropDialog, GameState.SecondWorldResultPanel,
        GameState.puzzleResultPanel, GameState.EntityModelResultPanel,
    ];

    /// <summary>They wait for an answer that comes only during a combo run.</summary>
    private static readonly GameState[] ofComboRuns =
    [
        GameState.CombosPopSuppStarsDialog, GameState.CombosPopEndExchangePanel, GameState.CombosPopSuppPropsDialog,
        GameState.CombosPopExchangePanel,
    ];

    private readonly TestGame game;
    private readonly List<string> events = [];

    /// <summary>The buttons of shared parts, with the panel on which they are pressed.</summary>
    private readonly Dictionary<string, GameState> parts = [];

    public PanelWalk(TestGame game)
    {
        this.game = game;
        PopupWindowManager.Instance.MonitoringInterface.Clear();
        NetWorkManager.OnReplied.Add((request, reply) => events.Add(Describe(request, reply)));
    }

    private static UIManager Ui => UIManager.Instance;

    /// <summary>What was read and what each button did, by feature, panel and name.</summary>
    public Dictionary<string, IReadOnlyDictionary<string, string>> Visit(Dictionary<string, List<GameState>> features)
    {
        var seen = features.Keys.ToDictionary(name => name, _ => new SortedDictionary<string, string>(StringComparer.Ordinal));
        var left = features
            .SelectMany(feature => feature.Value.Except(ofComboRuns).Select(panel => (Panel: panel, Lines: seen[feature.Key]))).ToList();

        // Panels of events that don't run are tried again in the following weeks.
        for (var week = 0; week < Weeks && left.Count > 0; week++)
        {
            if (week > 0) SkipWeek();
            var open = left.FindAll(page => TryRead(page.Panel, page.Lines));
            foreach (var (panel, lines) in open.Where(page => !behindLevels.Contains(page.Panel))) PressAll(panel, lines);
            left.RemoveAll(open.Contains);
        }

        foreach (var (panel, lines) in left) lines[$"{panel}"] = "does not open";
        return seen.ToDictionary(feature => feature.Key, IReadOnlyDictionary<string, string> (feature) => feature.Value);
    }

    private static string Describe(object? request, NetReply reply)
    {
        const int longest = 80;
        var type = request?.GetType();
        var name = type is null ? $"for {reply.GetType().GenericTypeArguments.FirstOrDefault()?.Name}"
            : type.Name.Contains("Anonymous", StringComparison.Ordinal) ? "with"
            : type.Name;
        var json = request is null ? "" : JsonSerializer.Serialize(request, request.GetType(), WireJson.Options).Replace("\"", "");
        var values = Uuid().Replace(json, "…");
        var text = values.Length > longest ? values[..longest] + "…" : values;
        return $"asks {name} {text}{(reply.IsOk ? "" : $" (refused {reply.Code})")}";
    }

    private void SkipWeek()
    {
        GoHome();
        TimeManager.Skip(TimeSpan.FromDays(7));
        Settle(Answering);
    }

    private bool TryRead(GameState panel, SortedDictionary<string, string> lines)
    {
        if (!TryOpen(panel)) return false;
        foreach (var (name, text) in PageView.Of(game, panel).Texts) lines[$"{panel} {name}"] = text;
        return true;
    }

    private bool TryOpen(GameState panel)
    {
        GoHome();
        try
        {
            PreparedPlayers.Open(panel);
        }
        catch (Exception error) when (error is TimeoutException or InvalidOperationException or NullReferenceException)
        {
            return false;
        }

        Settle(Opening);
        return Ui.IsContainSomeUi(panel);
    }

    /// <summary>Buttons that only another one brings up, such as those of a tab, are pressed after it.</summary>
    private void PressAll(GameState panel, SortedDictionary<string, string> lines)
    {
        if (!TryOpen(panel)) return;
        var known = new HashSet<string>();
        var ways = new Queue<string[]>(FindNew(panel, known).Select(name => new[] { name }));
        var here = Array.Empty<string>();
        while (ways.TryDequeue(out var way))
        {
            if (!here.SequenceEqual(way[..^1]) && !TryFollow(panel, way[..^1])) continue;
            if (Find(panel, way[^1]) is not { } button) continue;
            (lines[$"{panel} {string.Join(' ', way.Select(name => $"[{name}]"))}"], var isFresh) = Press(panel, button);
            here = isFresh ? way[..^1] : ["?"];
            if (way.Length < LongestWay && Ui.GetCurrentStateWithoutNotices() == panel)
                foreach (var name in FindNew(panel, known)) ways.Enqueue([.. way, name]);
        }
    }

    /// <summary>The bars of the main screens and other shared parts do the same everywhere, so the first panel stands for all.</summary>
    private bool IsKnownPart(GameState panel, SceneObject button)
    {
        for (var at = button; at is not null && at.Name != "UIManager"; at = at.Parent)
        {
            if (at.Components.FirstOrDefault(part => part.GetType().Assembly == typeof(UIManager).Assembly) is not { } part) continue;
            if (at == Ui.GetObjByGameState(panel)) return false;
            var key = $"{part.GetType().Name} {button.Name}";
            if (parts.TryAdd(key, panel)) return false;
            return parts[key] != panel;
        }

        return false;
    }

    /// <summary>The buttons whose names were not there before: "Tab", "BuyBtn", and of many equal ones a second, "BuyBtn 2".</summary>
    private List<string> FindNew(GameState panel, HashSet<string> known) =>
    [
        .. PageView.Of(game, panel).Buttons.Where(button => !IsKnownPart(panel, button)).GroupBy(button => PageView.NameOf(button.Name))
            .SelectMany(buttons => buttons.Take(MostOfAName).Select((_, index) => index == 0 ? buttons.Key : $"{buttons.Key} {index + 1}"))
            .Where(known.Add),
    ];

    private SceneObject? Find(GameState panel, string name)
    {
        var (key, index) = name.Split(' ') is [.. var words, "2"] ? (string.Join(' ', words), 1) : (name, 0);
        return PageView.Of(game, panel).Buttons.Where(button => PageView.NameOf(button.Name) == key).ElementAtOrDefault(index);
    }

    private bool TryFollow(GameState panel, string[] way)
    {
        if (!TryOpen(panel)) return false;
        foreach (var name in way)
        {
            if (Find(panel, name) is not { } button) return false;
            game.Hand.Click(button);
            Settle(Answering);
        }

        return true;
    }

    /// <summary>What happened, and whether the page is as it was afterwards.</summary>
    private (string Changes, bool IsFresh) Press(GameState panel, SceneObject button)
    {
        events.Clear();
        var before = new GameView(game, panel);
        game.Hand.Click(button);
        Settle(Answering);
        for (var step = 0; step < MostSteps && GoOn(); step++) Settle(Answering);

        var after = new GameView(game, panel);
        if (PuzzleManager.Instance.IsEnterBattle) events.Add($"plays {PuzzleManager.Instance.CurrentLevel}");
        var isFresh = events.Count == 0 && after.IsSamePageAs(before);
        var changes = string.Join("; ", [.. events.Distinct(), .. after.ChangesSince(before)]);
        if (isFresh)
        {
            Ui.HideAbove(panel);
            game.App.Frames(2);
        }

        return (changes == "" ? "nothing" : changes, isFresh);
    }

    /// <summary>Does what a player would who wants it: pays, watches the video, says yes.</summary>
    private bool GoOn()
    {
        if (game.App.World.FindComponent<HouseAd>() is { } video)
        {
            events.Add("shows a video");
            video.Close(true);
            return true;
        }

        var question = new[] { Pay, Answer }.FirstOrDefault(game.Hand.Sight.CanTouch);
        if (question is null) return false;
        events.Add(question == Pay ? "asks to pay" : $"asks \"{PageView.SubjectOf(GameState.CommonDialog)}\"");
        game.Hand.Click(question);
        return true;
    }

    private void GoHome()
    {
        // A button of the settings chooses another one.
        LanguageManager.Instance.SetLanguageType(LanguageType.English);
        if (PuzzleManager.Instance.IsEnterBattle)
        {
            PuzzleManager.Instance.ExitBattle();
            Settle(Answering);
        }

        for (var i = 0; i < MostDialogs && game.Hand.Sight.CanTouch(Answer); i++)
        {
            game.Hand.Click(Answer);
            Settle(Answering);
        }

        var isInMenus = GameApp.State.CurrentState?.GetName() == (int)StateName.SelectLevelState;
        if (!isInMenus) GameApp.State.ActiveState(StateName.SelectLevelState);
        Ui.HideAllUIWithoutGameState(GameState.MyWorld);
        if (isInMenus && Ui.GetObjByGameState(GameState.MyWorld).OrNone()?.IsActive == true) return;

        Ui.ShowUI(GameState.MyWorld);
        Settle(Opening);
        Ui.HideAllUIWithoutGameState(GameState.MyWorld);
    }

    private void Settle(float seconds)
    {
        game.App.RunUntilIdle();
        for (var time = 0f; time < seconds; time += LongFrame) game.App.Step(LongFrame);
        game.App.RunUntilIdle();
    }

    [GeneratedRegex("[0-9a-f]{8}-[0-9a-f-]{27}")]
    private static partial Regex Uuid();
}
