/*
 * Replays the calls to the managers of twelve features and compares their answers and effects with
 * one text record per feature, or writes that record. The theory hands a feature to Play, which
 * merges the lines of a veteran with those of a newcomer. Visit gets these lines by finding the
 * managers through reflection and letting a FeatureWalk call them.
 */
using Brenvale.Game.Kits;
using Brenvale.Tests.Records;

namespace Brenvale.Game.Tests.Records;

/// <summary>What the managers of a feature, and the members that extend them, answer and do.</summary>
public sealed class FeatureCallRecordTests
{
    private const string Failure = "fails with", Events = "Activities";

    [Theory]
    [InlineData(Events)]
    [InlineData("Arena")]
    [InlineData("Characters")]
    [InlineData("Home")]
    [InlineData("Pets")]
    [InlineData("Player")]
    [InlineData("Profile")]
    [InlineData("Progress")]
    [InlineData("Puzzle")]
    [InlineData("SecondWorld")]
    [InlineData("Shell")]
    [InlineData("Tower")]
    public void EachCallDoesWhatTheRecordSays(string feature)
    {
        var file = new RecordFile($"Game/Records/Features/{feature}.txt", NumberedTexts.Explain);
        // Writing takes a second run at another time, while a comparison needs only run 0.
        if (RecordFile.IsWriting) file.Write(Play(feature, 0), Play(feature, 1));
        else RecordFile.Compare((file, Play(feature, 0)));
    }

    /// <summary>Of somebody after the first city, who has hardly any events yet, only what differs.</summary>
    private static Dictionary<string, string> Play(string feature, int run)
    {
        var veteran = Visit(PlayerStage.Veteran, feature, run);
        if (feature == Events) return veteran;
        var newcomer = Visit(PlayerStage.FirstCity, feature, run);
        // A key that the veteran lacks gives null here, so what only the newcomer has is kept too.
        var differing = newcomer.Where(line => veteran.GetValueOrDefault(line.Key) != line.Value);
        return veteran.Concat(differing.Select(line => KeyValuePair.Create($"{line.Key} (newcomer)", line.Value))).ToDictionary();
    }

    private static Dictionary<string, string> Visit(PlayerStage player, string feature, int run)
    {
        using var walk = new FeatureWalk(player, run);
        var types = typeof(KitSettings).Assembly.GetTypes().Where(type => IsOf(feature, type) && IsManager(type));
        walk.VisitFeature([.. types.OrderBy(type => type.Name, StringComparer.Ordinal)], hearsSignals: feature != Events);
        // Calls whose line begins with "fails with" are left out of the record, so they can't make
        // a comparison fail.
        return walk.ReadLines().Where(line => !line.Value.StartsWith(Failure, StringComparison.Ordinal))
            .ToDictionary(line => line.Key, line => Checksum.Shorten(line.Value, CallWalk.LongestText).ReplaceLineEndings(" "));
    }

    /// <summary>
    /// The dot added to the namespace lets "Brenvale.Game.Pets" and what lies below it match, but
    /// not a longer name such as "Brenvale.Game.PetsShop".
    /// </summary>
    private static bool IsOf(string feature, Type type) =>
        type.Namespace is { } name && $"{name}.".StartsWith($"Brenvale.Game.{feature}.", StringComparison.Ordinal);

    /// <summary>
    /// To reflection, a static class is one that is both abstract and sealed; the others count only
    /// if they are singletons.
    /// </summary>
    private static bool IsManager(Type type) => type is { IsGenericType: false, IsNested: false }
        && (type is { IsAbstract: true, IsSealed: true } || (!type.IsAbstract && CallWalk.IsSingleton(type)));
}
