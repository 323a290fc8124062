using System.Globalization;
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The models and characters that a player can send into battles.</summary>
internal sealed class ArenaTeam
{
    private const string Name = "arena/team";
    private const int BigModel = 3;

    /// <summary>The day on which they were counted.</summary>
    public int Day { get; set; }

    public List<ArenaModel> Models { get; set; } = [];

    public List<ArenaFighter> Fighters { get; set; } = [];

    /// <summary>The garden's levels, from the first property.</summary>
    public List<int> Garden { get; set; } = [];

    /// <summary>The bonus of the limited collection, in tenths of a percent.</summary>
    public int Buff { get; set; }

    public int HomeLevel { get; set; }

    /// <summary>Counts what a player has now.</summary>
    public static ArenaTeam Read(Player player)
    {
        var team = new ArenaTeam
        {
            Day = player.Today,
            Models = ModelsOf(player),
            Fighters = [.. Character.All(player).Where(character => character.IsOwned).Select(ArenaFighter.Of)],
            Garden = GardenBonus.All(player).ConvertAll(bonus => bonus.Level),
            Buff = new LimitedCollection(player).Buffs().Sum(buff => buff.buffAddition),
            HomeLevel = new Home(player) is { State.IsFounded: true } home ? home.Level.Id : 0,
        };
        player.Keep(Name, team);
        return team;
    }

    /// <summary>What another player had at the last visit; residents are counted every day.</summary>
    public static ArenaTeam Of(Player other, bool isResident) =>
        other.Note<ArenaTeam>(Name) is var team && isResident && team.Day != other.Today ? Read(other) : team;

    private static List<ArenaModel> ModelsOf(Player player)
    {
        var (finished, seconds) = ("%" + ProfileKeys.Finished, "%" + ProfileKeys.Seconds);
        var saved = player.Data.Rows(
            $"SELECT key, value FROM saves WHERE user_id = {player.UserId} AND (key LIKE {finished} OR key LIKE {seconds})",
            row => (Key: row.GetString(0), Value: row.GetString(1))).ToDictionary(entry => entry.Key, entry => entry.Value);
        return
        [
            .. player.Tables.Rows<LevelConfig_Level>()
                .Where(level => level.Type != BigModel && saved.GetValueOrDefault(level.NameDes + ProfileKeys.Finished) == "1")
                .Select(level => new ArenaModel(level.Id, Seconds(saved.GetValueOrDefault(level.NameDes + ProfileKeys.Seconds)))),
        ];
    }

    private static int Seconds(string? text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out var seconds) ? Math.Max((int)seconds, 0) : 0;
}
