/*
 * Checks the player's data about levels, cities and kits by calling the managers directly, without
 * a server. The SmallWorld base fills the config tables with a handful of rows and logs in before
 * each test, so the numbers expected here come from those rows: change a row there and the counts,
 * fractions and orders here change too. Tests mostly set state through Player or Finish, then read
 * it back through another query. Those about saved records also reload from Store to show that the
 * state outlives memory.
 */
using Brenvale.Engine.Tests;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Store;

namespace Brenvale.Game.Tests.Player;

public sealed class LevelAndKitTests : SmallWorld
{
    /// <summary>
    /// Kit 2 consists of small levels 50 and 51 and big level 52, and theme 3 shows it.
    /// </summary>
    private const Kit CoinKit = (Kit)2;

    /// <summary>
    /// All rows have seven pieces, so the price differs by mode and rarity alone.
    /// </summary>
    [Theory]
    [InlineData(PlayMode.PlayMode_Diamond, RarityLevel.R, 3)]
    [InlineData(PlayMode.PlayMode_Diamond, RarityLevel.SR, 5)]
    [InlineData(PlayMode.PlayMode_Diamond, RarityLevel.SSR, 10)]
    [InlineData(PlayMode.PlayMode_Diamond, RarityLevel.SP, 14)]
    [InlineData(PlayMode.PlayMode_Pay, RarityLevel.R, 1400)]
    [InlineData(PlayMode.PlayMode_Ad, RarityLevel.R, 1)]
    [InlineData(PlayMode.PlayMode_Gacha, RarityLevel.SP, 0)]
    public void ThePriceFollowsPiecesAndRarity(PlayMode mode, RarityLevel rarity, int price) =>
        Assert.Equal(price, new LevelRows().Read(new() { Id = 9, PieceNum = 7, PlayMode = (int)mode, RarityLevel = (int)rarity }).PayNum);

    /// <summary>
    /// -2000 marks a value that could not be read. Full-width digits and commas are accepted, so
    /// the first photo gives z = 3. One bad number spoils its whole group: "1,x,3" loses its
    /// readable z as well, and a rotation of three numbers instead of four falls back too.
    /// </summary>
    [Theory]
    [InlineData("1,2,3,4,5", "１，2, 3;0,0,0,1", true, 3, 1)]
    [InlineData("1,2,3", "1,2,3", false, 3, -2000)]
    [InlineData("1,2,x,4", "1,x,3;0,0,1", false, -2000, -2000)]
    public void MalformedCameraColumnsFallBack(string border, string photo, bool hasLimit, float z, float w)
    {
        var level = new LevelRows().Read(new() { Id = 9, CameraMovePosBorder = border, PhotoCameraPostion = photo });
        Assert.Equal((hasLimit, z, w), (level.HaveLevelLimitPos, level.PhotoCameraPosition.Z, level.PhotoQuaternion.W));
    }

    /// <summary>
    /// Cities 2 and 3 both list level 50, and the first wins. Once it is finished the answer is
    /// None, not city 3.
    /// </summary>
    [Fact]
    public void ACoinKitLevelBelongsToTheFirstCityThatListsItUntilItIsFinished()
    {
        var level = (PuzzleName)50;
        Player.SyncCoinKitInfo();
        Assert.Equal(City.Kyoto, Player.GetPuzzleCity(level));

        Finish(50);
        Player.SyncCompleteLevelCoinKitInfo(level);
        Assert.Equal(City.None, Player.GetPuzzleCity(level));
    }

    [Fact]
    public void RemovingAdsUnlocksAdLevelsOnly()
    {
        Player.UpdateRemoveAdData();
        Assert.True(Player.GetIsUnlocked((PuzzleName)22) && Player.IsShieldInterstitial());
        Assert.False(Player.GetIsUnlocked((PuzzleName)31));
    }

    /// <summary>
    /// The card opens level 22 through GetIsUnlockIncludeVip, while GetIsUnlocked stays false:
    /// membership is kept apart from the player's own unlocks, so nothing has to be taken back when
    /// it ends.
    /// </summary>
    [Fact]
    public void AMonthCardOpensAdLevelsOnly()
    {
        var (ad, paid) = ((PuzzleName)22, (PuzzleName)31);
        Assert.False(Player.GetIsUnlockIncludeVip(ad));
        VipDataManager.Instance.BuyMonthCardSuccess();
        Assert.Equal((true, false), (Player.GetIsUnlockIncludeVip(ad), Player.GetIsUnlockIncludeVip(paid)));
        Assert.False(Player.GetIsUnlocked(ad));
    }

