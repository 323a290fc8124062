/*
 * Lists the mails that the rules hold for all players and moves a player's status on each of them
 * forward. Only the status is stored per player, in the mails table; the texts come from the rules
 * on every request. ChangeStatus checks the whole list of ids before Advance books or stores
 * anything.
 */
using System.Globalization;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The players' mailboxes.</summary>
internal sealed class MailMessages : IMessages
{
    public void Map(MessageRoutes routes)
    {
        routes.On(AccountPaths.Mails, Mails);
        routes.On(AccountPaths.MailStatus, ChangeStatus);
    }

    private static Reply<List<MailEntry>> Mails(Player player, MailRequest request) =>
        All(player).ConvertAll(mail => new MailEntry(Text(mail.Id), Status(player, mail), mail.TextIn(request.Language)));

    private static Reply<MailStatus> ChangeStatus(Player player, MailStatus change)
    {
        if (!Enum.IsDefined(change.status)) return NetWorkErrorCode.INVALID_PARAM;

        var ids = change.ids.Split(',');
        var mails = All(player).FindAll(mail => ids.Contains(Text(mail.Id)));
        // The counts differ for an unknown id and also for a repeated one: "5,5" has two ids but
        // finds one mail.
        if (mails.Count != ids.Length) return NetWorkErrorCode.INVALID_PARAM;

        // Advance does its work inside this filter, once for each mail, and keeps those that
        // really moved.
        var moved = mails.FindAll(mail => Advance(player, mail, change.status));

        // The game grants the mails that the reply to a claim lists.
        var isClaim = change.status == RemoteMessageState.HAD_GOT;
        // If "3,4" is claimed and 3 was claimed before, the reply lists only "4", so the game does
        // not grant 3 again.
        return isClaim ? change with { ids = string.Join(',', moved.Select(mail => Text(mail.Id))) } : change;
    }

    /// <summary>A mail only moves on, so its rewards are booked once.</summary>
    private static bool Advance(Player player, Mail mail, RemoteMessageState status)
    {
        // The states are compared by their numbers; an equal or lower one changes nothing. A mail
        // without a row counts as 0.
        if (status <= Status(player, mail)) return false;

        if (status == RemoteMessageState.HAD_GOT) MailRewards.Book(player, mail.Message);
        player.Data.Change($"""
            INSERT INTO mails (user_id, mail_id, status) VALUES ({player.UserId}, {mail.Id}, {status})
            ON CONFLICT DO UPDATE SET status = excluded.status
            """);
        return true;
    }

    private static List<Mail> All(Player player) => player.Rules.On<List<Mail>>("Mails");

    private static RemoteMessageState Status(Player player, Mail mail) =>
        (RemoteMessageState)player.Data.Value<int>($"SELECT status FROM mails WHERE user_id = {player.UserId} AND mail_id = {mail.Id}");

    private static string Text(int id) => id.ToString(CultureInfo.InvariantCulture);
}
