/*
 * Notes in the shape of earlier saved games are put into the database, the migration runs over
 * them, and the new notes are read back. Add must come before Migrate, which sets the schema
 * version of the named features back by one and so repeats their last step. Read then parses a
 * note as its present type, so a value that the step failed to carry over is missed by the
 * assertions. The tests work on the database directly and log no player in.
 */
using System.Text.Json;
using Brenvale.Protocol;

namespace Brenvale.Server.Tests;

/// <summary>Saved games of the time when notes held one period and set one other aside.</summary>
public sealed class PeriodNotesTests : ServerTest
{
    /// <summary>
    /// Today is a day number as DateOnly counts them: the stored day ends at 2026-12-30, so it is
    /// December 29. Its week is 739978 / 7 = 105711.
    /// </summary>
    private const int Player = 1, Today = 739978;

    private readonly Database data;

    public PeriodNotesTests() => data = Database.Open(Folder, Log.Enqueue);

    public override void Dispose()
    {
        // The database is closed first, so that it is not open while the base class cleans up.
        data.Dispose();
        base.Dispose();
    }

    [Fact]
    public void AnOldSavedGameKeepsWhatItHeldOfEachPeriod()
    {
        // Period 41 was set aside inside the round's note, together with the tower's notes of that
        // period. Its parts go to two places: the tokens to Rounds[41], and Floors 2 to
        // Periods[41] of the tower, beside period 39.
        Add("round/Tower", """
            {"Number":39,"IsClosed":false,"Tokens":7,
             "Other":{"Number":41,"IsClosed":true,"Tokens":5,"Notes":{"tower/Activity":{"Floors":2}}}}
            """);
        Add("tower/Activity", """{"Period":39,"Levels":[18,6],"Floors":1,"Best":4}""");
        // A closed round is not the current one, so Current should be 0 afterwards. The homePass
        // below names no period and is expected under 39, the number that the rounds hold.
        Add("round/PetHomeBattle", """{"Number":39,"IsClosed":true,"Tokens":0,"Notes":{}}""");
        Add("homePass", """{"Free":[1,2],"Purchases":3}""");
        Add("tasks", """
            {"Day":{"End":"2026-12-30T00:00:00+00:00","Progress":{"3":4}},"Week":{"End":"2027-01-04T00:00:00+00:00","Progress":{"3":9}}}
            """);
        // A second day lies in a note of its own and must join the first: it ends at 2027-02-28,
        // which makes it day 740038.
        Add("tasks/Day", """{"Number":740038,"Fields":{"Day":{"End":"2027-02-28T00:00:00+00:00","Progress":{"3":1}}}}""");
        Add("arena/paid", """{"Period":739978,"Count":3}""");
        Add("monthCard/rewards", """{"Period":739978,"Count":12}""");
        Migrate("Periods");

        var (seen, tower) = (Read<SeenRounds>("round/Tower"), Read<TowerState>("tower/Activity"));
        Assert.Equal((39, 5, true), (seen.Current, seen.Rounds[41].Tokens, seen.Rounds[41].IsClosed));
        Assert.Equal((1, 2, 4), (tower.Periods[39].Floors, tower.Periods[41].Floors, tower.Best));
        Assert.Equal(0, Read<SeenRounds>("round/PetHomeBattle").Current);
        Assert.Equal([1, 2], Read<ByPeriod<HomePassState>>("homePass")[39].Free);
        var tasks = Read<TaskNote>("tasks");
        Assert.Equal((4, 1, 9), (tasks.Days[Today].Progress[3], tasks.Days[740038].Progress[3], tasks.Weeks[Today / 7].Progress[3]));
        Assert.Equal(3, Read<ByPeriod<int>>("arena/paid")[Today]);
        Assert.Equal(12, Read<PaidPeriods>("monthCard/rewards").Count);
    }

    /// <summary>Earlier games stored no floors, since they followed from the tables.</summary>
    [Fact]
    public void ATowerOfAnEarlierSavedGameGetsItsFloors()
    {
        Add("tower/RW", """{"Period":24323,"Floors":2,"Waiting":{"1":1},"Run":{"Period":24323,"Floor":3}}""");
        Migrate("Periods", "Tower");

        var tower = Read<TowerState>("tower/RW");
        var month = tower.Periods[24323];
        Assert.Equal((2, 1, 15), (month.Floors, month.Waiting[1], month.Levels.Count));
        // Floors count from 1 and the list from 0, so the run on floor 3 gets its level from
        // Levels[2] of the 15 just filled in.
        Assert.Equal(month.Levels[2], tower.Run!.Level);
    }

    /// <param name="lastWeek">A clock that was ahead could end a week twice.</param>
    [Theory]
    [InlineData(51)]
    [InlineData(52)]
    public void TheArenaOfAnOldSavedGameKeepsItsWeekAndSeason(int lastWeek)
    {
        // Whether the last week is stored as 51 or as 52, like the present one, it must end up
        // under 51 with its honor of 70 and its reward still to be had. Three dollar signs let the
        // JSON keep its double braces.
        Add("arena", $$$"""
            {"Week":52,"Round":8,"MatchRound":8,"Honor":60,"WeekWins":3,"BestRankOfWeek":2,"BestRankOfSeason":4,"BestRankOfLastSeason":5,
             "BestPlace":9,"DaysFought":6,"LastWeek":{"Week":{{{lastWeek}}},"Honor":70,"Place":2,"IsRewarded":false}}
            """);
        Migrate("Arena");

        var arena = Read<ArenaState>("arena");
        var (last, week, season) = (arena.Weeks[51], arena.Weeks[52], arena.Seasons[8]);
        Assert.Equal((60, 5), (arena.Honor, arena.BestRank()));
        Assert.Equal((3, 2, 9, true), (week.Wins, week.BestRank, week.BestPlace, week.HasMatched));
        Assert.Equal((4, 6, true), (season.BestRank, season.DaysFought, season.HasMatched));
        Assert.Equal((true, 70, 2), (ArenaWeekEnds.HasReward(last), last.LastHonor, last.Place));
    }

    /// <summary>
    /// The values stand without quotes in the SQL because Change takes them as parameters.
    /// </summary>
    private void Add(string name, string note) =>
        data.Change($"INSERT INTO notes (user_id, name, value) VALUES ({Player}, {name}, {note})");

    /// <summary>Runs the last steps of some features again.</summary>
    private void Migrate(params string[] features)
    {
        // A step added to a feature later becomes its last, and these tests would then repeat that
        // one instead.
        foreach (var feature in features) data.Change($"UPDATE schema_versions SET version = version - 1 WHERE feature = {feature}");
        SchemaStep.Migrate(data, SchemaStep.All);
    }

    private T Read<T>(string name) => JsonSerializer.Deserialize<T>(
        data.Value<string>($"SELECT value FROM notes WHERE user_id = {Player} AND name = {name}")!, WireJson.Options)!;
}
