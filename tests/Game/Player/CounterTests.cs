/*
 * Drives the player's counters, allowances, goods and profile by setting the clock or a stored
 * value, calling the player or a manager, and reading the result back. Player, Store, SetNow and
 * Finish come from the SmallWorld base, so the tests need no setup of their own. The order of
 * steps matters: a count is changed first, then time is moved, then the count is read or the
 * minute event is raised. Managers reached through Instance share the player's state with the
 * calls on Player.
 */
using Brenvale.Engine;
using Brenvale.Game.Assets;

namespace Brenvale.Game.Tests.Player;

public sealed class CounterTests : SmallWorld
{
    [Fact]
    public void ADailyCountOfAnotherDayReadsAsNothing()
    {
        // The clock stands five minutes past midnight, while the stored text holds the day before
        // and the count 4. Since the date part differs from today, the add starts from zero and
        // writes 1 under the new date instead of 5.
        SetNow(new DateTime(2025, 3, 7, 0, 5, 0));
        Store.SetString("DailyAdLevelCompleteNumKey", "2025/3/6_4", KeyStore.Account);
        Player.AddDailyFinishNewLevelCount(1);
        Assert.Equal("2025/3/7_1", Store.GetString("DailyAdLevelCompleteNumKey", "", KeyStore.Account));
    }

    /// <summary>
    /// Three shares use up the limit, so the next day grants three again. Two shares leave one
    /// over, and that single share is what the next day still has: an unfinished limit is carried
    /// on, not refilled.
    /// </summary>
    [Theory]
    [InlineData(3, 3)]
    [InlineData(2, 1)]
    public void TheShareLimitRestartsOnlyAfterItWasReached(int monday, int tuesday)
    {
        for (var i = 0; i < monday; i++) Assert.True(Player.SetPuzzleResultShareCount());
        var now = TimeManager.Now;
        // Setting the clock back a day must not give shares, even in the row where one is left.
        SetNow(now.AddDays(-1));
        Assert.False(Player.CheckPuzzleResultShare());
        SetNow(now.AddDays(1));
        // Five tries are more than the limit, so the count shows where it ends. The && keeps a
        // share from being booked when the check has already refused it.
        Assert.Equal(tuesday, Enumerable.Range(0, 5).Count(_ => Player.CheckPuzzleResultShare() && Player.SetPuzzleResultShareCount()));
    }

    /// <summary>
    /// Init runs a second time, as at a new start. With 0 hours it is still day 1, and the coin
    /// rewards stay at 10 - 1 = 9. After 25 hours the date must have changed whatever the time of
    /// day was, so the day becomes 2 and the rewards are back at 10.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 9)]
    [InlineData(25, 2, 10)]
    public void ALaterStartBeginsANewDayForAdsAndAttribution(int hours, int day, int adCoins)
    {
        Player.AddAdGetCoinCount(-1);
        Player.SetAfData(addInterAd: 1, addRewardAd: 1, addFinish: 1);
        TimeManager.Skip(TimeSpan.FromHours(hours));
        Player.Init();

        Assert.Equal((day, day > 1, adCoins), (Player.GetDay(), Player.GetFirstOpen(), Player.GetAdGetCoinCount()));
        // Totals survive the change of day, while the counts of the current day fall to 0. The
        // expected value is therefore 1 on day 1 and 0 on day 2.
        var (counts, ofToday) = (Player.AfData, day > 1 ? 0 : 1);
        Assert.Equal((1, 1, 1), (counts.InterAdCount, counts.RewardAdCount, counts.FinishLevelCount));
        Assert.Equal(
            (ofToday, ofToday, ofToday), (counts.CurrentInterstitialAdCount, counts.CurrentRewardAdCount, counts.FinishCurrentPuzzleCount));
    }

    [Fact]
    public void EachAllowanceOfTheDayCanBeSetByItself()
    {
        // A value of -1 means that this count is left as it is. The pair goes from (4, 5) to (4,
        // 2) and then to (7, 2).
        Player.SaveAdLotteryGetCoin(4, 5);
        Player.SaveAdLotteryGetCoin(-1, 2);
        Assert.Equal((4, 2), (Player.AdGetCoinCount, Player.LotteryGetCoinCount));
        Player.SaveAdLotteryGetCoin(7, -1);
        Assert.Equal((7, 2), (Player.AdGetCoinCount, Player.LotteryGetCoinCount));
    }

