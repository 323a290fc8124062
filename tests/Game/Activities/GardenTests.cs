/*
 * Follows the garden from its guided first run through picking, levels and keepers to the
 * greenhouse. The constructor unlocks it but leaves the guide unfinished, so a test either follows
 * the guide, often by PickFirstRun, or finishes it by force. A run goes from NotOpen or Cooling to
 * OnHook and then OnHookFinish; picking all its flowers leads to Cooling, which diamonds can skip.
 * State and Flower are read from the manager at each use, so they follow levels, restarts and the
 * move to the greenhouse.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Garden;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Home;
using Brenvale.Game.Tests.Kits;
using Brenvale.Game.Tests.Records;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

public sealed class GardenTests : HomeTest
{
    /// <summary>
    /// The step up to which FollowGuides has to carry the player before a test may act freely.
    /// </summary>
    private const int LastStep = 7;

    public GardenTests()
    {
        Progression.Unlock(FunctionIdType.CivilizationTree);
        OverallActivityManager.Instance.RequestActivityOpenStateData(false);
        Settle();
    }

    private static CivilizationTreeManager Garden => CivilizationTreeManager.Instance;

    private static CivilizationTreeGlobalData State => Garden.GetCivilizationTreeGlobalData()!;

    /// <summary>
    /// The flower depends on the current level type and on the greenhouse, so the same call can
    /// mean other goods after a move.
    /// </summary>
    private static GoodsType Flower => State.civilizationTreeType.FlowerOf(Garden.IsGreenhouse);

    [Fact]
    public void TheNoticeLeadsThroughTheFirstRunToAFirstLevelThatStays()
    {
        GuideHelper.Instance.ForceFinishModule(GuideIdType.CivilizationTree, false);
        ActivityDialogs.GoHome();
        Settle();
        Click("SureBtn");
        FollowGuides(() => Garden.GetCivilizationTreeGuide(LastStep));
        // The level type is noted before the level is raised, to find the same row again after the
        // restart.
        var (diamonds, level) = (Player.GetGoods(GoodsType.Diamond), State.civilizationTreeType);
        Assert.Equal(60, Player.GetGoods(Flower));

        Click("LevelUpBtn", "CloseBtn");
        // A level costs 20 of the 60 flowers of the first run and no diamonds.
        Assert.Equal((40, diamonds), (Player.GetGoods(Flower), Player.GetGoods(GoodsType.Diamond)));

        // The restart shows that the level was kept and that the guide does not begin anew. One
        // level adds 5.
        Game.Restart();
        Open();
        Assert.False(Ui.IsOpenPanel(GameState.GuideForcePanel));
        Assert.Equal(5, State.mainProperDataList.Single(each => each.civilizationTreeType == level).addition);
    }

    [Fact]
    public void TheDotOfTheLevelsGoesWithTheLastFlowersThatAreEnoughForOne()
    {
        Open();
        FollowGuides(() => Garden.GetCivilizationTreeGuide(LastStep));
        // Exactly the price of one level, so the dot must be on before the purchase and off after
        // it.
        Own(Flower, 20);
        var dot = Game.App.World.FindComponent<CivilizationTreePanel>()!.LevelsDot;
        Assert.True(dot.ActiveSelf);
        Click("LevelUpBtn", "CloseBtn");
        Assert.Equal((0, false), (Player.GetGoods(Flower), dot.ActiveSelf));
    }

    [Fact]
    public void AGardenWithoutARunKeepsItsDotAfterALook()
    {
        // Finishing the guide by force leaves the garden without the run that the guide would have
        // started. A run can still begin, so looking in must not put the dot out.
        GuideHelper.Instance.ForceFinishModule(GuideIdType.CivilizationTree, true);
        Open();
        Assert.Equal(CTreeStateType.NotOpen, State.civilizationTreeStateType);
        ActivityDialogs.GoHome();
        Settle();
        Assert.True(Garden.IsRedPoint());
    }

    [Fact]
    public void ALevelThatTheServerRefusesIsNoLongerOffered()
    {
        Open();
        FollowGuides(() => Garden.GetCivilizationTreeGuide(LastStep));
        // Without flowers the confirmed level is refused. No bonus may be booked then, and the
        // button must go.
        Own(Flower, 0);
        Click("LevelUpBtn", "YesBtnObj");
        Assert.Equal(0, State.mainProperDataList.Sum(each => each.addition));
        Assert.False(Game.Hand.Sight.CanTouch("LevelUpBtn"));
    }

    [Fact]
    public void FlowersArePickedWhileTheyGrowAndTheRestTwiceForDiamonds()
    {
        PickFirstRun();
        Own(GoodsType.Diamond, 100);
        // The first run leaves the garden cooling. SkipBtn pays diamonds to end that, and MainBtn
        // then starts a new run.
        Click("SkipBtn", "YesBtnObj", "MainBtn");
        var flowers = Player.GetGoods(Flower);
        // The run has only just begun, so there is nothing to pick and the panel must stay shut.
        Click("MainBtn");
        Assert.False(Ui.IsOpenPanel(GameState.CivilizationTreeReceivePanel));

        Skip(20);
        Assert.Contains(Game.App.World.FindComponents<GardenPlant>(), IsBlooming);
        Click("MainBtn", "PickBtn");
        // After 20 of its 60 minutes the run has yielded a third of its 30 flowers.
        Assert.Equal(flowers + 10, Player.GetGoods(Flower));
        Assert.DoesNotContain(Game.App.World.FindComponents<GardenPlant>(), IsBlooming);

        Skip(41);
        Assert.Equal(CTreeStateType.OnHookFinish, State.civilizationTreeStateType);
        Click("MainBtn", "PickMoreBtn", "YesBtnObj");
        // The 20 flowers that remained are doubled to 40, which with the 10 picked before makes
        // 50. Skipping the wait and doubling cost 15 diamonds together.
        Assert.Equal((flowers + 50, 85), (Player.GetGoods(Flower), Player.GetGoods(GoodsType.Diamond)));
        Assert.Equal(CTreeStateType.Cooling, State.civilizationTreeStateType);

        var picks = KitsTest.EventsOf(Game.App).Where(line => line.Contains("garden_get_flower "));
        // The first event stems from the guided run. The other two are the early pick of 10 and
        // the doubled rest.
        Assert.Equal(
            ["type=2 state=0 number=60", "type=1 state=0 number=10", "type=2 state=10 number=40"],
            picks.Select(line => line[line.IndexOf("type=", StringComparison.Ordinal)..]));
    }

    [Fact]
    public void TheEntranceCallsWhileARunCanBeginOrItsFlowersAreRipe()
    {
        PickFirstRun();
        Own(GoodsType.Diamond, 100);
        // Without flowers no level can be paid for, so the dot can come from the run alone.
        Own(Flower, 0);
        Click("SkipBtn", "YesBtnObj");
        List<(CTreeStateType State, bool Calls, bool HasFlowers)> seen = [];
        Note();
        Click("MainBtn");
        Note();
        // The panel is closed before the run ends, as the dot on the entrance is meant for a
        // player who is elsewhere.
        Ui.HideUI(GameState.CivilizationTreePanel);
        Skip(61);
        Note();
        Assert.Equal(
            [(CTreeStateType.NotOpen, true, false), (CTreeStateType.OnHook, false, false), (CTreeStateType.OnHookFinish, true, true)],
            seen);

        void Note() => seen.Add((State.civilizationTreeStateType, Garden.IsRedPoint(), Garden.IsPrizeWaiting));
    }

    [Fact]
    public void WhoHasSpentTheDiamondsOnAnotherDeviceIsOfferedMore()
    {
        PickFirstRun();
        Own(GoodsType.Diamond, 100);
        Click("SkipBtn", "YesBtnObj", "MainBtn");
        Skip(20);
        Click("MainBtn");
        // The spending happens after the dialog for picking has opened, so the client still
        // believes in diamonds that the server no longer has. The refusal must lead to the offer
        // of more.
        using var spent = new SpentGoods(Game.App, [GoodsType.Diamond]);
        Click("PickMoreBtn", "YesBtnObj");
        Assert.Contains(Texts.Get(TextId.GoodsTooFewDiamonds), DialogText, StringComparison.Ordinal);

        Click("YesBtnObj");
        Assert.True(Ui.IsOpenPanel(GameState.BuyDiamondDialog));
    }

    [Fact]
    public void TheKeepersButtonExplainsABonusAndLeadsToCharactersWithoutOne()
    {
        PickFirstRun();
        // The bonus is written straight into the state. A value above zero is explained in the
        // help panel, while 0 leads to the characters and closes the garden.
        State.characterAddition = 5;
        Click("KeeperBtn");
        Assert.True(Ui.IsOpenPanel(GameState.CivilizationTreePlayerHelpPanel));

        Game.Hand.Key(Key.Back);
        Settle();
        State.characterAddition = 0;
        Click("KeeperBtn");
        Assert.Equal((true, false), (Ui.IsOpenPanel(GameState.CharactorsPanel), Ui.IsOpenPanel(GameState.CivilizationTreePanel)));
    }

    [Fact]
    public void AnotherKeeperTakesThePlaceOfTheOneBefore()
    {
        PickFirstRun();
        var place = Game.App.World.FindComponent<GardenScene>()!.KeeperPlace;
        foreach (var keeper in new[] { CharacterEnum.LILI, CharacterEnum.ALICE })
        {
            State.characterId = (int)keeper;
            Garden.Changed.Raise();
            Settle(2);
            // Each keeper must be the only child of the place, so the one before has to be removed
            // and not just covered.
            Assert.Contains($"{keeper}", Assert.Single(place.Children).Name, StringComparison.OrdinalIgnoreCase);
        }

        // Also when another one comes while the first is still loading.
        foreach (var keeper in new[] { CharacterEnum.LILI, CharacterEnum.ALICE })
        {
            State.characterId = (int)keeper;
            Garden.Changed.Raise();
        }

        Settle(2);
        // Both changes came without a pause, so LILI was overtaken while loading. Only the last
        // keeper asked for may arrive, in whatever order the models finish.
        Assert.Contains($"{CharacterEnum.ALICE}", Assert.Single(place.Children).Name, StringComparison.OrdinalIgnoreCase);
    }

    [Fact]
    public void AFullGardenMovesToTheGreenhouse()
    {
        PickFirstRun();
        new GardenDebugOptions().RaiseAllLevels();
        Settle(2);
        // The levels are raised through the server, so the app runs until each of them reports the
        // full bonus of 50.
        Game.App.RunUntil(() => Garden.GetCivilizationTreeGlobalData()!.mainProperDataList.TrueForAll(each => each.addition == 50));
        Open();

        // No row offers another level.
        Click("LevelsBtn");
        // Rows that are not running are left out, since they are not on display.
        Assert.All(
            Game.App.World.FindComponents<CivilizationTreeLevelUpItem>().Where(row => row.IsRunning),
            row => Assert.Equal((true, false), (row.TopLevel.ActiveSelf, row.Flowers.ActiveSelf)));
        Click("CloseBtn");

        // The move is refused once. The garden has to stay as it was, and the same button must
        // work at the next try.
        using (new BadLine(Game.App) { Fault = LineFault.Refusal }) Click("MainBtn");
        Click("YesBtnObj");
        Assert.False(Garden.IsGreenhouse);

        Click("MainBtn");
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.CivilizationTreeExchangePanel));
        Settle(2);
        // Each row sets an old item against its new one; equal pictures would mean that the
        // exchange shows the same flower twice.
        Assert.All(Game.App.World.FindComponents<GardenExchangeRow>(), row =>
            Assert.NotEqual(row.OldItem.Sprite, row.NewItem.Get<Image>()!.Sprite));
        Click("OKBtn");

        Assert.False(Ui.IsOpenPanel(GameState.CivilizationTreeExchangePanel));
        Assert.True(Garden.IsGreenhouse);
        // The greenhouse begins with a pause, not with a run, and the player arrives with flowers
        // of the new kind.
        Assert.Equal(CTreeStateType.Cooling, State.civilizationTreeStateType);
        Assert.True(Player.GetGoods(Flower) > 0);
    }

    [Fact]
    public void NeitherAVideoNorAMonthCardIsOfferedToThoseWhoHaveHadThem()
    {
        KitSettings.Channel = "cnArm";
        PickFirstRun();
        var page = Panel<CivilizationTreePanel>(GameState.CivilizationTreePanel);
        foreach (var left in new[] { 1, 0 })
        {
            // One video left shows the button and none hides it. Raising Changed makes the open
            // page read the state again.
            State.adLeftSum = left;
            Garden.Changed.Raise();
            Assert.Equal(left > 0, page.VideoBtn.Owner.ActiveSelf);
        }

        VipDataManager.Instance.BuyMonthCardSuccess();
        // The handler is called by name, since the button may be gone once the card is bought. No
        // offer may open over the garden.
        page.Call("OnClickMonthCard");
        Settle();
        Assert.Equal(GameState.CivilizationTreePanel, Ui.GetCurrentState());
    }

    private static bool IsBlooming(GardenPlant plant) => plant.Flower.Owner.ActiveSelf;

    private void Open()
    {
        Ui.ShowCivilizationTree();
        Settle();
    }

    private void Skip(int minutes)
    {
        TimeManager.Skip(TimeSpan.FromMinutes(minutes));
        Settle();
    }

    /// <summary>
    /// Takes the player through the guide, including its pick of 60 flowers, and closes what is
    /// left open. The garden is then on screen and cooling, so callers that want a run must skip
    /// that first.
    /// </summary>
    private void PickFirstRun()
    {
        Open();
        FollowGuides(() => Garden.GetCivilizationTreeGuide(LastStep));
        Click("CloseBtn");
    }
}
