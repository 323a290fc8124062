/*
 * Gathers a simulated player's figures and prints them as a table by week, followed by the models
 * that events asked for and by the sources of gains and expenses. EndDay must run each day,
 * EndWeek at the end of each week, and Print once at the end. EndWeek adds one number to every
 * row, which keeps the columns in line, and then starts new periods in the purse and in the list
 * of asked models. What must outlast a week is therefore copied into fields here first.
 */
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Tests.Economy;

/// <summary>Collects what a simulated player has owned, gained and spent in each week, and prints it as a table.</summary>
internal sealed class WeekReport(EconomyGame game)
{
    private const int NameWidth = 30;

    /// <summary>The goods that the table follows, by what players call them.</summary>
    private static readonly (string Name, GoodsType Goods)[] followed =
    [
        ("coins", GoodsType.Coin), ("diamonds", GoodsType.Diamond), ("tips", GoodsType.Tip), ("photos", GoodsType.Photo),
        ("travel notes (701)", GoodsType.Charactor_UpLevel), ("star dust (702)", GoodsType.Charactor_UpStar),
        ("draw tickets", GoodsType.DailyGacha_Ticket), ("wish tickets", GoodsType.GaCha_Wish_1), ("home tokens", GoodsType.PetHomeToken),
        ("arena tokens", GoodsType.BattleAreaToken), ("mystery tokens", GoodsType.MysteryToken),
    ];

    /// <summary>
    /// Prints in the order in which EndWeek first adds the rows.
    /// </summary>
    private readonly OrderedDictionary<string, List<long>> rows = [];
    /// <summary>
    /// Sums over all weeks, needed because the purse's flows are emptied after each.
    /// </summary>
    private readonly Dictionary<(GoodsType Goods, string Occupation), (long Gained, long Spent)> totals = [];
    /// <summary>
    /// An event that stays finished for days counts once, and its next round counts again.
    /// </summary>
    private readonly HashSet<(OverallActivityType, int)> finishedEvents = [];
    private readonly List<string> askedByWeek = [];
    private readonly List<(string Event, string? BuiltFor)> allAsked = [];
    /// <summary>
    /// The totals at the end of the last week. They start at zero, so the first week includes
    /// whatever the player began with.
    /// </summary>
    private int modelsBefore, charactersBefore, eventsBefore;

    private int Characters => game.Characters.Sum(character => character.avatarUnLockList.Count);

    /// <summary>Notes the events that the player has finished, every day, because a round may end in the middle of a week.</summary>
    public void EndDay()
    {
        var finished = ActivityManagers.All<CalendarActivity>().Where(activity => activity.IsActivated() && activity.IsFinished());
        foreach (var activity in finished)
            finishedEvents.Add((activity.Kind, activity.GetActivityOpenStateData()?.round ?? 0));
    }

    public void EndWeek()
    {
        // The sources only ever hold running totals, so a week's share is the difference: 52
        // models now and 40 before make 12.
        Add("new models built", game.ModelsBuilt - modelsBefore);
        Add("new characters and forms", Characters - charactersBefore);
        Add("events finished", finishedEvents.Count - eventsBefore);
        AddAskedModels();
        (modelsBefore, charactersBefore, eventsBefore) = (game.ModelsBuilt, Characters, finishedEvents.Count);
        foreach (var (name, goods) in followed)
        {
            Add(name, game.Count(goods));
            // The group keeps the rows apart, as each of the goods has its own "gained" and
            // "spent".
            Add("  gained", game.Purse.Flows.Where(flow => flow.Key.Goods == (int)goods).Sum(flow => flow.Value.Gained), name);
            Add("  spent", game.Purse.Flows.Where(flow => flow.Key.Goods == (int)goods).Sum(flow => flow.Value.Spent), name);
        }

        foreach (var (key, flow) in game.Purse.Flows)
        {
            var total = totals.GetValueOrDefault(((GoodsType)key.Goods, key.Occupation));
            totals[((GoodsType)key.Goods, key.Occupation)] = (total.Gained + flow.Gained, total.Spent + flow.Spent);
        }

        // Only now, when the rows and the totals have both read the flows.
        game.Purse.StartPeriod();
    }

