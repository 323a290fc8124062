/*
 * Calls a feature's methods through reflection with made-up arguments and puts what comes back
 * into short, repeatable words. VisitFeature drops absent singletons, starts to listen where
 * wanted, and hands each type to the inherited CallAll. The overrides settle which methods are fit
 * for it, which arguments they get, how an answer reads and which changes are steady enough to
 * keep. Listeners passed as arguments write into the inherited Notes, so callbacks are recorded
 * too.
 */
using System.Collections;
using System.Linq.Expressions;
using System.Reflection;
using System.Text.RegularExpressions;
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Tests.Records;

namespace Brenvale.Game.Tests.Records;

/// <summary>Calls the public methods of a feature, each also with a no and with all values of a short list.</summary>
/// <param name="player">How far the player has come.</param>
/// <param name="run">From 0; each run is at another time.</param>
internal sealed partial class FeatureWalk(PlayerStage player, int run) : ManagerWalk(player, () => { }, run)
{
    // The first limits the enums whose values are all tried, the second the text of a list in an
    // answer.
    private const int LongestList = 60, LongestAnswer = 300;

    /// <summary>Of what there is a lot in the game, the usual one and some that are treated in other ways.</summary>
    private static readonly Dictionary<Type, object[]> examples = new()
    {
        [typeof(CharacterEnum)] =
        [
            CharacterEnum.PETRA, CharacterEnum.LILI, CharacterEnum.FLOWERFAIRY, CharacterEnum.WITCH, CharacterEnum.LSKF, CharacterEnum.PNC,
        ],
        [typeof(CharacterWay)] = [.. Enum.GetValues<CharacterGetManner>().Select(manner => new CharacterWay(manner, [2], 0))],
        [typeof(City)] = [City.Kyoto, City.Venice, City.Whistler],
        [typeof(GoodsType)] =
            [GoodsType.Coin, GoodsType.Diamond, GoodsType.AutoFinishLevel, GoodsType.PETRA_First_Piece, GoodsType.PlayerCard_Vip],
        [typeof(Kit)] = [Kit.Showa, Kit.AliceWonderland, Kit.OakVillage],
        [typeof(MessageItem)] =
        [
            MailWith("item_2", "40"), MailWith("item_2", "40", MessageItemType.REPAIR_DATA),
            MailWith("char_7", "0"), MailWith("char_2", "1"),
            MailWith("bren_coin", "300"), MailWith("bren_coin", "300", MessageItemType.REPAIR_DATA),
            MailWith($"item_{(int)GoodsType.ChallengeStarLightUpCard}", "2"), MailWith($"item_{(int)GoodsType.ChallengeStarTime}", "3"),
        ],
        [typeof(PuzzleName)] = [PuzzleName.KyotoPagoda, PuzzleName.CleopatraMainGate, PuzzleName.EightyDaysGlobe],
    };

    /// <summary>What numbers with these names stand for.</summary>
    private static readonly Dictionary<string, Type> ids = new()
    {
        ["achieveId"] = typeof(SysAchievementName),
        ["achievementId"] = typeof(SysAchievementName),
        ["characterId"] = typeof(CharacterEnum),
        ["charId"] = typeof(CharacterEnum),
    };

    /// <summary>How the names of methods begin that only answer.</summary>
    private static readonly string[] questions = ["Get", "Is", "Has", "Can"];

    /// <summary>Calls everything once.</summary>
    /// <param name="types">The managers of the feature, and the classes that extend them.</param>
    /// <param name="hearsSignals">Whether signals are noted; those of running events also come by themselves.</param>
    public void VisitFeature(List<Type> types, bool hearsSignals)
    {
        // Some managers are there only in their own scene.
        types.RemoveAll(type => IsSingleton(type) && !type.IsInstanceOfType(InstanceOf(type)));
        // All managers are listened to before the first call, so a signal that one raises while
        // another is called is heard too.
        if (hearsSignals) types.ForEach(ListenTo);
        foreach (var type in types) CallAll(type, InstanceOf(type));
    }

