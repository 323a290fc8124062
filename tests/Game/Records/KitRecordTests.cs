using System.Text.RegularExpressions;
using Brenvale.Engine;
using Brenvale.Game.Ads;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;
using Brenvale.Tests.Records;

namespace Brenvale.Game.Tests.Records;

/// <summary>What the game tells the kits of all platforms, and what comes of their messages.</summary>
public sealed partial class KitRecordTests
{
    private const string Usual = "hwglobal", Nothing = "nothing", Separator = "; ";

    private static readonly string[] channels =
        ["cnArm", "douyin", "honor", "huawei", "oppo", "taptap", "tornel", "vandrel", "vivo", "xiaomi", "yyb"];

    /// <summary>They have no scene object to which a kit could send messages.</summary>
    private static readonly Type[] facades =
    [
        typeof(AntiAddiction), typeof(AntiAddictionManager), typeof(OstrelMgr), typeof(PELLIXPurchaseManager), typeof(SDKManager),
        typeof(ThinkingMgr), typeof(UserChannel),
    ];

    private static readonly Type[] dependOnChannel =
        [typeof(AntiAddictionManager), typeof(CNChannelTools), typeof(PellixChinaPayUtils), typeof(RangersAppLogUtils)];

    [Fact]
    public void EachCallGoesAsTheRecordSays()
    {
        var file = new RecordFile("Game/Records/Kits.txt");
        if (RecordFile.IsWriting) file.Write(Play(0), Play(1));
        else RecordFile.Compare((file, Play(0)));
    }

    /// <summary>Of the other platforms and channels, only what goes otherwise than at the first.</summary>
    private static Dictionary<string, string> Play(int run)
    {
        Dictionary<string, string> lines = [];
        // Types in one walk affect each other, so they are visited in a fixed order.
        var types = typeof(KitSettings).Assembly.GetTypes().Where(IsOfKit).OrderBy(type => type.Name, StringComparer.Ordinal).ToList();
        // Networks of ads share the screen.
        foreach (var group in types.GroupBy(type => type.IsAssignableTo(typeof(PELLIXAbstractAd)) ? type.Name : ""))
        {
            Type[] kits = [.. group];
            var usual = Visit(Usual, answer: 1, run, kits);
            foreach (var (name, text) in usual) lines[name] = text;
            Add("no", Visit(Usual, answer: 0, run, kits), usual);
            // The desktop's lines hold no "tells" parts, so these are taken out of the usual text
            // before comparing: "tells A.b(1); c" becomes "c", and a text of nothing but calls
            // becomes "nothing".
            Add("desktop", Visit(Usual, answer: null, run, kits), usual.ToDictionary(line => line.Key, line => WithoutCalls(line.Value)));
        }

        // The channels need a base made from the same four types. In the large walk above, other
        // types run in the same game and could change the lines.
        var atFirst = Visit(Usual, answer: 1, run, dependOnChannel);
        foreach (var channel in channels) Add(channel, Visit(channel, answer: 1, run, dependOnChannel), atFirst);
        // Cleaning and shortening come last, so the comparisons above see the full texts. For
        // example, "a=1&b=0&c=&d=2" becomes "a=1&d=2", while "&e=05" stays.
        return lines.ToDictionary(line => line.Key, line => Checksum.Shorten(EmptyParts().Replace(line.Value, ""), CallWalk.LongestText));

        void Add(string platform, Dictionary<string, string> seen, Dictionary<string, string> usual)
        {
            // A usual line that the other visit lacks is recorded as "nothing", but if its name
            // has a space it is passed over. Lines that the other visit has are compared whatever
            // their names.
            foreach (var name in usual.Keys.Where(name => !name.Contains(' ')).Union(seen.Keys))
            {
                var text = seen.GetValueOrDefault(name, Nothing);
                if (text != usual.GetValueOrDefault(name, Nothing)) lines[$"{name} ({platform})"] = text;
            }
        }
    }

    /// <summary>What the desktop's own stand-ins are told shows only in what they do.</summary>
    private static string WithoutCalls(string text) =>
        string.Join(Separator, text.Split(Separator).Where(part => !IsCall(part)).DefaultIfEmpty(Nothing));

    private static bool IsCall(string part) => part.StartsWith(KitStandIn.Tells, StringComparison.Ordinal);

    private static Dictionary<string, string> Visit(string channel, int? answer, int run, params Type[] types)
    {
        using var walk = new KitWalk(channel, answer, run);
        foreach (var type in types) walk.Visit(type);
        return walk.ReadLines();
    }

    /// <summary>
    /// Facades are taken as they are. Other types must be concrete components with the object name
    /// declared on the class itself, as an inherited attribute doesn't count, and the namespace
    /// test covers all three names.
    /// </summary>
    private static bool IsOfKit(Type type) => facades.Contains(type)
        || (type is { IsAbstract: false } && type.IsAssignableTo(typeof(Component)) && type.IsDefined(typeof(ObjectNameAttribute), false)
            && type.Namespace is "Brenvale.Game.Ads" or "Brenvale.Game.Kits" or "Brenvale.Game.Store");

    /// <summary>Values in the reports about ads that are empty or differ in every run.</summary>
    [GeneratedRegex(@"\b(uptime2|player_time)=\d+&|&\w+=0?(?=[&;)]|$)")]
    private static partial Regex EmptyParts();
}
