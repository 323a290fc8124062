using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Some days of a championship with their own models, bonuses and places.</summary>
/// <param name="Number">Counts the periods of all championships. It is also the number of the player's room.</param>
/// <param name="Day">The day of the championship on which it begins, from 1.</param>
internal readonly record struct ChampionshipPeriod(int Number, int Day, DateTimeOffset Start, DateTimeOffset End)
{
    /// <summary>The period of a moment; after the end of the round, its last one.</summary>
    public static ChampionshipPeriod At(LocalDays calendar, Round round, int days, DateTimeOffset time)
    {
        var (first, count) = (calendar.Of(round.Start), CountIn(calendar, round, days));
        var index = Math.Clamp((calendar.Of(time) - first) / days, 0, count - 1);
        var start = first + index * days;
        return new((round.Number - 1) * count + index + 1, index * days + 1, calendar.StartOf(start), calendar.StartOf(start + days));
    }

    public static ChampionshipPeriod Find(Visitor visitor, int number)
    {
        var days = ChampionshipRules.Of(visitor).Days;
        var first = Calendar.Find(visitor, ActivityOpenStateType.Championships, 1);
        var perRound = CountIn(visitor.Days, first, days);
        var round = Calendar.Find(visitor, ActivityOpenStateType.Championships, (number - 1) / perRound + 1);
        return At(visitor.Days, round, days, visitor.Days.Midnight(round.Start, (number - 1) % perRound * days));
    }

    private static int CountIn(LocalDays calendar, Round round, int days) =>
        Math.Max((calendar.Of(round.End) - calendar.Of(round.Start)) / days, 1);
}
