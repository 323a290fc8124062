/*
 * Runs a player's days in one game: each day all habits take their turn, and the report closes the
 * day and, where due, the week. PlayDay can also be called alone with a game that the caller owns.
 */
namespace Brenvale.Game.Tests.Economy;

/// <summary>Plays one player's days, and prints what they brought by week.</summary>
internal sealed class SimulatedPlayer(PlayerHabits habits)
{
    private const int DaysPerWeek = 7;
    /// <summary>
    /// The order counts: Tasks follows Building to see the day's new models, and Surplus trades
    /// what the others have left. The instances last for all days, as some remember earlier ones.
    /// </summary>
    private readonly List<IHabit> habitsOfDay =
    [
        new Purchases(), new Gifts(), new Invitations(), new Building(), new Draws(), new ArenaBattles(), new Expeditions(),
        new GardenCare(), new PetHome(), new SecondWorldLevels(), new TowerClimbs(), new Adventure(), new Graffiti(), new Combos(),
        new Workshop(), new TreasureHunt(), new StarChallenge(), new Championships(), new Stairs(), new FortuneRides(), new TravelDiary(),
        new Collection(), new Tasks(), new Characters(), new Surplus(),
    ];

    public void Play(int days)
    {
        using var game = new EconomyGame(habits);
        var report = new WeekReport(game);
        for (var day = 1; day <= days; day++)
        {
            PlayDay(game);
            report.EndDay();
            // The last day closes an unfinished week: 10 days give columns of 7 and 3 days, 14
            // give two full ones.
            if (day % DaysPerWeek == 0 || day == days) report.EndWeek();
        }

        report.Print();
    }

    public void PlayDay(EconomyGame game)
    {
        game.BeginDay();
        foreach (var habit in habitsOfDay) habit.Practise(game);
    }
}
