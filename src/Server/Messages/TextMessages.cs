/*
 * Answers whether a text may be used as a name, and stores reports in the database. Neither
 * handler changes anything else of the player.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Checks names before others see them, and takes what players and their games report.</summary>
internal sealed class TextMessages : IMessages
{
    private const int LongestReport = 8 * 1024;

    public void Map(MessageRoutes routes)
    {
        routes.On("gamedata/checktext", Check);
        routes.On(DataReport.Path, Report);
    }

    private static Reply Check(Player player)
    {
        // Decoded before the checks, so that "%3C" is caught as "<" and the length counts
        // characters rather than escapes.
        var text = Uri.UnescapeDataString(player.Header("txt"));
        var rules = player.Rules.On<TextRules>("Texts");
        var isFine = !string.IsNullOrWhiteSpace(text)
            && text.Length <= rules.Longest
            && !text.Any(letter => char.IsControl(letter) || letter is '<' or '>')
            && !rules.Forbidden.Exists(word => text.Contains(word, StringComparison.OrdinalIgnoreCase));
        return isFine ? NetWorkErrorCode.OK : NetWorkErrorCode.CHECK_ERROR;
    }

    private static Reply Report(Player player, DataReport report)
    {
        // The limit covers subject and text together, in characters: a subject of 20 leaves 8172
        // of the 8192 for the text.
        if (report.TableName.Length + report.Data.Length > LongestReport) return NetWorkErrorCode.INVALID_PARAM;

        player.Data.Change($"""
            INSERT INTO reports (made, user_id, subject, text)
            VALUES ({player.Now.ToUnixTimeMilliseconds()}, {player.UserId}, {report.TableName}, {report.Data})
            """);
        return NetWorkErrorCode.OK;
    }
}
