namespace Brenvale.Server;

/// <summary>How a resident competes in a week: every battle follows from seed, week and number, so any moment can be computed.</summary>
internal sealed class ArenaResident
{
    private const double HoursOfDay = 24, HoursOfPlay = 10;
    private const int Days = 7, FirstRanks = 4, UsualRanks = 8;

    private readonly Resident resident;
    private readonly ArenaWeek week;
    private readonly List<(DateTimeOffset Time, bool IsWon)> battles;
    private readonly double form;

    public ArenaResident(Visitor visitor, Resident resident, ArenaWeek week)
    {
        (this.resident, this.week) = (resident, week);
        var (time, rule) = (visitor.Now < week.Count ? visitor.Now : week.Count, ArenaRules.Of(visitor).Residents);

        // Half of it is what the resident has finished, the other half how good this week is.
        form = (resident.ProgressOn(visitor.Days.Of(week.Start)) + Draw("form")) / 2;
        var perDay = rule.Fewest + (int)(Draw("zeal") * (rule.Most - rule.Fewest + 1));
        var chance = (rule.Worst + form * (rule.Best - rule.Worst)) / 100;

        // Somebody always plays, whatever the hour is where the player lives.
        var start = week.Start.AddHours(HoursOfDay * resident.Draw("arena/hour"));
        battles =
        [
            .. Enumerable.Range(0, perDay * Days)
                .Select(number => (Number: number, Time: start.AddDays(number / perDay).AddHours(HoursOfPlay * (number % perDay) / perDay)))
                .TakeWhile(battle => battle.Time <= time)
                .Select(battle => (battle.Time, Draw($"{battle.Number}") < chance)),
        ];
    }

    /// <summary>The battles won in a row.</summary>
    public int Streak => battles.AsEnumerable().Reverse().TakeWhile(battle => battle.IsWon).Count();

    public RankResult Result(ArenaRanks ranks)
    {
        var honor = ranks.HonorFor(1 + (int)(form * (week.Step == 0 ? FirstRanks : UsualRanks)));
        honor = battles.Aggregate(honor, (before, battle) => ranks.After(before, battle.IsWon));
        return new(resident.UserId, honor, battles.Select(battle => battle.Time).LastOrDefault(week.Start).ToUnixTimeMilliseconds());
    }

    private double Draw(string subject) => resident.Draw($"arena/{week.Number}/{subject}");
}