    [Fact]
    public void MidnightRestoresTheCoinRewardsOfAGameThatStaysOpen()
    {
        // Unlike a new start, nothing calls Init here. The minute event alone has to notice the
        // new date: raised on the same day it keeps 10 - 4 = 6, raised a day later it restores 10.
        Player.AddAdGetCoinCount(-4);
        TimeManager.OnMinutesChange.Raise(TimeManager.Now);
        Assert.Equal(6, Player.AdGetCoinCount);

        TimeManager.Skip(TimeSpan.FromDays(1));
        TimeManager.OnMinutesChange.Raise(TimeManager.Now);
        Assert.Equal(10, Player.AdGetCoinCount);
    }

    /// <summary>
    /// The limit is inclusive: 335 hours away are too few, 336 hours are exactly fourteen days and
    /// count. The server's time is passed in with true, and it also becomes the new last start.
    /// </summary>
    [Theory]
    [InlineData((14 * 24) - 1, false)]
    [InlineData(14 * 24, true)]
    public void TwoWeeksAwayMakeAReturningPlayer(int hours, bool isReturning)
    {
        var start = new DateTime(2025, 3, 7);
        Player.SetLastGameStartUpTime(start);
        Player.OnServerTime(true, start.AddHours(hours));
        Assert.Equal((isReturning, start.AddHours(hours)), (Player.IsReturnPlayer, Player.GetLastGameStartUpTime()));

        // Without a server time the device clock is used. The last start now lies two days ahead
        // of it, so that later date is kept and the player does not count as returning, also in
        // the row that had just set the flag.
        var later = TimeManager.Now.Date.AddDays(2);
        Player.SetLastGameStartUpTime(later);
        Player.OnServerTime(false, default);
        Assert.Equal((false, later), (Player.IsReturnPlayer, Player.GetLastGameStartUpTime()));

        // Once the clock has passed the stored start, the start is moved forward again.
        SetNow(later.AddDays(1));
        Player.OnServerTime(false, default);
        Assert.Equal(later.AddDays(1), Player.GetLastGameStartUpTime());
    }

    [Fact]
    public void RestoringFullAccessUnlocksItsLevelsAndKeepsTheStoredList()
    {
        // The list holds a part that is no number. Restoring must get past it, charge or pay no
        // coins, and leave the text exactly as it was.
        Store.SetString("unLockDiamondLevelIds", "60_x");
        var coins = Player.GetGoods(GoodsType.Coin);
        Player.UpdateFullAccessData(isRestore: true);
        Assert.Equal(coins, Player.GetGoods(GoodsType.Coin));
        Assert.True(Player.UnlockKey((PuzzleName)22).IsSet && Player.GetIsUnlocked((PuzzleName)60));
        Assert.Equal("60_x", Player.GetUnlockDiamondLevelIds());
    }

    /// <summary>
    /// A count of 100,000,000 is still possible; one more sets the flag with reason 2. The server
    /// has the last word in both directions: its code 2 lifts the flag from the same count, and its
    /// code 1 flags a player with 5 diamonds, with reason 201.
    /// </summary>
    [Theory]
    [InlineData(100_000_000, 0, false, -1)]
    [InlineData(100_000_001, 0, true, 2)]
    [InlineData(100_000_001, 2, false, -1)]
    [InlineData(5, 1, true, 201)]
    public void ImpossibleCountsSetTheCheatFlagAndTheServerOverrulesIt(int diamonds, int serverCode, bool isFlagged, int reason)
    {
        var cheats = AntiCheatingManager.Instance;
        cheats.ResetDataFromServer();
        Player.SetGoods(GoodsType.Diamond, diamonds);
        cheats.ServerCheatCode = serverCode;
        Assert.Equal((isFlagged, reason), (Player.TryShowCheatNotice(), cheats.GetCheatPlayerReasonCode()));
    }

