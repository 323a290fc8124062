/*
 * Checks how GameReleaseManager holds new content back until the server's time has passed the
 * release date and the game has started again. The release is remembered twice, as a device flag
 * in Settings and as a number in the account's user data. Start opens an app on the same data
 * folder, so disposing one app and starting another plays a restart that keeps stored values. One
 * test looks instead at the order of pop-ups and tabs, which comes from a config table.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Tests.Framework;

public sealed class GameReleaseTests : IDisposable
{
    private const string DeviceFlag = "GameReleaseSwitch_201_local";
    private readonly string data = Directory.CreateTempSubdirectory("release-").FullName;
    private App app;

    public GameReleaseTests() => app = Start();

    private static GameReleaseManager Gate => GameReleaseManager.Instance;

    public void Dispose()
    {
        app.Dispose();
        Directory.Delete(data, true);
    }

    [Fact]
    public void NewContentComesWithTheStartAfterTheOneThatSawItsDatePass()
    {
        Gate.Init();
        // Neither call may set the flag: the first time equals the release date without lying
        // after it, and the second is far later but comes with false.
        Gate.NoteServerTime(true, Gate.GetLocalZoneDate());
        Gate.NoteServerTime(false, DateTime.MaxValue);
        Assert.False(app.Get<Settings>().Has(DeviceFlag));

        Gate.NoteServerTime(true, Gate.GetLocalZoneDate().AddSeconds(1));
        // One second past the date the flag is stored, yet the running game keeps its 240, 376 and
        // 437 ids; after the restart each of these lists has one more.
        Assert.False(Gate.GetCurVerGameRelease());
        Assert.Equal((240, 376, 437),
            (Gate.GetSecondWorldCityArray().Length, Gate.GetThemeArray().Length, Gate.GetAchieveDataArray().Length));
        Assert.Equal(1, UserDataManager.Instance.GetInt("GameReleaseSwitch_201"));

        app.Dispose();
        app = Start();
        Gate.Init();
        Assert.True(Gate.GetCurVerGameRelease());
        Assert.Equal((241, 377, 438),
            (Gate.GetSecondWorldCityArray().Length, Gate.GetThemeArray().Length, Gate.GetAchieveDataArray().Length));
    }

    [Fact]
    public void NoIdIsListedTwice()
    {
        Assert.Equal(197, Gate.GetCityArray().Length);
        foreach (var ids in new[] { Gate.GetCityArray(), Gate.GetSecondWorldCityArray(), Gate.GetThemeArray(), Gate.GetAchieveDataArray() })
            Assert.Equal(ids.Length, ids.Distinct().Count());
    }

    [Fact]
    public void AReleaseThatTheAccountKnowsReachesThisDevice()
    {
        UserDataManager.Instance.SetInt("GameReleaseSwitch_201", 1);
        Gate.SaveGameVerData();
        Assert.Equal(1, app.Get<Settings>().GetInt(DeviceFlag));
    }

    [Fact]
    public void AnUnreadableDateCountsAsNotReleased()
    {
        // A date that can't be parsed must neither throw nor release, even with a server time in
        // 2100.
        LocalModelManager.Instance.GameReleaseConfig_ActivityItem.GetBeanById(1)!.ReleaseDate_android_gp = "soon";
        Gate.Init();
        Gate.NoteServerTime(true, new DateTime(2100, 1, 1));
        Assert.False(app.Get<Settings>().Has(DeviceFlag));
    }

    [Fact]
    public void PopUpsAndTabsFollowTheTable()
    {
        var rows = LocalModelManager.Instance.GameReleaseConfig_CurVerPopList.GetAllBeans();
        // PopId 1 gets order 99 and PopId 2 gets 98, so sorting by PopOrder runs against the ids
        // and shows which column decides.
        foreach (var row in rows) row.PopOrder = 100 - row.PopId;
        Assert.Equal(
            [OverallActivityType.ChallengeStar, OverallActivityType.Championships, OverallActivityType.Adventure],
            Enumerable.Range(1, 3).Select(place => Gate.GetOverAllActivityTypeDic()[place]));
        Assert.Equal(OverallActivityType.Troy, Gate.GetOverAllActivityTypeDic().MaxBy(place => place.Key).Value);
        // Single makes sure that just one row had this type. Without that row WorkShop moves to
        // the last place, behind Troy.
        rows.Single(row => row.PopType == (int)PopWindowType.WorkShop).PopType = 0;
        Assert.Equal(OverallActivityType.WorkShop, Gate.GetOverAllActivityTypeDic().MaxBy(place => place.Key).Value);

        var (main, myWorld) = (new List<GameState>(), new List<GameState> { GameState.MyWorld });
        // MyWorld was in its list beforehand and must stay in front of the panels.
        Gate.SetPopWindowSort(main, myWorld);
        Assert.Equal([GameState.ExchangeKitPanel, GameState.ExchangeCharactorPanel, GameState.ChallengeStarPublicPanel], main.Take(3));
        Assert.Equal([GameState.MyWorld, GameState.ExchangeKitPanel, GameState.ChallengeStarPublicPanel], myWorld.Take(3));
        Assert.DoesNotContain(GameState.InvitePanel, main);
        Assert.Contains(GameState.InvitePanel, myWorld);
        Assert.DoesNotContain(GameState.TamberloPopPanel, main);

        KitSettings.Channel = "cnArm";
        Gate.SetPopWindowSort(main, myWorld);
        Assert.Contains(GameState.TamberloPopPanel, main);
    }

    private App Start() => new(new AppOptions { ContentFolder = TestContent.Folder, DataFolder = data });
}
