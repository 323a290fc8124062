using System.Text.RegularExpressions;
using Brenvale.Engine;

namespace Brenvale.Game.Network;

/// <summary>The lines that a debug run logs about messages. Headers are left out, and tokens in bodies are masked.</summary>
internal static partial class NetLog
{
    public static void Sent(string url, string body) => Write("Send:", $"{url}\n", body);

    public static void Received(int messageId, string body) => Write("Recieve MessageId: ", $"{messageId}", body);

    public static void Failed(int messageId, string error) => Write("Error : MessageId ", $"{messageId}:", error);

    private static void Write(string title, string subject, string body)
    {
        if (!App.Current.Options.Debug) return;
        U2Utils.DebugWarning($"<color=red>[NetWork] {title}</color>{subject}{TokenValue().Replace(body, "***")}");
    }

    [GeneratedRegex("""(?<="\w*token"\s*:\s*")[^"]+""", RegexOptions.IgnoreCase)]
    private static partial Regex TokenValue();
}
