/*
 * Starts the whole game through TestGame and checks what GameManager sets up, how it copes with a
 * second start or a failing part, and how it offers updates. Manager looks up the instance anew on
 * each use, so after a second TestGame is built it means the manager of that one. Announcements of
 * versions go in through ReadAnnouncement or come from a local server, and TryShowUpdate tells
 * whether the player gets an offer.
 */
using System.Reflection;
using System.Text.RegularExpressions;
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Tests.Network;

namespace Brenvale.Game.Tests.Framework;

public sealed class StartUpTests : IDisposable
{
    private readonly TestGame game = new();

    private static GameManager Manager => GameManager.Instance!;

    private static bool IsLoading => UIManager.Instance.IsOpenPanel(GameState.Loading);

    public void Dispose() => game.Dispose();

    [Fact]
    public void EverythingStartsWithoutAComplaintAndThePlayerLands()
    {
        Assert.Empty(game.Errors);
        Assert.True(IsLoading);
        // The start waits for the player's data; this signal moves it from loading to the first
        // state, which is why there is no last state yet.
        PlayerDataManager.Instance.DataLoaded.Raise();
        Assert.IsType<SelectLevelState>(GameApp.State.CurrentState);
        Assert.Null(GameApp.State.LastState);
        Assert.True(UIManager.Instance.IsOpenPanel(GameState.MyWorld));

        UIManager.Instance.HideUI(GameState.Loading);
        // A login that starts after loading is hidden must not bring the loading panel back.
        KeepAccountSDKDataManagerNew.Instance!.LoginStarted.Raise(true);
        Assert.False(IsLoading);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void TheManagersThatOthersRelyOnAreSetUp()
    {
        Assert.NotNull(Manager.PoolManager);
        Assert.NotEmpty(PlayerDataManager.Instance.CityOrder);
        Assert.NotEmpty(PopupWindowManager.Instance.Orders);
    }

    [Fact]
    public void EveryManagerWithAnInitMethodIsStarted()
    {
        // The sources are searched as text for calls such as X.Instance.Init, also with ? or ! in
        // between. Longer names that begin with Init count as well.
        var code = string.Concat(Directory.GetFiles(LayerTests.GameFolder(), "*.cs", SearchOption.AllDirectories).Select(File.ReadAllText));
        var started = Regex.Matches(code, @"\b(\w+)\.Instance[?!]?\.Init").Select(call => call.Groups[1].Value);
        // Reflection picks types with a static Instance and a public Init without parameters that
        // they declare themselves and that isn't virtual. Those whose names are missing from the
        // calls found would never be started.
        var managers = typeof(GameStart).Assembly.GetTypes().Where(type =>
            type.GetProperty("Instance", BindingFlags.Public | BindingFlags.Static | BindingFlags.FlattenHierarchy) is not null
            && type.GetMethod("Init", []) is { IsVirtual: false } init && init.DeclaringType == type);
        // The bridges of kits are started by their own methods, and only on their channels.
        Assert.Empty(managers.Where(type => type.BaseType?.Name != typeof(KitBridge<>).Name).Select(type => type.Name).Except(started));
    }

    [Fact]
    public void ASecondAnswerToTheQuestionOfConsentStartsNothingAnew()
    {
        var (states, pools) = (GameApp.State.GetState<State>(StateName.PetHomeState), Manager.PoolManager);
        Manager.Init();
        Assert.Same(states, GameApp.State.GetState<State>(StateName.PetHomeState));
        Assert.Same(pools, Manager.PoolManager);
        var login = KeepAccountSDKDataManagerNew.Instance!.LoginStarted;
        // Taking the handler off once leaves no listener, so the second Init didn't add it again.
        login.Remove(Manager.OnStartLogin);
        Assert.False(login.HasListeners);
    }

    [Fact]
    public void AManagerThatFailsLeavesTheOthersStarting()
    {
        // Without its prefab the step InitPoolManager fails and is logged, yet the login listener
        // is still added.
        using var broken = new TestGame(app => app.Get<AssetStore>().Put<SceneObject>("prefab/Pool/PoolManager", null!));
        broken.App.ExpectError("InitPoolManager");
        Assert.True(KeepAccountSDKDataManagerNew.Instance!.LoginStarted.HasListeners);
    }

    [Fact]
    public void TheFirstSceneLivesOnAndASecondManagerLeaves()
    {
        var first = Manager;
        new SceneObject("Second").Add<GameManager>();
        // The surplus manager is gone only after a frame has passed.
        game.App.Frames(1);
        Assert.Single(game.App.World.FindComponents<GameManager>());
        game.App.Get<Scenes>().Load("PetHome");
        game.App.Frames(2);
        Assert.Same(first, Manager);
        Assert.Single(game.App.World.FindComponents<GameManager>());
        // The panels' root has to survive the scene load together with the manager.
        Assert.NotNull(game.App.World.Find("UIManager"));
        Assert.Equal("PetHome", game.App.Get<Scenes>().Active);
    }

    /// <summary>
    /// Version 201 isn't new and 202 is, so the running game counts as 201. An address without
    /// https is dropped, and text that isn't a JSON object leaves everything at its defaults.
    /// </summary>
    [Theory]
    [InlineData("""{"version":201,"forceupdate":true,"updateUrl":"https://a.b/c"}""", 201, false, true, "https://a.b/c")]
    [InlineData("""{"version":202,"updateUrl":"http://a.b/c"}""", 202, true, false, "")]
    [InlineData("{}", 0, false, false, "")]
    [InlineData("<html>", 0, false, false, "")]
    [InlineData("[]", 0, false, false, "")]
    public void OnlyANewerVersionIsOffered(string text, int version, bool isNew, bool isForced, string address)
    {
        Manager.ReadAnnouncement(text);
        Assert.Equal(
            (version, isNew, isForced, address),
            (Manager.GetUpdateVersionValue(), Manager.GetNewUpdateState(), Manager.GetIsForceUpdate(), Manager.GetUpdateVersionUrl()));
        Assert.Equal(isNew, Manager.TryShowUpdate());
        // An offer is made only once, even when the version is newer.
        Assert.False(Manager.TryShowUpdate());
    }

    /// <summary>Only some builds do; players of the others get their updates elsewhere.</summary>
    [Theory]
    [InlineData("hwglobal", "/Config/versionConfig")]
    [InlineData("tornel", "/Config/tornel/versionConfig")]
    public void ABuildThatLooksForUpdatesAsksForItsChannelsVersion(string channel, string file)
    {
        using var files = new OddServer();
        files.Say(200, """{"version":300}""");
        // The switches and hosts are set in the callback, so they are in place before the game
        // starts and asks. Both hosts lead to the local server, whichever the channel uses.
        using var build = new TestGame(app =>
        {
            (KitSettings.IsCheckUpdate, KitSettings.Channel) = (true, channel);
            app.Get<ServerHosts>().OverseasFiles = app.Get<ServerHosts>().DomesticFiles = files.Address;
        });
        // The answer comes over the network, so frames run until it has been read.
        build.App.RunUntil(() => Manager.GetNewUpdateState());
        Assert.Contains(files.Requests, address => address.EndsWith(file, StringComparison.Ordinal));
        Assert.True(PopupWindowManager.Instance.Offers[GameState.UpdateVersionDlg].TryShow());
    }

    /// <summary>
    /// Day 0 is a refusal today, which holds back an update that can wait. A refusal yesterday (-1)
    /// no longer counts, and a forced update is offered regardless.
    /// </summary>
    [Theory]
    [InlineData(false, 0, false)]
    [InlineData(false, -1, true)]
    [InlineData(true, 0, true)]
    public void AnUpdateThatCanWaitIsRefusedForTheDay(bool isForced, int day, bool isOffered)
    {
        // The refusal is stored as text holding Unix milliseconds, taken from the game's clock so
        // that both agree on the day.
        var refused = game.App.Clock.Now.AddDays(day).ToUnixTimeMilliseconds();
        game.App.Get<Settings>().Set("CurrentTodayFirstLoginTime", refused.ToString());
        Manager.ReadAnnouncement($$"""{"version":300,"forceupdate":{{(isForced ? "true" : "false")}}}""");
        Assert.Equal(isOffered, Manager.TryShowUpdate());
    }
}
