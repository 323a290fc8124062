/*
 * Compares a game left running past midnight with what it shows after a restart or a fresh visit.
 * The tests bring a veteran's game to an evening, pass the night by skipping time, stepping frames
 * or moving the device's clock, and then look at screens, greetings or goods. LookAround and
 * ReadAfter turn screens into rows of text, and AssertSame names the rows that only one side has.
 * GoHome runs before and after such readings, so that each starts from the home screens.
 */
using System.Text.RegularExpressions;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Tests.Economy;
using Brenvale.Game.Tests.Player;
using Brenvale.Game.Tests.RandomPlay;

namespace Brenvale.Game.Tests;

/// <summary>A game that is left open over midnight offers what the same player would find after a restart.</summary>
public sealed partial class OvernightTests : IDisposable
{
    /// <summary>
    /// Used on both sides of midnight: PassMidnight starts this long before it and ends this long
    /// after.
    /// </summary>
    private const int SecondsAfterMidnight = 90;

    /// <summary>What shows the new day without loading it on the way.</summary>
    private static readonly GameState[] homeScreens = [GameState.MyWorld, GameState.FunctionEnterPanel, GameState.ExplorePanel];

    private static readonly GameState[] screensWithDailyCounts =
        [GameState.TowerSelectPanel, GameState.TowerMainPanel, GameState.CivilizationTreePanel, GameState.StorePanel];

    private readonly TestGame game = new(PlayerStage.Veteran);

    private static UIManager Ui => UIManager.Instance;

    public void Dispose() => game.Dispose();

    /// <param name="isPlayed">Whether the player has used up what the evening's day had; rewards of the week wait for who has not.</param>
    [Theory]
    [InlineData(DayOfWeek.Monday, true)]
    [InlineData(DayOfWeek.Sunday, false)]
    public void TheHomeScreensShowWhatARestartWould(DayOfWeek evening, bool isPlayed)
    {
        // The count of days starts from a Monday. Sunday is 0 in DayOfWeek, so it gives (0 - 1 +
        // 7) % 7 = 6 days; without the 7 it would be -1.
        TimeManager.Skip(TimeSpan.FromDays((evening - DayOfWeek.Monday + 7) % 7));
        if (isPlayed) UseUpTheDay();
        game.Restart();
        PassMidnight();

        // Has to be read before the restart, which ends the state under test.
        var leftOpen = LookAround();
        game.Restart();
        AssertSame(LookAround(), leftOpen);
    }

    [Fact]
    public void AScreenThatIsLeftOpenShowsTheNewDay()
    {
        foreach (var screen in screensWithDailyCounts)
        {
            // With the day's counts used up, a screen that keeps yesterday's values differs from a
            // fresh one.
            UseUpTheDay();
            // The first reading opens the screen in the evening and waits through midnight; the
            // second opens it on the new day.
            var leftOpen = ReadAfter(screen, PassMidnight);
            AssertSame(ReadAfter(screen, () => { }), leftOpen);
        }
    }

    /// <param name="lostReply">The path of a request whose first reply gets lost; the player is greeted once all have arrived.</param>
    [Theory]
    [InlineData("none", 10)]
    [InlineData("dayTaskList", 45)]
    public void APlayerIsGreetedOnANewDayWithoutLeavingTheHomeScreen(string lostReply, int seconds)
    {
        using var proxy = new LossyProxy(game.App, lostReply);
        GoHome();
        var greetings = 0;
        // The condition counts how often it is asked and is true each time, so greetings is the
        // number of offers taken up.
        PopupWindowManager.Instance.Offer(GameState.UpdateVersionDlg, () => ++greetings > 0, false);
        TimeManager.Skip(TimeSpan.FromDays(1));
        game.App.Run(10);
        // With a lost reply the greeting must still be missing after 10 s and come within 45 s.
        // Without one it is there after 10 s, and the rest of the run lasts 0 s.
        Assert.Equal(seconds > 10 ? 0 : 1, greetings);
        game.App.Run(seconds - 10);
        Assert.Equal(1, greetings);
    }