    // Spans and other by-ref-like types can't be boxed, and so can't pass through a call by
    // reflection. Parts of a scene are left out because there is no instance to hand over.
    protected override IEnumerable<MethodInfo> MethodsOf(Type type) => base.MethodsOf(type).Where(method =>
        !method.ReturnType.IsAssignableTo(typeof(StoredKey)) && !method.ReturnType.IsByRefLike
            && !method.GetParameters().Any(each => each.ParameterType.IsByRefLike || IsPart(each.ParameterType)));

    // Both conditions must hold: a void method is no question, whatever its name. Case doesn't
    // matter, so "isOpen" counts like "IsOpen".
    protected override bool IsQuestion(MethodInfo method) => method.ReturnType != typeof(void)
        && questions.Any(word => method.Name.StartsWith(word, StringComparison.OrdinalIgnoreCase));

    protected override object? Known(ParameterInfo parameter)
    {
        var type = parameter.ParameterType;
        // The first example wins, then comes a listener for a delegate, then the singleton of that
        // type. Null means that nothing is known for the parameter.
        return ExamplesFor(parameter).FirstOrDefault()
            ?? (type.IsAssignableTo(typeof(MulticastDelegate)) ? ListenerFor(type, parameter.Name!) : InstanceOf(type));
    }

    protected override IEnumerable<(string Name, object?[] Arguments)> SamplesFor(MethodInfo method, bool isAgreed)
    {
        // Only the first of the inherited samples is taken, as the base from which the others
        // depart.
        var usual = base.SamplesFor(method, isAgreed).First().Arguments;
        yield return ("", usual);
        // One argument changes at a time, which keeps the number of calls small. With a City and a
        // bool whose usual values are Kyoto and true, there are 1 + 2 + 1 = 4 calls instead of 3 ×
        // 2 = 6.
        foreach (var (index, parameter) in method.GetParameters().Index())
        {
            // The usual value was already tried under the empty name. Each sample gets an array of
            // its own, so the usual arguments stay as they were.
            foreach (var value in OthersFor(parameter).Where(value => !value.Equals(usual[index])))
                yield return ($" {parameter.Name}={NameOf(value)}", [.. usual[..index], value, .. usual[(index + 1)..]]);
        }
    }

    protected override string? Describe(object answer)
    {
        if (answer is Action action)
        {
            // The answer is carried out at once, so that its effects fall within the call that
            // returned it.
            action();
            return "an action";
        }

        var type = answer.GetType();
        // Strings are IConvertible, which keeps them from being listed character by character.
        if (answer is not IConvertible and IEnumerable list)
        {
            // A null item leaves an empty place, so the positions of the others can still be read.
            var items = list.Cast<object?>().Select(item => item is null ? "" : Describe(item));
            return Checksum.Shorten($"[{string.Join(", ", items)}]", LongestAnswer);
        }

        // Others have words of their own.
        if (type.Assembly != typeof(KitSettings).Assembly || type.IsEnum || InstanceOf(type) is not null
            || type.GetMethod(nameof(ToString), [])!.DeclaringType!.Assembly != typeof(object).Assembly) return base.Describe(answer);
        // Only the game's own classes without a ToString of their own get here, and no enums or
        // singletons.
        const BindingFlags ownParts = BindingFlags.Public | BindingFlags.Instance;
        // An indexer can't be read without an argument.
        var properties = type.GetProperties(ownParts).Where(part => part.GetIndexParameters() is []);
        // Only simple values such as numbers, texts and enums are told. Nested objects are not
        // entered, so objects that refer to each other can't lead to an endless description.
        var parts = properties.Select(part => (part.Name, Value: part.GetValue(answer)))
            .Concat(type.GetFields(ownParts).Select(part => (part.Name, Value: part.GetValue(answer))))
            .Where(part => part.Value is IConvertible).Select(part => FormattableString.Invariant($" {part.Name}={part.Value}"));
        // An Id of 5 and a Count of 2 in a class Prize read "Prize Id=5 Count=2", on one line and
        // in the same form under any culture.
        return (type.Name + string.Concat(parts)).ReplaceLineEndings(" ");
    }

    /// <summary>Of two calls, the second one stores the same moment only if the machine is fast.</summary>
    protected override bool IsSteady(string change) => !Moment().IsMatch(change);

