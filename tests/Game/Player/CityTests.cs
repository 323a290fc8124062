/*
 * Checks how finished levels open cities, how completed cities are counted and how tickets are
 * refilled. State is written to the store first and read by LogIn, so anything stored later has no
 * effect until the next login. The ticket tests fix the clock at noon and then move it or raise
 * the minute event.
 */
namespace Brenvale.Game.Tests.Player;

public sealed class CityTests : SmallWorld
{
    private static readonly DateTime noon = new(2025, 3, 7, 12, 0, 0);

    [Fact]
    public void ACityMayBeUnlockedWhenTheFreeConditionsBeforeItAreFinished()
    {
        Finish(20);
        Assert.Equal((City.Kyoto, City.Kyoto), (Player.CityGetFirstCanUnlockCity(), Player.CityGetLastUnlockCity()));
        // A number that names no city is answered with false instead of an error.
        Assert.Equal((true, false, false),
            (Player.IsBeforeCityUnlock(City.Kyoto), Player.IsBeforeCityUnlock(Third), Player.IsBeforeCityUnlock((City)99)));

        Finish(21);
        Assert.Equal((Third, City.Kyoto), (Player.CityGetFirstCanUnlockCity(), Player.CityGetLastUnlockCity()));
        Assert.True(Player.IsCityUnlockAll(City.Kyoto) && !Player.IsCityComplete(City.Kyoto));

        // Logging in keeps the third city as the next to unlock without unlocking it.
        LogIn();
        Assert.Equal((Third, false), (Player.CityGetFirstCanUnlockCity(), Player.IsCityUnlocked(Third)));

        Finish(30);
        Assert.Equal(Fourth, Player.CurrentLockCity);

        Finish(40);
        // None means that no locked city is left.
        Assert.Equal((City.None, Fourth), (Player.CurrentLockCity, Player.CityGetLastUnlockCity()));
    }

    [Fact]
    public void ANewAccountStartsInTheLastCityOfWhichItHasALevel()
    {
        Store.SetInt($"{(PuzzleName)31}FinishStatus", 1);
        Store.SetBoolean("isNewUserStr", true);
        LogIn();
        Assert.Equal(Third, Player.CityGetLastUnlockCity());
    }

    [Fact]
    public void AnOpenCityThatMayNotBeOpenedIsRepaired()
    {
        List<City> told = [];
        Player.CityUnlocked.Add(told.Add);
        Store.SetBoolean($"{Third}UnlcokState", true);
        LogIn();
        // The second login must find nothing to repair, so the city is told once and not twice.
        LogIn();
        Assert.Equal([Third], told);
    }

    [Fact]
    public void ACityIsCountedOnceForEachKindOfCompletion()
    {
        // The second round repeats the same calls and must not raise any count.
        for (var i = 0; i < 2; i++)
        {
            Player.AddCityCompleteCount(1, 3);
            Player.AddCityAllLevelCompleteCount(1, 3, true);
        }

        Assert.Equal(
            (1, 1, 0), (Player.GetCityCompleteCount(), Player.GetSecondWorldCityCompleteCount(), Player.GetFirstWorldCityCompleteCount()));
    }

    /// <summary>
    /// A later day fills the hand up to 2 but takes nothing away: 1 becomes 2 and 4 stays 4, with
    /// the bought count back at 0. On the same day, or with the clock set back a day, nothing
    /// changes.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 2, 0)]
    [InlineData(4, 1, 4, 0)]
    [InlineData(0, 0, 0, 3)]
    [InlineData(0, -1, 0, 3)]
    public void ALoginOnALaterDayRefillsTickets(int held, int days, int tickets, int bought)
    {
        StartDay(held);
        SetNow(noon.AddDays(days));
        LogIn();
        Assert.Equal((tickets, bought), (Player.CurrentTheTicketCount, Player.CurrentBuyTickCount));
    }

    /// <summary>
    /// Unlike a login, midnight leaves a single ticket at 1; the bought count goes back to 0 in
    /// both cases.
    /// </summary>
    [Theory]
    [InlineData(0, 2)]
    [InlineData(1, 1)]
    public void MidnightRefillsOnlyAnEmptyHand(int held, int tickets)
    {
        StartDay(held);
        // Starts at the held count, so the check also holds if no change is announced.
        var shown = held;
        Player.TicketsChanged.Add(count => shown = count);
        TimeManager.OnMinutesChange.Raise(noon.AddHours(12));
        Assert.Equal((tickets, tickets, 0), (Player.CurrentTheTicketCount, shown, Player.CurrentBuyTickCount));
    }

    /// <summary>
    /// Both stored times lie on the current day, so this login refills nothing and the test starts
    /// with exactly the held tickets and 3 bought ones.
    /// </summary>
    private static void StartDay(int held)
    {
        SetNow(noon);
        Store.SetDataTime("lastGetTheTicketCountTime", noon);
        Store.SetDataTime("lastBuyTheTicketCountTime", noon);
        Store.SetInt("CurrentTheTicketCount", held);
        Store.SetInt("lastTimeBuyTicketCount", 3);
        LogIn();
    }
}
