/*
 * Turns the mailbox reply into MessageItem objects. Read takes the list under "data", and
 * ReadEntry turns each entry into a mail or null, which the last filter drops. All fields go
 * through TextOf and NumberOf, so a missing or malformed one becomes an empty text or a default
 * instead of an exception.
 */
using System.Globalization;
using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Progress;

/// <summary>Reads the reply to a fetch of the mailbox. A mail that can't be read loses only itself.</summary>
internal static class MailReader
{
    public static List<MessageItem> Read(string reply) => Json.ReadMap(reply)?.GetValueOrDefault("data") is List<object?> entries
        ? [.. entries.OfType<Dictionary<string, object?>>().Select(ReadEntry).OfType<MessageItem>()]
        : [];

    private static MessageItem? ReadEntry(Dictionary<string, object?> entry)
    {
        // A status that is missing or not a number becomes null, which matches neither state
        // below, so the mail is kept as unclaimed.
        var status = (RemoteMessageState?)NumberOf(entry, "status");
        // Deleted mails and entries without an id are dropped silently; only an unreadable message
        // is logged.
        if (status == RemoteMessageState.HAD_DELETE || NumberOf(entry, "id") is not { } id) return null;
        // The message is JSON held as text inside the entry, so it needs a parse of its own.
        if (Json.ReadMap(TextOf(entry, "message")) is not { } message)
        {
            Log.Warning($"Mail {id} can't be read and is skipped.");
            return null;
        }

        var mail = new MessageItem
        {
            Id = id,
            Type = (MessageItemType?)NumberOf(message, "type") ?? MessageItemType.NONE,
            MessageTitle = TextOf(message, "messageTitle"),
            MessageContent = TextOf(message, "messageContent").Replace("\\n", "\n", StringComparison.Ordinal),
            MessageTargetUrl = TextOf(message, "messageTargetUrl"),
            AutoPop = NumberOf(message, "autoPop") ?? -1,
            PopCount = NumberOf(message, "popCount") ?? 1,
            PopWeight = NumberOf(message, "popWeight") ?? 1,
            ItemRewards = [.. RewardsOf(message)],
        };
        // A claim known to the server is carried over to the new mail.
        if (status == RemoteMessageState.HAD_GOT) mail.MarkClaimed();
        return mail;
    }

    /// <summary>"itemsList" replaces "items".</summary>
    private static IEnumerable<MessageItemRewardData> RewardsOf(Dictionary<string, object?> message) =>
        from rewards in (message.GetValueOrDefault("itemsList") as List<object?> ?? [message.GetValueOrDefault("items")])
            .OfType<Dictionary<string, object?>>()
        from key in rewards.Keys
        select new MessageItemRewardData(key, TextOf(rewards, key));

    /// <summary>
    /// Gives an empty text both for a missing name and for a null value.
    /// </summary>
    private static string TextOf(Dictionary<string, object?> members, string name) =>
        members.GetValueOrDefault(name) is { } value ? UserDataManager.ToText(value) : "";

    /// <summary>
    /// Going through text accepts a number whether it was sent bare or in quotes. "3" gives 3,
    /// while "", "abc" and "1.5" give null, which lets each caller choose its own default.
    /// </summary>
    private static int? NumberOf(Dictionary<string, object?> members, string name) =>
        int.TryParse(TextOf(members, name), CultureInfo.InvariantCulture, out var number) ? number : null;
}