    /// <param name="isCounted">Whether the first frame is as long as the sleep, as on some systems.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ADeviceThatHasSleptGoesOnWhereItWas(bool isCounted)
    {
        GoHome();
        var (before, night) = (Ui.OpenStates.ToList(), TimeSpan.FromHours(14));
        // Either one frame lasts all 14 hours, or the device's clock jumps with no frame to count
        // it.
        if (isCounted) game.App.Step((float)night.TotalSeconds);
        else game.App.Clock.Offset += night;
        game.App.Run(5);
        game.App.RunUntilIdle();

        Assert.Equal(game.App.Clock.Now.DateTime, TimeManager.Now, TimeSpan.FromSeconds(2));
        // One more screen may have opened on waking, but no pile of them.
        Assert.InRange(Ui.OpenStates.Except(before).Count(), 0, 1);
        GoodsCheck.CompareWithServer(game.App);
    }

    /// <summary>
    /// Removes what runs on between two readings, such as countdowns, and white space: "3h 20m
    /// left" becomes "left".
    /// </summary>
    [GeneratedRegex(@"\d+ ?[dhms]\b|\d+:\d+|\s")]
    private static partial Regex TimeLeft();

    private static void AssertSame(List<string> fresh, List<string> leftOpen)
    {
        // Compares as sets, so the order of rows and repeated rows make no difference.
        var missing = fresh.Except(leftOpen).Select(row => $"Only after a start: {row}");
        var outdated = leftOpen.Except(fresh).Select(row => $"Only when left open: {row}");
        Assert.Equal("", string.Join('\n', missing.Concat(outdated)));
    }

    /// <summary>Closes the pop-ups that greet a player.</summary>
    private void GoHome()
    {
        game.App.Run(2);
        do
        {
            // Works on a copy, as hiding changes the open states. The loop repeats because another
            // pop-up can follow once these are closed.
            foreach (var state in Ui.OpenStates.Where(state => state != GameState.MyWorld).Reverse().ToList()) Ui.HideUI(state);
            if (!Ui.IsOpenPanel(GameState.MyWorld)) Ui.ShowUI(GameState.MyWorld);
            game.App.RunUntilIdle();
            game.App.Run(1);
        }
        while (Ui.OpenStates.Except(homeScreens).Any());
    }

    private void UseUpTheDay()
    {
        var habits = new PlayerHabits("uses up the day", Models: 1, Videos: 8, HasMonthCard: true, []);
        using var economy = new EconomyGame(game.App, habits);
        new SimulatedPlayer(habits).PlayDay(economy);
        GoHome();
    }

    private void PassMidnight()
    {
        var now = TimeManager.Now;
        // At 20:00 this skips 3 h 58 min 30 s to 23:58:30. The 180 frames of one second then end
        // at 00:01:30, so midnight falls in ordinary play.
        TimeManager.Skip(now.Date.AddDays(1).AddSeconds(-SecondsAfterMidnight) - now);
        for (var second = 0; second < 2 * SecondsAfterMidnight; second++) game.App.Step(1);
        game.App.RunUntilIdle();
    }

    private List<string> LookAround()
    {
        GoHome();
        var player = PlayerDataManager.Instance;
        return
        [
            .. GoodItemsManager.Instance.GetAllNeedsSynGoodsList().Select(type => $"{type}: {player.GetGoods(type)}"),
            .. OverallActivityManager.Instance.ActivitiesInOrder().Select(activity => $"{activity.Kind}: {activity.WantsAttention}"),
            .. homeScreens.SelectMany(screen => ReadAfter(screen, () => { })),
        ];
    }

    /// <summary>The texts and red dots of a screen some time after it was opened.</summary>
    private List<string> ReadAfter(GameState state, Action wait)
    {
        // My world is already open after GoHome.
        if (state != GameState.MyWorld) game.Open(state);
        game.App.Run(2);
        wait();
        game.App.Run(1);
        var screen = Ui.GetObjByGameState(state)!;
        List<string> rows =
        [
            .. screen.GetAllBelow<Text>().Select(text => $"{state}/{text.Owner.Name}: {TimeLeft().Replace(text.Text, "")}"),
            .. screen.GetAllBelow<Graphic>().Select(graphic => graphic.Owner).Where(item => item.Name.Contains("Dot"))
                .Select(dot => $"{state}/{dot.Parent?.Name}/{dot.Name}"),
        ];
        // The rows are complete by now, so closing the screen cannot change them.
        GoHome();
        return rows;
    }
}
