using System.Globalization;
using System.Text.RegularExpressions;
using Brenvale.Protocol;
using Brenvale.Tests.Records;

namespace Brenvale.Game.Tests.Records;

/// <summary>
/// The codes with which the server refuses each message, by the messages' paths: those that its own records show, and in
/// KnownRefusals.txt those that the game also has an answer to.
/// </summary>
internal static partial class KnownRefusals
{
    /// <summary>With these the server sends what the player has since the earlier claim: see <see cref="LineFault.DoneBefore"/>.</summary>
    private static readonly string[] ofClaims = [$"{PetCode.Owned}", $"{NetWorkErrorCode.CHAMPIONSHIP_STEP_CLAIMED}"];

    private static readonly ILookup<string, int> codes = new[] { "Server/Records/Requests.txt", "Game/Records/KnownRefusals.txt" }
        .SelectMany(file => new RecordFile(file).Read())
        .SelectMany(line => Code().Matches(line.Value), (line, code) => (Path: PathIn().Match(line.Key).Value, Code: code.Value))
        .Distinct()
        .Where(refusal => !ofClaims.Contains(refusal.Code))
        .ToLookup(refusal => refusal.Path, refusal => int.Parse(refusal.Code, CultureInfo.InvariantCulture));

    /// <param name="path">As <see cref="BadLine"/> tells it.</param>
    public static IEnumerable<int> Of(string path) => codes[path].Union(codes[path.Split('?')[0]]);

    [GeneratedRegex(@"(?<=refused )\d+")]
    private static partial Regex Code();

    [GeneratedRegex(@"^\S+")]
    private static partial Regex PathIn();
}
