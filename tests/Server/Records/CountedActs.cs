using System.Globalization;
using System.Text.RegularExpressions;

namespace Brenvale.Server.Tests.Records;

/// <summary>What the server has counted for the tasks of this week.</summary>
internal sealed partial class CountedActs(StoredNumbers numbers)
{
    private readonly Dictionary<PlayerAct, int> start = Read(numbers);

    /// <summary>What was added since this was made, such as "DrawGacha 10, WatchVideo 1"; nothing if nothing was.</summary>
    public override string ToString() => string.Join(", ", Read(numbers)
        .Select(act => (act.Key, Added: act.Value - start.GetValueOrDefault(act.Key)))
        .Where(act => act.Added != 0).OrderBy(act => act.Key).Select(act => $"{act.Key} {act.Added}"));

    private static Dictionary<PlayerAct, int> Read(StoredNumbers numbers) => numbers.Read()
        .Select(number => (Act: Name().Match(number.Key), number.Value)).Where(number => number.Act.Success)
        .GroupBy(number => (PlayerAct)int.Parse(number.Act.Groups[1].Value, CultureInfo.InvariantCulture))
        .ToDictionary(act => act.Key, act => act.Sum(number => number.Value));

    [GeneratedRegex("""^tasks\$\.Weeks.*\.Progress\."?(\d+)""")]
    private static partial Regex Name();
}