    protected override void TidyUp()
    {
        // A call may have led into another scene, so the level selection is restored before the
        // inherited tidying. Without a current state the comparison is with null, and the state is
        // activated as well.
        if (GameApp.State.CurrentState?.GetName() != (int)StateName.SelectLevelState) GameApp.State.ActiveState(StateName.SelectLevelState);
        base.TidyUp();
    }

    /// <summary>Whether it needs a place in a scene.</summary>
    private static bool IsPart(Type type) => type.IsAssignableTo(typeof(Component)) && !IsSingleton(type);

    // Matches a full moment at the end, such as "=2031,4,5,6,7,8". A mere day, "=2031,4,5",
    // doesn't match and stays in the record.
    [GeneratedRegex(@"=\d{4}(,\d{1,2}){5}$")]
    private static partial Regex Moment();

    private static MessageItem MailWith(string key, string value, MessageItemType type = MessageItemType.REWARD) =>
        new() { Id = 99, Type = type, MessageTitle = $"{key}={value}", ItemRewards = [new(key, value)] };

    // Two of the mails may differ only in their type, so the type is part of the name; otherwise
    // their samples would share one.
    private static string NameOf(object value) => value switch
    {
        CharacterData character => $"{character.CharacterEnum}",
        CharacterWay way => $"{way.Manner}",
        MessageItem mail => $"{mail.MessageTitle} {mail.Type}",
        _ => $"{value}",
    };

    private static IEnumerable<object> OthersFor(ParameterInfo parameter)
    {
        // Chosen examples go before the general rules, so a large enum such as GoodsType is tried
        // with a few values only.
        if (ExamplesFor(parameter).ToList() is { Count: > 0 } values) return values;
        var type = parameter.ParameterType;
        if (type == typeof(bool)) return [false];
        // An enum with 60 values is tried in full, one with 61 not at all. Names that share a
        // value would repeat it without Distinct.
        return type.IsEnum && Enum.GetValues(type) is { Length: <= LongestList } all ? all.Cast<object>().Distinct() : [];
    }

    private static IEnumerable<object> ExamplesFor(ParameterInfo parameter)
    {
        var type = parameter.ParameterType;
        if (type == typeof(CharacterData))
        {
            var characters = examples[typeof(CharacterEnum)].Cast<CharacterEnum>();
            // Characters for which the manager has no data are dropped.
            return characters.Select(CharacterDataManager.Instance.GetCharacterDataById).OfType<object>();
        }

        // These ids come from the game's own table, where several rows may have the same one.
        if (parameter.Name == "taskId")
            return LocalModelManager.Instance.DailyTaskSystem_TaskData.GetAllBeans().Select(row => (object)row.TaskId).Distinct();
        if (type != typeof(int) || !ids.TryGetValue(parameter.Name!, out var kind)) return examples.GetValueOrDefault(type, []);
        // A kind without examples gives all its values, here without the limit for long lists. The
        // values are boxed again as int because the parameter is one.
        return examples.GetValueOrDefault(kind, [.. Enum.GetValues(kind).Cast<object>().Distinct()]).Select(value => (object)(int)value);
    }

    /// <summary>Notes when a method calls back, and with what.</summary>
    private Delegate ListenerFor(Type type, string name)
    {
        // The delegate's type is known only at run time, so a matching lambda is built from its
        // signature.
        var signature = type.GetMethod(nameof(Action.Invoke))!;
        ParameterExpression[] parameters = [.. signature.GetParameters().Select(each => Expression.Parameter(each.ParameterType))];
        // An Action passed to the listener is not described, because Describe would run it.
        Action<object?> hear = value => Notes.Add($"calls {name} {(value is null or Action ? "" : Describe(value))}".TrimEnd());
        var heard = parameters is [var first, ..] ? Expression.Convert(first, typeof(object)) : (Expression)Expression.Constant(null);
        // Only the first parameter is noted, and the default is returned: a Func<int, bool> called
        // with 5 notes the 5 and answers false.
        var body = Expression.Block(Expression.Invoke(Expression.Constant(hear), heard), Expression.Default(signature.ReturnType));
        return Expression.Lambda(type, body, parameters).Compile();
    }
}
