using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Some days of a championship with their own models, bonuses and places.</summary>
/// <param name="Number">Counts the periods of all championships. It is also the number of the player's room.</param>
/// <param name="Day">The day of the championship on which it begins, from 1.</param>
internal readonly record struct ChampionshipPeriod(int Number, int Day, DateTimeOffset Start, DateTimeOffset End)
{
    /// <summary>The period of a moment; after the end of the round, its last one.</summary>
    public static ChampionshipPeriod At(Round round, int days, DateTimeOffset time)
    {
        var count = Math.Max((round.End - round.Start).Days / days, 1);
        var index = Math.Clamp((time - round.Start).Days / days, 0, count - 1);
        var start = round.Start.AddDays(index * days);
        return new((round.Number - 1) * count + index + 1, index * days + 1, start, start.AddDays(days));
    }

    public static ChampionshipPeriod Find(Visitor visitor, int number)
    {
        var days = ChampionshipRules.Of(visitor).Days;
        var first = Calendar.Find(visitor, ActivityOpenStateType.Championships, 1);
        var perRound = Math.Max((first.End - first.Start).Days / days, 1);
        var round = Calendar.Find(visitor, ActivityOpenStateType.Championships, (number - 1) / perRound + 1);
        return At(round, days, round.Start.AddDays((number - 1) % perRound * days));
    }
}
