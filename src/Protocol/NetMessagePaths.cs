using System.Collections.Frozen;
using System.Reflection;

namespace Brenvale.Protocol;

/// <summary>The path on the game server that each message is posted to.</summary>
public static class NetMessagePaths
{
    private static readonly FrozenDictionary<int, string> Paths = typeof(NetMessageId).GetFields()
        .Where(field => field.IsDefined(typeof(PathAttribute)))
        .ToFrozenDictionary(field => (int)field.GetRawConstantValue()!, field => field.GetCustomAttribute<PathAttribute>()!.Path);

    /// <summary>Every message that is sent, with its path below the server's base address.</summary>
    public static IReadOnlyDictionary<int, string> All => Paths;

    /// <summary>The path of a message; empty for an id that is not sent.</summary>
    public static string Of(int messageId) => Paths.GetValueOrDefault(messageId, "");
}