    public void Print()
    {
        // All rows are equally long, so any of them tells the number of weeks. At least one week
        // must have ended, or First throws.
        var weeks = rows.Values.First().Count;
        Console.WriteLine();
        PrintRow($"{game.Habits.Name}, by week", Enumerable.Range(1, weeks).Select(week => (long)week));
        // Drops the group: "coins/  gained" prints as "  gained", and a name without a slash stays
        // whole. The names themselves must not contain one.
        foreach (var (name, numbers) in rows) PrintRow(name.Split('/')[^1], numbers);
        Console.WriteLine($"\n{game.Habits.Name}: the models that events asked for (* built in the two weeks before)");
        foreach (var (week, models) in askedByWeek.Index()) Console.WriteLine($"{week + 1}: {models}");
        foreach (var models in allAsked.GroupBy(model => model.Event))
        {
            // Models without a reason count in the total but not here: of 5 asked, 3 may be listed
            // as built before.
            var reasons = models.Where(model => model.BuiltFor is not null).CountBy(model => model.BuiltFor!)
                .Select(reason => $"{reason.Key} {reason.Value}");
            Console.WriteLine($"{models.Key}: {models.Count()}, built shortly before for: {string.Join(", ", reasons)}");
        }

        Console.WriteLine($"\n{game.Habits.Name}, in all weeks together");
        foreach (var (name, goods) in followed)
        {
            PrintSources($"{name} gained", goods, flow => flow.Gained);
            PrintSources($"{name} spent", goods, flow => flow.Spent);
        }
    }

    private void AddAskedModels()
    {
        var asked = game.Asked.OfWeek;
        Add("models asked by events", asked.Count);
        Add("  built shortly before", asked.Count(model => model.BuiltFor is not null));
        askedByWeek.Add(string.Join("; ", asked.GroupBy(model => model.Event, NameOf)
            .Select(models => $"{models.Key}: {string.Join(" ", models)}")));
        // Copied before StartWeek, since Print needs the models of all weeks.
        allAsked.AddRange(asked.Select(model => (model.Event, model.BuiltFor)));
        game.Asked.StartWeek();
    }

    /// <summary>
    /// A level that the enum has no name for shows as its number.
    /// </summary>
    private static string NameOf((string Event, int Level, string? BuiltFor) model) =>
        $"{(PuzzleName)model.Level}{(model.BuiltFor is null ? "" : "*")}";

    /// <summary>
    /// Names fill 30 columns from the left and numbers 8 from the right; longer ones aren't cut but
    /// push the rest along.
    /// </summary>
    private static void PrintRow(string name, IEnumerable<long> numbers) =>
        Console.WriteLine($"{name,-NameWidth}{string.Concat(numbers.Select(number => $"{number,8}"))}");

    /// <summary>The largest first.</summary>
    private void PrintSources(string name, GoodsType goods, Func<(long Gained, long Spent), long> count)
    {
        // Occupations that add nothing are left out, and a line without any isn't printed.
        var sources = totals.Where(total => total.Key.Goods == goods && count(total.Value) > 0)
            .OrderByDescending(total => count(total.Value)).Select(total => $"{total.Key.Occupation} {count(total.Value)}").ToList();
        if (sources.Count > 0) Console.WriteLine($"{name}: {string.Join(", ", sources)}");
    }

    private void Add(string name, long number, string group = "")
    {
        // "gained" of the coins gets the key "coins/  gained"; a row without a group is its own
        // key.
        var key = group == "" ? name : $"{group}/{name}";
        if (!rows.TryGetValue(key, out var numbers)) rows[key] = numbers = [];
        numbers.Add(number);
    }
}
