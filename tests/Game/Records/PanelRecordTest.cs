using Brenvale.Engine;
using Brenvale.Tests.Records;

namespace Brenvale.Game.Tests.Records;

/// <summary>What panels say to a veteran, and where each of their buttons leads.</summary>
public abstract class PanelRecordTest
{
    protected const int Games = 4;
    private const int RunsToWrite = 2, MinutesBetweenRuns = 47;

    public static TheoryData<int> Parts => [.. Enumerable.Range(0, Games)];

    protected static IEnumerable<int> Runs => Enumerable.Range(0, RecordFile.IsWriting ? RunsToWrite : 1);

    /// <summary>Plays one game for some features. They are shared out by name, so that a new one moves none.</summary>
    protected static void Check(Func<string, bool> isMine, int part)
    {
        var features = PanelTable.All.OrderBy(panel => panel.State).GroupBy(FeatureOf, panel => panel.State)
            .Where(feature => isMine(feature.Key) && feature.Key.Sum(letter => letter) % Games == part)
            .ToDictionary(feature => feature.Key, feature => feature.ToList());
        var runs = Runs.Select(run => Play(features, run)).ToList();
        if (!RecordFile.IsWriting) RecordFile.Compare([.. features.Keys.Select(name => (FileOf(name), runs[0][name]))]);
        else foreach (var name in features.Keys) FileOf(name).Write([.. runs.Select(run => run[name])]);
    }

    /// <param name="stage">How far the player has come.</param>
    /// <param name="run">From 0; each run has other draws at another time.</param>
    /// <param name="visit">Looks at the game and tells what it has seen.</param>
    /// <param name="prepare">Chooses another channel, which may begin in another language.</param>
    protected static T Play<T>(PlayerStage stage, int run, Func<TestGame, T> visit, Action? prepare = null)
    {
        using var game = new TestGame(stage, app => Prepare(app, prepare), seed: run + 1);
        if (prepare is not null) LanguageManager.Instance.ChooseLanguage(LanguageType.English);
        TimeManager.Skip(TimeSpan.FromMinutes(run * MinutesBetweenRuns));
        return visit(game);
    }

    /// <summary>By the folder of its template.</summary>
    private protected static string FeatureOf(PanelInfo panel)
    {
        var folders = panel.Template.Split('/')[..^1];
        return folders is [_, _, "Activity" or "OverallActivity", var activity, ..] ? $"Events/{activity}"
            : folders.ElementAtOrDefault(2) ?? "Others";
    }

    private protected static RecordFile FileOf(string feature) => new($"Game/Records/Panels/{feature}.txt", NumberedTexts.Explain);

    private static void Prepare(App app, Action? prepare)
    {
        NumberedTexts.Use(app);
        prepare?.Invoke();
    }

    /// <summary>
    /// What a veteran finds, and what differs for somebody who has come less far and owns just the price of what a page sells, and one of
    /// everything else.
    /// </summary>
    private static Dictionary<string, IReadOnlyDictionary<string, string>> Play(Dictionary<string, List<GameState>> features, int run)
    {
        var prices = new Dictionary<string, IReadOnlyDictionary<GoodsType, int>>();
        List<Sending> sendings = [];
        var usual = Play(PlayerStage.Veteran, run, game =>
        {
            using var walk = new PanelWalk(game, prices, isThrifty: false);
            var seen = walk.Visit(features);
            sendings = walk.Sendings;
            return seen;
        });
        var thrifty = Play(PlayerStage.Rich, run, game =>
        {
            using var walk = new PanelWalk(game, prices, isThrifty: true);
            return walk.Visit(features);
        });
        var unlucky = PlayWithFaults(PlayerStage.Veteran, run, sendings);
        return usual.ToDictionary(feature => feature.Key, IReadOnlyDictionary<string, string> (feature) => feature.Value
            .Concat(DifferencesOf(thrifty[feature.Key], feature.Value))
            .Concat(features[feature.Key].SelectMany(panel => unlucky[panel]))
            .ToDictionary());
    }

    /// <summary>What a player finds, by panel, when something goes wrong at the server.</summary>
    private protected static ILookup<GameState, KeyValuePair<string, string>> PlayWithFaults(
        PlayerStage stage, int run, IReadOnlyList<Sending> sendings, Action? prepare = null)
    {
        var failed = Play(stage, run, game => Visit(game, walk => walk.Visit(sendings)), prepare);
        var late = Play(stage, run, game => Visit(game, walk => walk.VisitLate(sendings)), prepare);
        return failed.Concat(late).ToLookup(line => line.Panel, line => KeyValuePair.Create(line.Name, line.Text));
    }

    private static List<(GameState Panel, string Name, string Text)> Visit(
        TestGame game, Func<FaultWalk, IEnumerable<(GameState Panel, string Name, string Text)>> visit)
    {
        using var walk = new FaultWalk(game);
        return [.. visit(walk)];
    }

    private static IEnumerable<KeyValuePair<string, string>> DifferencesOf(
        IReadOnlyDictionary<string, string> seen, IReadOnlyDictionary<string, string> usual) =>
        seen.Where(line => usual.GetValueOrDefault(line.Key) != line.Value)
            .Select(line => KeyValuePair.Create($"{line.Key} (thrifty)", line.Value));
}
