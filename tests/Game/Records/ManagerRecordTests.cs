/*
 * Finds the static and singleton managers by reflection, calls them through ManagerWalk for two
 * kinds of player, and compares the results with a stored record. Visit sets up one player, walks
 * all managers in one game and filters the lines. Play keeps the rich player's lines in full and
 * adds the other player's under "(ads)" where they differ. The first game is disposed before the
 * second starts.
 */
using Brenvale.Game.Ads;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Ads;
using Brenvale.Protocol;
using Brenvale.Tests.Records;

namespace Brenvale.Game.Tests.Records;

/// <summary>What the managers of purchases, offers, ads and codes answer and do, for players who differ in what they are offered.</summary>
public sealed class ManagerRecordTests
{
    private const string Nothing = "nothing", Failure = "fails with";

    /// <summary>The attribution of a player who came without a campaign.</summary>
    private const string Unpaid = """{"af_status":"Organic"}""";

    private static readonly string[] namespaces =
        ["Brenvale.Game.Ads", "Brenvale.Game.Kits", "Brenvale.Game.Network", "Brenvale.Game.Store"];

    /// <summary>They only help pages, need a network or hold settings, or stand in <see cref="KitRecordTests"/>.</summary>
    private static readonly Type[] others =
    [
        typeof(HttpRequestHelper), typeof(KitSettings), typeof(LoginManager), typeof(OfferUi), typeof(PELLIXIronSourceSetting),
        typeof(PELLIXPurchaseManager), typeof(PlainRequest), typeof(PrizeTiles), typeof(StoreScenes), typeof(StoreServices),
    ];

    [Fact]
    public void EachCallDoesWhatTheRecordSays()
    {
        var file = new RecordFile("Game/Records/Managers.txt", NumberedTexts.Explain);
        if (RecordFile.IsWriting) file.Write(Play(0), Play(1));
        else RecordFile.Compare((file, Play(0)));
    }

    private static Dictionary<string, string> Play(int run)
    {
        var usual = Visit(PlayerStage.Rich, () => { }, run);
        var other = Visit(PlayerStage.FirstCity, AdCampaign.Begin, run);
        // Names from both players are compared, and a missing line reads as "nothing". A call with
        // a line for the rich player alone thus gives "name (ads)" with "nothing", and one the
        // other player alone has appears under "(ads)" without a plain line.
        var differing = usual.Keys.Union(other.Keys).Where(name => TextOf(other, name) != TextOf(usual, name));
        return usual.Concat(differing.Select(name => KeyValuePair.Create($"{name} (ads)", TextOf(other, name)))).ToDictionary();
    }

    private static string TextOf(Dictionary<string, string> lines, string name) => lines.GetValueOrDefault(name, Nothing);

    private static Dictionary<string, string> Visit(PlayerStage player, Action prepare, int run)
    {
        using var walk = new ManagerWalk(player, prepare, run);
        // Must follow the making of the walk, whose game holds the player's data. The other
        // player's attribution is left to AdCampaign.Begin.
        if (player == PlayerStage.Rich) UserDataManager.Instance.SetString(AdUserRule.ConversionKey, Unpaid, KeyStore.Device);
        // Every configuration type gets an open row with the same condition, so that no type lacks
        // its settings during the walk.
        AdUserManager.Instance.UpdateDataFromServer([.. Enum.GetValues<IaaConfigType>().Select(type =>
            new IaaConfigConfig { id = (int)type, isOpen = 1, conditionType = "1_2", conditionVal = "1_4" })]);
        // The managers share one game and may change it for each other, hence the order by name.
        walk.Visit([.. typeof(KitSettings).Assembly.GetTypes().Where(IsManager).OrderBy(type => type.Name, StringComparer.Ordinal)]);
        var lines = walk.ReadLines();
        // Calls that fail are dropped here, so Play treats them as "nothing". The texts are
        // shortened after the check for repeats, which needs them whole.
        return lines.Where(line => !line.Value.StartsWith(Failure, StringComparison.Ordinal) && !IsRepeated(line.Key, line.Value))
            .ToDictionary(line => line.Key, line => Checksum.Shorten(line.Value, CallWalk.LongestText));

        // Taking the next-day mark out of the name gives the name of the first day's line. The
        // later line goes if both texts are equal; if there is no first line, it goes only when it
        // says "nothing" itself.
        bool IsRepeated(string name, string text) => name.Contains(ManagerWalk.NextDay, StringComparison.Ordinal)
            && text == TextOf(lines, name.Replace(ManagerWalk.NextDay, "", StringComparison.Ordinal));
    }

    private static bool IsManager(Type type) =>
        namespaces.Contains(type.Namespace) && type is { IsGenericType: false, IsNested: false } && (IsStatic(type) || IsSingleton(type))
            && !others.Contains(type) && !KitRecordTests.IsOfKit(type);

    /// <summary>
    /// The runtime has no flag for static classes; C# compiles them as both abstract and sealed.
    /// </summary>
    private static bool IsStatic(Type type) => type is { IsAbstract: true, IsSealed: true };

    /// <summary>
    /// Looks at the direct parent alone, and compares its open generic form because each manager
    /// closes InnerSingleton with a type argument.
    /// </summary>
    private static bool IsSingleton(Type type) =>
        type.BaseType is { IsGenericType: true } parent && parent.GetGenericTypeDefinition() == typeof(InnerSingleton<>);
}