    [Fact]
    public void KindsThatTheServerDoesNotKeepChangeAtOnceWithinTheirLimits()
    {
        // No game loop runs here, so the callbacks have to come during the calls. The first gain
        // stops at 999,999,999 instead of passing it, the second is accepted although nothing
        // fits, and -1 is refused.
        const GoodsType kind = GoodsType.FortuneTicket;
        List<bool> heard = [];
        Player.SetGoods(kind, 999_999_994);
        foreach (var gain in new[] { 10, 10, -1 }) Player.AddGoods(kind, gain, callBack: heard.Add);
        Assert.Equal(999_999_999, Player.GetGoods(kind));

        Player.SetGoods(kind, 20);
        // A price of 30 against 20 is reported as paid and leaves 0, not -10. A price of 0 also
        // counts as paid, and -1 is refused. The list holds three answers for the gains, then
        // three for the prices.
        foreach (var price in new[] { 30, 0, -1 }) Player.CostGoods(kind, price, result => heard.Add(result.IsPaid));
        Assert.Equal(0, Player.GetGoods(kind));
        Assert.Equal([true, true, false, true, true, false], heard);
    }

    [Fact]
    public void AGoodsTeamSkipsBadPairsAndReachesEachOwner()
    {
        // Ids and counts are paired by position, seven ids against six counts. The count x is no
        // number and the last id has no partner, so such pairs are dropped without shifting the
        // others. Of the three that remain, 100 and 10 make the 110 coins and the third sets the
        // frame for both kinds of player.
        var items = GoodsTeams.Parse(new() { RewardIds = "2_9999_5_503_3_0_3", RewardsCounts = "100_5_10_1_x_7" });
        foreach (var item in items) GoodsTeams.Grant(item.Type, item.Count, 0);

        Assert.Equal((3, 110), (items.Count, Player.GetGoods(GoodsType.Coin)));
        Assert.Equal((PlayerIconBg.IconBg21, PlayerIconBg.IconBg21), (Player.GetPlayerIconBg(true), Player.GetPlayerIconBg(false)));
    }

    [Fact]
    public void AWonFrameIsCountedOnceAndShowsARedDotUntilItIsSeen()
    {
        var heads = PlayerHeadManager.Instance;
        // Both updates have to come first: they bring the stored counts of seen heads and frames
        // up to date, so that no dot shows at the start.
        Player.UpdatePlayerIcon();
        Player.UpdatePlayerIconBg();
        Assert.False(heads.IsShowRedPoint());
        foreach (var seen in new[] { "playerIconCountKey", "playerIconBgCountKey" })
        {
            // A stored count one below the real one stands for one new item. It is put back at the
            // end of the pass, or the next key would find the dot already lit and prove nothing.
            var all = Store.GetInt(seen);
            Store.SetInt(seen, all - 1);
            Assert.True(heads.IsShowRedPoint());
            Store.SetInt(seen, all);
        }

        // The same frame is won twice, yet the stored count must be 1. Removing the frame
        // afterwards has to take the dot away as well.
        Player.SetF1HeadBgUnlockState(true, "IconBg03");
        Player.SetF1HeadBgUnlockState(true, "IconBg03");
        Assert.True(heads.IsShowRedPoint() && Store.GetBoolean("f1HeadBgUnLockStateKey"));
        Assert.Equal(1, Player.GetStoredFrameCount());

        Player.RemovePlayerIconBgUnlock("IconBg03");
        Assert.False(heads.IsShowRedPoint());
        Assert.All(heads.Heads, head => Assert.NotNull(heads.GetPlayerHeadSpriteById(head.HeadId)));
    }

    [Fact]
    public void AFrameOfEachRankListCanBeWornAgainOnceItWasWon()
    {
        (string Frame, Action<bool, string> Win)[] lists =
        [
            ("IconBg03", Player.SetF1HeadBgUnlockState), ("IconBg13", Player.SetAroundWorldHeadBgUnlockState),
            ("IconBg18", Player.SetPuzzleModelHeadBgUnlockState),
        ];
        // The frames are checked as locked before the first win, so that the later check cannot
        // pass through a frame that was open from the start.
        Assert.All(lists, list => Assert.False(Player.GetRankFrameIsUnlocked(list.Frame)));
        foreach (var (frame, win) in lists) win(true, frame);
        Assert.All(lists, list => Assert.True(Player.GetRankFrameIsUnlocked(list.Frame)));
    }

