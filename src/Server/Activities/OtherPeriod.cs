using System.Text.Json;

namespace Brenvale.Server;

/// <summary>What a player's note held of another day, week or round: it comes back after a wrong clock has led away from it.</summary>
internal sealed class OtherPeriod
{
    public int Number { get; init; }

    public Dictionary<string, JsonElement> Fields { get; init; } = [];

    /// <summary>Reads a note that is about one period. The caller still checks whether it is about the present one.</summary>
    /// <param name="now">The number of the present period.</param>
    /// <param name="numberOf">That of the note.</param>
    /// <param name="fields">The fields that belong to it, with its number.</param>
    public static T Note<T>(Player player, string name, int now, Func<T, int> numberOf, params string[] fields)
        where T : class, new()
    {
        var note = player.Note<T>(name);
        var last = numberOf(note);
        if (last == now || last < 1) return note;

        var place = $"{name}/{fields[0]}";
        var other = player.Note<OtherPeriod>(place);
        if (other.Number > now) return note;

        player.Keep(place, new OtherPeriod { Number = last, Fields = NoteFields.Read(player, name, fields) });
        if (other.Number < now && last < now) return note;

        // One that lies between the two has not been played yet.
        NoteFields.Replace(player, name, fields, other.Number == now ? other.Fields : []);
        return player.Note<T>(name);
    }
}