    [Fact]
    public void UnlockingAKitCountsItOnce()
    {
        var (news, kits) = (0, 0);
        Player.NewLevelUnlocked.Add(_ => news++);
        Player.KitUnlocked.Add(_ => kits++);
        Player.UnlockKitLevelByKit(CoinKit);
        // Level 50 is open already, so this repeat must add nothing. Both events end at 2,
        // matching small levels 50 and 51, while the kit itself counts once.
        Player.SetUnlockState((PuzzleName)50, true);

        Assert.Equal((2, 2, 1, 1), (news, kits, Player.GetUnlockedThemeCount(), Player.GetUnlockedSSRThemeCount()));
        // The total of 3 includes big level 52. The call fills total before the tuple reads it,
        // because tuple elements are evaluated from left to right.
        Assert.Equal((2, 3), (Player.GetKitLockLevelCountByKit(CoinKit, true, out var total), total));
        Assert.Equal([CoinKit], Player.GetRecentKitList());
    }

    /// <summary>
    /// Level 22 is finished twice: four finishes, three first ones. The progress total of 13 is
    /// every level row in the tables, kit levels included.
    /// </summary>
    [Fact]
    public void OnlyTheFirstFinishCounts()
    {
        var (all, first) = (0, 0);
        Player.LevelFinished.Add(_ => all++);
        Player.LevelFirstFinished.Add(_ => first++);
        Finish(20, 21, 22, 22);

        Assert.Equal((4, 3, 3, 1), (all, first, Player.GetFirstWorldLevelFinishCount(), Player.AfData.FinishCityCount));
        Assert.Equal(new ProgressData(3, 13), Player.MathfProgressData());
        Assert.Equal(0, Player.GetSecondWorldLevelFinishCount());
    }

    /// <summary>
    /// Theme ids are the kit id plus one, so 3, 4, 6 and 8 stand for kits 2, 3, 5 and 7.
    /// </summary>
    [Fact]
    public void TheCatalogueShowsKitsInProgressFirstAndFinishedOnesAfterThoseThatWait()
    {
        Assert.Equal([3, 8, 4, 6], Order());

        Player.UnlockKitLevelByKit((Kit)5);
        Finish(80);
        // Theme 6 is unlocked and unfinished, so it leads; theme 8 lost its one level to
        // Finish(80) and goes last. The recommendations leave out both.
        Assert.Equal([6, 3, 4, 8], Order());
        Assert.Equal([3, 4], Player.GetRecommandThemeDatas().Select(theme => theme.ThemeId));

        Finish(50, 51);
        // Both hold at once, because the small levels 50 and 51 complete the kit while big level
        // 52 is still to be done.
        Assert.True(Player.IsKitComplete(CoinKit) && Player.IsUnlockNotFinish(CoinKit));

        // Running events go before the usual order, so kit 7 leads as theme 8 although it is
        // finished, and it is recommended again.
        Player.PutFirst([new RunningKit(7, new DateTime(2025, 3, 2)), new RunningKit(3, new DateTime(2025, 3, 1))]);
        Assert.Equal([8, 4], Player.GetThemeList().Take(2));
        Assert.Equal([8, 4, 3], Player.GetRecommandThemeDatas().Select(theme => theme.ThemeId));

        static List<int> Order()
        {
            // The order is read from the dictionary's keys, which are out of date until the
            // refresh. The result is a copy, so a later refresh does not change it.
            Player.RefreshThemeData();
            return [.. Player.ThemeDataDic.Keys];
        }
    }

    /// <summary>
    /// Kyoto lists 20, 21, 22 and kit level 50. The last is left out, giving 1 of 3, or 2 of 3 with
    /// addOne. The kit counts 1 of 2, without its big level. A kit that has no row is not complete.
    /// </summary>
    [Fact]
    public void OnlyLevelsOfTheirOwnKindCountForACityOrAKit()
    {
        Finish(20, 50);
        Assert.Equal((1 / 3f, 2 / 3f), (Player.GetPercentCityFinish(City.Kyoto), Player.GetPercentCityFinish(City.Kyoto, addOne: true)));
        Assert.Equal(1 / 2f, Player.GetPercentKitFinish(CoinKit));
        Assert.False(Player.IsKitComplete((Kit)99));
    }

    /// <summary>
    /// With level 50 free, the coin kit takes its first level's mode, although 51 costs something.
    /// The event kit passes over free levels, and as 70 is its sole level, nothing is left but
    /// None.
    /// </summary>
    [Fact]
    public void AnEventsKitIsSoldLikeItsFirstLevelThatCostsSomething()
    {
        foreach (var level in new[] { (PuzzleName)50, (PuzzleName)70 })
            Player.LevelDataDic[level] = Player.LevelDataDic[level] with { PlayMode = PlayMode.PlayMode_Free };
        Assert.Equal((PlayMode.PlayMode_Free, PlayMode.None), (Player.GetPlayModeByKitId(CoinKit), Player.GetPlayModeByKitId((Kit)5)));
    }

