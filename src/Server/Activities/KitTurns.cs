using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>
/// The kits that an activity has offered a player, by round. Each round offers the first kit of the calendar's list that the player had
/// not completed when it began; once all are complete, the rounds take them in turn again. A calendar can keep all but the first for later.
/// </summary>
internal sealed class KitTurns : Dictionary<int, int>
{
    /// <summary>The models of a kit in the order in which they are won.</summary>
    public static List<int> ModelsOf(Visitor visitor, int kit) =>
        Character.Numbers(visitor.Tables.Rows<LevelKit_LevelKit>().Find(row => row.Id == kit)?.LevelArray ?? "");

    /// <summary>The round with the kit that the player gets in it, or would have got in a round that was missed.</summary>
    public static Round Apply(Player player, ActivityOpenStateType type, Schedule schedule, Round round)
    {
        if (schedule.Kits is not [_, _, ..] || round.Number == 0) return round;

        var name = $"kits/{type}";
        var turns = player.Note<KitTurns>(name);
        if (turns.TryGetValue(round.Number, out var known)) return round with { Kit = known };

        var kits = schedule.KitsAfter(player.Now - player.Joined);
        var kit = Array.Find(kits, kit => !IsComplete(player, kit)) is > 0 and var open ? open : kits[(round.Number - 1) % kits.Length];
        if (round.IsRunning && round.End >= player.Now)
        {
            turns[round.Number] = kit;
            player.Keep(name, turns);
        }

        return round with { Kit = kit };
    }

    private static bool IsComplete(Player player, int kit) => Unlocks.HasAll(player, ModelsOf(player, kit));
}
