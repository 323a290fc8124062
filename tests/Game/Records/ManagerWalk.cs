/*
 * Starts a game at a given player stage and puts the managers' methods through the inherited
 * CallAll, in two passes a day apart. The overrides here pick the methods, supply arguments and
 * store answers, and turn results into short text for the record. Finish and TidyUp share one view
 * of stored data: Finish notes its changes, while TidyUp drops them, so whichever looks first
 * takes them.
 */
using System.Collections;
using System.Collections.Frozen;
using System.Globalization;
using System.Reflection;
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;
using Brenvale.Tests.Records;

namespace Brenvale.Game.Tests.Records;

/// <summary>Calls the public methods of the game's managers for one player, and tells what each answers, stores, sends and opens.</summary>
internal sealed class ManagerWalk : CallWalk
{
    /// <summary>Stands behind the names of the second calls.</summary>
    public const string NextDay = " next day";

    private const float SecondsToBegin = 3;

    /// <summary>Some features notice a new day only at the next minute.</summary>
    private const float SecondsForNewDay = 62;

    private const int MostValues = 12, LongestAnswer = 200;

    private static readonly Type[] hearStore = [typeof(PayMgr), typeof(PurchaseRestore), typeof(SubscriptionDataManager)];

    /// <summary>The store's answers, one for each of its codes.</summary>
    private static readonly Dictionary<string, string> storeAnswers = typeof(PayStatus).GetFields(Public)
        .ToDictionary(status => status.Name, status => AnswerOf((int)status.GetRawConstantValue()!));

    private readonly TestGame game;
    private readonly StoredView stored;

    /// <param name="player">How far the player has come.</param>
    /// <param name="prepare">Sets up the release channel before the game starts.</param>
    /// <param name="run">From 0; each run is at another time.</param>
    public ManagerWalk(PlayerStage player, Action prepare, int run)
        : base(agrees: true)
    {
        game = new TestGame(
            player,
            app =>
            {
                prepare();
                NumberedTexts.Use(app);
                StepLog.Watch(app);
                app.Get<GameWatch>().Allow("");
            },
            seed: run + 1);
        // Run 2 starts 1:34:46 later than run 0, with seed 3 instead of 1.
        TimeManager.Skip(run * new TimeSpan(hours: 0, minutes: 47, seconds: 23));
        // NumberedTexts.Use rewrites only the English columns, so another language would bring
        // words back into the answers.
        LanguageManager.Instance.ChooseLanguage(LanguageType.English);
        game.Settle(SecondsToBegin);
        // Created after the start has settled, to keep what the start itself stores out of the
        // first notes.
        stored = new();
    }

    protected override App App => game.App;

    /// <summary>
    /// Keys are case-sensitive, so productId and productID each need an entry.
    /// </summary>
    protected override IReadOnlyDictionary<string, object> KnownArguments { get; } = new Dictionary<string, object>
    {
        ["productId"] = ProductOrderID.CoinPackage1,
        ["productID"] = ProductOrderID.CoinPackage1,
        ["fullPriceId"] = ProductOrderID.CoinPackage1Source,
        ["discountedId"] = ProductOrderID.CoinPackage1,
        ["product"] = PayProductEnum.Removeadslimit,
        ["giftId"] = 1001,
    };

    public override void Dispose() => game.Dispose();

    /// <summary>Calls everything now, and once more on the next day.</summary>
    public void Visit(IReadOnlyList<Type> types)
    {
        foreach (var type in types)
        {
            ListenTo(type);
            CallAll(type, InstanceOf(type));
        }

        TimeManager.Skip(TimeSpan.FromDays(1));
        game.Settle(SecondsForNewDay);
        // Drops what the new day opened and stored, which would otherwise be told of the second
        // pass's first call.
        TidyUp();
        foreach (var type in types) CallAll(type, InstanceOf(type), NextDay);
    }

    /// <summary>
    /// Of the special names only getters stay, so setters, operators and event accessors are not
    /// called. Sorting by metadata token fixes the order within a build, which reflection does not
    /// promise; it matters because all calls act on one game.
    /// </summary>
    protected override IEnumerable<MethodInfo> MethodsOf(Type type) => type.GetMethods(Public)
        .Where(method => !method.IsGenericMethod && method.DeclaringType!.Assembly == typeof(KitSettings).Assembly
            && !method.ReturnType.IsAssignableTo(typeof(IEnumerator)) && !method.ReturnType.IsAssignableTo(typeof(SignalBase))
            && !(method.IsSpecialName && !method.Name.StartsWith(GetterPrefix, StringComparison.Ordinal)))
        .OrderBy(method => method.MetadataToken);

    protected override IReadOnlyDictionary<string, string> AnswersFor(Type type) =>
        hearStore.Contains(type) ? storeAnswers : FrozenDictionary<string, string>.Empty;

    protected override string NameOf(GameState panel) => $"{panel} ({PageView.SubjectOf(panel)})";

    /// <summary>
    /// The order of cases matters: DateTime is also IConvertible, and a string is also IEnumerable
    /// and would be listed letter by letter if that case came first. Dates lose their time of day,
    /// which differs between runs. A type that inherits ToString from object gives only its name.
    /// </summary>
    protected override string? Describe(object answer) => answer switch
    {
        DateTime time => string.Create(CultureInfo.InvariantCulture, $"{time:d}"),
        IConvertible => base.Describe(answer),
        IEnumerable list => Shorten($"[{string.Join(", ", list.Cast<object?>().Select(item => item is null ? "" : Describe(item)))}]"),
        SceneObject item => item.Name,
        Deadline deadline => Describe(deadline.End),
        _ when answer.GetType().GetMethod(nameof(ToString), [])!.DeclaringType != typeof(object) => Shorten($"{answer}"),
        _ => answer.GetType().Name,
    };

    protected override void Finish()
    {
        game.Settle(0.1f);
        if (stored.Update() is { Count: > 0 } changes) Notes.Add($"stores {string.Join(", ", changes.Take(MostValues))}");
    }

    protected override void TidyUp()
    {
        UIManager.Instance.HideAllBut(GameState.MyWorld);
        game.Settle(0.1f);
        stored.Update();
    }

    /// <summary>
    /// Doubled braces are filled in; single ones belong to the JSON. The status also enters the
    /// expiry digits: 2 gives 410248802000.
    /// </summary>
    private static string AnswerOf(int status) =>
        $$"""
        {"status":"{{status}}","message":"7_8","productId":"{{ProductOrderID.RemoveAdId}}","linkId":"link","result":[{
        "productId":"{{ProductOrderID.RemoveAdId}}","expires":"41024880{{status}}000","gameid":"game"}]}
        """;

    private static string Shorten(string text) => Checksum.Shorten(text, LongestAnswer);
}