    [Fact]
    public void ALevelIsOpenWhileItsCityIs()
    {
        var level = (PuzzleName)31;
        Player.SetUnlockState(level, 1);
        Assert.True(Player.GetIsUnlockLevelAndCity(level));
        // True in this map means that the city is open, despite the map's name.
        Player.CityLockState_map[Third] = false;
        Assert.False(Player.GetIsUnlockLevelAndCity(level));
        Player.SetUnlockState(level, 0);
        Assert.False(Player.GetIsUnlocked(level));
    }

    /// <summary>
    /// Ids of 0 and -1 mean that an event has no kit, and an event that isn't running announces
    /// none.
    /// </summary>
    [Fact]
    public void OnlyKitsThatAnEventHasAreAnnounced()
    {
        var start = new DateTime(2025, 3, 1);
        Assert.Equal([3, 7], RunningKit.Of(true, start, 0, 3, -1, 7).Select(kit => kit.Kit));
        Assert.Empty(RunningKit.Of(false, start, 3));
    }

    [Fact]
    public void RecentKitsKeepFiveOfEachListAndNoKitTwice()
    {
        Player.AddRecentPlayKit((Kit)6);
        Player.AddRecentPlayKit((Kit)9);
        for (var kit = 1; kit <= 6; kit++) Player.AddRecentCollectKit((Kit)kit);
        Player.AddRecentPlayKit((Kit)3);
        Player.RecentRecordKitData.InitData();
        // Collected kits come first, newest first, and kit 1 drops out as the sixth. Played kits
        // 3, 9 and 6 follow, but 3 and 6 are there already, so only 9 is added.
        Assert.Equal([6, 5, 4, 3, 2, 9], Player.GetRecentKitList().Select(kit => (int)kit));

        // A record that breaks off halfway must give an empty list, not an exception during
        // loading.
        Store.SetString("PlayerRecentRecord", "{\"lastCollectKits\":[1", KeyStore.Account);
        Player.RecentRecordKitData.InitData();
        Assert.Empty(Player.GetRecentKitList());
    }

    [Theory]
    [InlineData("""{"Windmill":["Roof"]}""", true)]
    [InlineData("""{"Windmill":[]}""", false)]
    [InlineData("""{"Other":["Roof"]}""", false)]
    [InlineData("{Windmill", false)]
    public void OnlyARecordWithPiecesIsProgress(string record, bool expected)
    {
        Player.SetPuzzleProgress(PuzzleName.Windmill, record);
        Assert.Equal(expected, Player.IsHaveProgress(PuzzleName.Windmill));
    }

    /// <summary>
    /// The first level is entered by its progress and again by its time. Were it listed twice, one
    /// reset would leave a copy behind, and the search would find it instead of the second level.
    /// </summary>
    [Fact]
    public void TowerLevelsAreListedOnceAndForgottenOneByOne()
    {
        var (first, second) = ((PuzzleName)20, (PuzzleName)21);
        Player.SetClimbTowerPuzzleProgress(first, "{}");
        Player.SaveClimbTowerPuzzleTime(first, 3, -1, 2);
        Player.SaveClimbTowerPuzzleTime(second, 12.5f, -1, 2);
        // Both saves pass -1 as their third argument, yet the time left reads 0 and not a negative
        // number.
        Assert.Equal(0f, Player.GetClimbTowerLeftTime());

        Player.ResetClimbTowerPuzzleProgress(first);
        Assert.Equal((true, second), (Player.IsHaveClimbTowerProgress(PuzzleLevelEnterType.ClimbTowerDiversified, out var found), found));

        Assert.False(Player.IsHaveClimbTowerProgress(PuzzleLevelEnterType.ClimbTowerAroundWorld, out _));
        Player.ClearAllSaveClimbTowerPuzzleProgress();
        Assert.False(Player.IsClimbTowerHaveProgress(second));
    }

    [Fact]
    public void ReadingGoodsAndLevelStatesAllocatesNothing()
    {
        Memory.AssertCostsNone(Read);

        // Being static, the function can't capture anything, and the value tuple needs no heap
        // memory, so any allocation measured comes from the getters.
        static void Read() => _ = (
            Player.GetGoods(GoodsType.Coin), Player.GetIsUnlocked((PuzzleName)22), Player.GetFinishStatus((PuzzleName)22),
            Player.GetLevelDataById(22));
    }
}
