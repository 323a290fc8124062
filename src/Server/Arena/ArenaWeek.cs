using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>
/// A week of the arena, from Monday on. Seasons follow each other from the week of the server's first battle. The last week of each
/// ends a day earlier, and on its Sunday the arena is closed.
/// </summary>
/// <param name="Number">Counts all weeks; each has its own rank list.</param>
/// <param name="Round">Counts the seasons, from 0.</param>
/// <param name="Season">The season's number in the tables.</param>
/// <param name="Step">The week of the season, from 0.</param>
/// <param name="Count">When the battles end and the places are counted.</param>
/// <param name="End">When the places are final.</param>
/// <param name="Next">The next Monday.</param>
internal sealed record ArenaWeek(
    int Number, int Round, int Season, int Step, DateTimeOffset Start, DateTimeOffset Count, DateTimeOffset End, DateTimeOffset Next)
{
    private const string FirstBattle = "arena/battle";
    private const int Days = 7;
    private static readonly int Epoch = new DateOnly(2024, 1, 1).DayNumber;

    public bool IsLast => End < Next;

    public DateTimeOffset SeasonStart => Start.AddDays(-Step * Days);

    public ArenaStatus StatusAt(DateTimeOffset time) =>
        time < Count ? ArenaStatus.OPENING : time < End ? ArenaStatus.SETTLE_ACCOUNTS : ArenaStatus.NOT_OPEN;

    public static ArenaWeek Now(Visitor visitor) => Of(visitor, NumberOf(visitor.Today));

    public static ArenaWeek Of(Visitor visitor, int number)
    {
        var rules = ArenaRules.Of(visitor);
        var weeks = Math.Max(rules.Weeks, 1);
        var index = Math.Max(number - FirstOf(visitor), 0);
        var (round, step) = (index / weeks, index % weeks);
        var start = Epoch + (number - 1) * Days;
        var end = visitor.Days.StartOf(start + (step == weeks - 1 ? Days - 1 : Days));
        return new(
            number, round, Math.Min(rules.FirstSeason + round, rules.LastSeason), step,
            visitor.Days.StartOf(start), end.AddHours(-rules.CountingHours), end, visitor.Days.StartOf(start + Days));
    }

    /// <summary>The last week whose places are final; null before there is one.</summary>
    public static ArenaWeek? LastCounted(Visitor visitor)
    {
        var now = Now(visitor);
        var number = now.StatusAt(visitor.Now) == ArenaStatus.NOT_OPEN ? now.Number : now.Number - 1;
        return visitor.Data.Value<long>(FirstBattleTime) > 0 && number >= FirstOf(visitor) ? Of(visitor, number) : null;
    }

    /// <summary>Notes that the player has fought. The first one of all begins the first season.</summary>
    public static void NoteBattle(Player player)
    {
        player.Marks.Make(FirstBattle);

        // One of a clock that was ahead must not begin the first season anew when its date comes.
        var (now, setBack) = (player.Now.ToUnixTimeMilliseconds(), player.SetBack.ToUnixTimeMilliseconds());
        player.Data.Change($"UPDATE marks SET made = {setBack} WHERE name = {FirstBattle} AND made > {now}");
    }

    private static FormattableString FirstBattleTime => $"SELECT min(made) FROM marks WHERE name = {FirstBattle}";

    private static int FirstOf(Visitor visitor) => visitor.Data.Value<long>(FirstBattleTime) is > 0 and var made
        ? NumberOf(visitor.Days.Of(visitor.Past(DateTimeOffset.FromUnixTimeMilliseconds(made))))
        : NumberOf(visitor.Today);

    private static int NumberOf(int day) => day / Days - Epoch / Days + 1;
}