    [Fact]
    public void EachChangeOfNameHeadFrameAndCardIsToldAtOnce()
    {
        // The name is set before anyone listens, so Ada's own change is not in the list. The
        // handlers read the player rather than an argument, which proves that the new value is
        // stored before the event is raised. Head and name share one event: the icon gives
        // AdaIcon05, the name then BobIcon05.
        List<string> shown = [];
        Player.SetPlayerName("Ada");
        Player.HeadChanged.Add(() => shown.Add(Player.GetPlayerName() + Player.GetPlayerIcon()));
        Player.FrameChanged.Add(() => shown.Add($"{Player.GetPlayerIconBg(isVip: true)}"));
        Player.CardChanged.Add(() => shown.Add($"{Player.GetPlayerCardVal()}"));
        Player.SetPlayerIcon(PlayerIcon.Icon05);
        Player.SetPlayerName("Bob");
        Player.SetPlayerIconBg(PlayerIconBg.IconBg03, isVip: true);
        Player.SetPlayCardKey(7);
        Assert.Equal(["AdaIcon05", "BobIcon05", "IconBg03", "7"], shown);
    }

    [Fact]
    public void OthersSeeHowFarThePlayerHasCome()
    {
        // The counts 5, 4 and 6 differ so that swapped fields would show.
        Finish(20, 21, 50);
        Player.UnlockKitLevelByKit((Kit)2);
        Player.AddUnlockedCharacterCount(5);
        Player.AddUnlockedHeterochromiaCharacterCount(4);
        Player.AddStoredFrameCount(6);
        Player.SetPlayerName("Ada");
        Player.SetPlayerIcon(PlayerIcon.Icon05);
        // Both frames are set, and the report must carry the one that is not for members.
        Player.SetPlayerIconBg(PlayerIconBg.IconBg02, isVip: false);
        Player.SetPlayerIconBg(PlayerIconBg.IconBg03, isVip: true);

        var seen = ProgressReport.Of(Player);

        Assert.Equal(("Ada", "Icon05", "IconBg02"), (seen.name, seen.avatar, seen.avatarFrame));
        Assert.Equal((3, 2307, 1, 1), (seen.modes, seen.completePercent, seen.unlockSuit, seen.unlockSSRSuit));
        Assert.Equal((5, 4, 6, 8), (seen.roleCount, seen.secRoleCount, seen.headIcons, seen.heads));
    }

    /// <summary>
    /// Being shown and being stored are separate. SmallHouse stays stored although the Windmill is
    /// shown, while NoSuchLevel and None are replaced in the store too. DutchCottage is kept in
    /// both.
    /// </summary>
    [Theory]
    [InlineData("SmallHouse", "SmallHouse", PuzzleName.Windmill)]
    [InlineData("NoSuchLevel", "Windmill", PuzzleName.Windmill)]
    [InlineData("None", "Windmill", PuzzleName.Windmill)]
    [InlineData("DutchCottage", "DutchCottage", PuzzleName.DutchCottage)]
    public void OnlyAWorldThatCannotBeShownGivesWayToTheWindmill(string chosen, string stored, PuzzleName shown)
    {
        var world = PlayerWorldManager.Instance;
        // The transform is saved before the world is chosen, because the choice has to discard it.
        world.SaveTargetWorldTransform(new SceneObject("Model"));
        world.SetCurrentPlayerWorldName(chosen);

        // Makes sure that the last row tests what it should: a level that is not downloaded yet
        // can still be chosen.
        Assert.False(AssetProvider.IsLevelDownloaded(PuzzleName.DutchCottage));
        Assert.Equal((shown, stored), (world.GetCurrentPlayerWorldPuzzleName(), world.GetSmallHouseSceneName()));
        Assert.False(world.CustomWorldTransformIsSaved());
    }
}
