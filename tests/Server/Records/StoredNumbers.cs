/*
 * Reads a player's counts from the goods, notes and saves tables into one dictionary, and sets
 * them by the same names. The form of a name tells its table, so Read, NameOf and Set must agree
 * on it. Writes go through the undo log's connection, where its triggers note them like the
 * server's own.
 */
using System.Globalization;
using Brenvale.Game.Enums;

namespace Brenvale.Server.Tests.Records;

/// <summary>
/// The counts that a server has stored of a player, by names such as "Tower_Token", "arena$.Honor" and "save cityCompleteStr".
/// </summary>
internal sealed class StoredNumbers(UndoLog data, int player)
{
    private const string Save = "save ", Path = "$";

    /// <summary>Larger ones are times.</summary>
    private const int Largest = 1_000_000;

    /// <summary>
    /// Each row comes as a name, a tab and a number. A note "arena" that holds {"Honor":5} gives
    /// "arena$.Honor" with 5. Saves count only with one to six digits, which keeps them below
    /// Largest too.
    /// </summary>
    public Dictionary<string, int> Read() => data.Read($"""
        SELECT 'goods ' || type || char(9) || count FROM goods WHERE user_id = {player}
        UNION ALL SELECT name || fullkey || char(9) || atom FROM notes JOIN json_tree(notes.value) leaf
            WHERE user_id = {player} AND leaf.type = 'integer' AND atom < {Largest}
        UNION ALL SELECT '{Save}' || key || char(9) || value FROM saves
            WHERE user_id = {player} AND value <> '' AND length(value) < 7 AND value NOT GLOB '*[^0-9]*'
        """)
        .Select(line => line.Split('\t'))
        .ToDictionary(parts => NameOf(parts[0]), parts => int.Parse(parts[1], CultureInfo.InvariantCulture));

    /// <summary>
    /// In "arena$.Honor" the "$" is at 5, which splits it into the note "arena" and the path
    /// "$.Honor". Each case is an UPDATE, so a row that does not exist is not created.
    /// </summary>
    public void Set(string name, int value) => data.Run(name.IndexOf(Path, StringComparison.Ordinal) switch
    {
        > 0 and var at => $"UPDATE notes SET value = json_set(value, '{name[at..]}', {value}) WHERE name = '{name[..at]}' AND {Own}",
        _ when name.StartsWith(Save, StringComparison.Ordinal) =>
            $"UPDATE saves SET value = '{value}' WHERE key = '{name[Save.Length..]}' AND {Own}",
        _ => $"UPDATE goods SET count = {value} WHERE type = {(int)Enum.Parse<GoodsType>(name)} AND {Own}",
    });

    private string Own => $"user_id = {player}";

    private static string NameOf(string stored) =>
        stored.StartsWith("goods ", StringComparison.Ordinal) ? $"{Enum.Parse<GoodsType>(stored[6..])}" : stored;
}
