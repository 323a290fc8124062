/*
 * Follows the key count of stair events through its sources: finished city levels, diamonds and
 * the start of a new day. The tests set the count by differences, since ChangeUpStairKeyCount adds
 * to what is held, and they move the clock with TimeManager.Skip before FreshTicketByDate books
 * the new day. Limits for earning and buying belong to a day, so a test has to use them up before
 * it can show that the next day resets them.
 */
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Tests.Activities;

/// <summary>How the player gets keys for the levels of stair events.</summary>
public sealed class StairKeyTests : StairEventTest
{
    [Fact]
    public void CityLevelsAndDiamondsBringKeysUpToTheDaysLimits()
    {
        var stairs = (StairEvent)Open(Troy);
        // Open has brought the 300 keys of the day, so this leaves none, and Start has to offer
        // ways to get keys instead of a level.
        stairs.ChangeUpStairKeyCount(-300);
        SetDiamonds(60);
        Click("Start");
        Click("PlayBtn");
        Settle(1);
        Assert.True(UIManager.Instance.IsOpenPanel(GameState.MainUI));

        var hand = new LevelHand(Game.App);
        // A replay earns keys, too: this one win brings 50.
        hand.Start(PuzzleName.Windmill, new() { IsReplay = true });
        hand.FinishLevel();
        PuzzleManager.Instance.ExitBattle();
        Settle(3);
        Assert.Equal(50, stairs.GetHadKeyCount());
        // Calls 2 to 4 follow the level that was really played. At 50 keys each, the third win
        // reaches 150, and the fourth brings nothing because the day's limit is met.
        for (var level = 2; level <= 4; level++) StairEvent.OnCityLevelFinished();
        Assert.Equal((150, false), (stairs.GetHadKeyCount(), stairs.CanEarnKeys));

        Hub.OpenOverallActivityUI(stairs.Kind);
        Settle();
        stairs.ChangeUpStairKeyCount(-150);
        // The numbers are the diamonds left after each purchase: 60, then 50, 30 and 0. The price
        // therefore rises from 10 to 20 to 30 while each purchase brings 150 keys.
        foreach (var diamonds in new[] { 50, 30, 0 })
        {
            Click("Start");
            Click("BuyBtn");
            Click("YesBtnObj");
            Settle(2);
            Assert.Equal((150, diamonds), (stairs.GetHadKeyCount(), Player.GetGoods(GoodsType.Diamond)));
            // The bought keys are taken away again, since Start offers keys only to a player who
            // lacks them.
            stairs.ChangeUpStairKeyCount(-150);
            Settle(2);
        }

        Assert.False(Game.App.World.FindComponent<StairStart>()!.Get<Engine.Button>()!.Interactable);
        Ui.ShowUI(GameState.TroyExChangeKeyDialog);
        Settle();
        Assert.Equal(Texts.Get(TextId.TicketsSoldOut), Panel<StairKeyExchange>(GameState.TroyExChangeKeyDialog).InfoText.Text);
        Ui.HideUI(GameState.TroyExChangeKeyDialog);
        // One day later the keys are back at 300, earning is possible again and the count of
        // purchases is 0.
        TimeManager.Skip(TimeSpan.FromDays(1));
        stairs.FreshTicketByDate();
        Assert.Equal((300, true, 0), (stairs.GetHadKeyCount(), stairs.CanEarnKeys, stairs.GetTodayBuyTicketCount()));
    }

    /// <param name="afterOne">The keys of the next day when one was left.</param>
    /// <param name="afterMany">The keys of the next day when 400 were left: some events let the player keep them.</param>
    [Theory]
    [InlineData(Dinosaurs, 300, 400)]
    [InlineData(Troy, 300, 300)]
    [InlineData(ChangAn, 300, 300)]
    [InlineData(Christmas, 2, 2)]
    [InlineData(WorldTour, 2, 400)]
    public void ANewDayRefillsTheKeysOnce(PuzzleLevelEnterType route, int afterOne, int afterMany)
    {
        UnlockStairs();
        var stairs = TimedActivities.Of(route)!;
        Run(stairs.OpenStateType);
        foreach (var (left, next) in new[] { (1, afterOne), (400, afterMany) })
        {
            // Today is booked before the count is set. Otherwise a refill that is still due could
            // later be mistaken for that of the next day.
            stairs.FreshTicketByDate();
            stairs.ChangeUpStairKeyCount(left - stairs.GetHadKeyCount());
            stairs.AddTodayBuyTicketCount(1);
            TimeManager.Skip(TimeSpan.FromDays(1));
            // The second visit on the same day must change nothing. Troy with 1 key left goes to
            // 300 and stays there, while the dinosaurs' 400 are kept, because their refill does
            // not lower a higher count.
            for (var visit = 0; visit < 2; visit++) stairs.FreshTicketByDate();
            Assert.Equal((next, 0), (stairs.GetHadKeyCount(), stairs.GetTodayBuyTicketCount()));
        }
    }

    [Fact]
    public void ThePacksWithKeysAreSoldInTheLastDays()
    {
        UnlockStairs();
        var (dinosaurs, worldTour) = (ClimbTowerFastFuriousActivityManager.Instance, ClimbTowerAroundWorldActivityManager.Instance);
        AssertSoldInLastDays(8, dinosaurs, dinosaurs.IsShowSpeedUpPackage);
        AssertSoldInLastDays(14, worldTour, worldTour.IsShowSpeedUpPackage);

        static void AssertSoldInLastDays(int days, StairActivity stairs, Func<bool> isSold)
        {
            Run(stairs.OpenStateType);
            // The end is placed one minute on either side of the limit: with 8 days and 1 minute
            // left nothing is sold, with 1 minute less than 8 days the pack is there.
            SetEnd(TimeManager.Now.AddDays(days).AddMinutes(1));
            Assert.False(isSold());
            SetEnd(TimeManager.Now.AddDays(days).AddMinutes(-1));
            Assert.True(isSold());

            void SetEnd(DateTime end) =>
                Hub.GetActivityOpenStateData(stairs.OpenStateType)!.endTime = U2TimeUtils.ConvertDateTimeToInt(end);
        }
    }

    [Fact]
    public void WhoHoldsAllKeysIsToldSoAndPaysNothing()
    {
        var stairs = Open(Troy);
        SetDiamonds(60);
        // The player already holds the 300 keys that Open brought. Both ways to buy are tried, and
        // neither may change the keys or take from the 60 diamonds.
        stairs.BuyKeys(10, scene: 0);
        new StairEntry(Troy, stairs).BuyKey(10, () => { });
        Settle(1);
        Assert.Equal((300, 60), (stairs.GetHadKeyCount(), Player.GetGoods(GoodsType.Diamond)));
        Click("CommonDialog/YesBtnObj");
    }
}
