using System.Collections.Frozen;
using System.Reflection;
using Brenvale.Protocol;

namespace Brenvale.Game.Network;

/// <summary>
/// The claims of rewards that had no answer lately. Made again, such a claim keeps its uuid, so that the server tells what it has granted
/// instead of refusing it as claimed.
/// </summary>
internal static class LostClaims
{
    /// <summary>Later, the same request may ask for the next day's reward.</summary>
    private static readonly TimeSpan kept = TimeSpan.FromMinutes(5);

    private static readonly AccountLocal<Dictionary<int, LostClaim>> lost = new(() => []);

    private static readonly FrozenSet<int> claims = typeof(NetMessageId).GetFields()
        .Where(field => field.IsDefined(typeof(ClaimAttribute)))
        .Select(field => (int)field.GetRawConstantValue()!)
        .ToFrozenSet();

    /// <summary>Null for a request that isn't a repeated claim.</summary>
    public static string? UuidOf(int messageId, string content) =>
        lost.Value.TryGetValue(messageId, out var claim) && claim.Content == content && !claim.Until.IsOver ? claim.Uuid : null;

    public static void Note(int messageId, string content, string uuid)
    {
        if (claims.Contains(messageId)) lost.Value[messageId] = new(content, uuid, Deadline.In(kept));
    }

    /// <summary>Another answer of this kind makes the lost one out of date.</summary>
    public static void Forget(int messageId) => lost.Value.Remove(messageId);

    private sealed record LostClaim(string Content, string Uuid, Deadline Until);
}
