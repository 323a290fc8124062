/*
 * Checks what taps on the island and on its panels lead to, with requests answered by the server.
 * The constructor loads the island and unlocks the first area, so each test starts with one open
 * and one locked area. Tap skips the search for what lies under the finger and hands a made-up
 * collider event to PetHomeManager.OnTapped. Tests then look at which panel opened, and some
 * compare a blocked tap with the same tap once nothing blocks it.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Pets;
using Brenvale.Game.Tests.Home;
using Brenvale.Game.Tests.Records;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Pets;

/// <summary>What can be tapped on the island, with the real server.</summary>
public sealed class IslandTapTests : HomeTest
{
    private const int OpenArea = 1, LockedArea = 3;

    public IslandTapTests()
    {
        Home.LoadPetHomeScene(HomeJumpToScene.None);
        // The scene has to be loaded before the area is requested, and the reply has to be in
        // before a test starts.
        Settle(2);
        Home.RequestUnlockAreaResData(OpenArea, _ => { });
        Settle();
    }

    private static PetHomeManager Home => PetHomeManager.Instance;

    [Fact]
    public void ASignTellsWhyItsAreaStaysClosed()
    {
        Tap(ColliderEventEnum.AreanFlag, OpenArea);
        Assert.False(Ui.IsOpenPanel(GameState.CommonDialog));
        Tap(ColliderEventEnum.AreanFlag, LockedArea);
        var level = Home.GetHomeAreaById(LockedArea)!.HomeLv;
        Assert.Contains(Texts.Get(TextId.NeedsHomeLevel, level), DialogText, StringComparison.Ordinal);
        Click("CommonDialog/CancelBtnObj");

        // The area is marked as ready in the client's data alone, which makes the tap send a
        // request instead of naming the missing level. The line then refuses that request, and the
        // player must be told of the failure.
        Home.GetGlobalConfigData()!.unlockAreaList.Find(area => area.id == LockedArea)!.state = AreaPoint.CanOpen;
        using (new BadLine(Game.App) { Fault = LineFault.Refusal }) Tap(ColliderEventEnum.AreanFlag, LockedArea);
        Assert.Contains(Texts.Failure(NetWorkErrorCode.SERVER_ERROR), DialogText, StringComparison.Ordinal);
    }

    [Fact]
    public void ASignIsSilentBehindAnotherScreen()
    {
        Ui.ShowUIWithInputData(GameState.AllBuildsPanel, UIGroup.FIRST, BuildType.Build);
        AssertSilentBehind(GameState.AllBuildsPanel);
        // The tray and the choice of pets are reached through edit modes, not by showing a panel,
        // so both ways of covering the island are tried.
        Home.EnterEditMode(PetHomeEditMode.Build, new(BuildBtnTypeEnum.Sky));
        AssertSilentBehind(GameState.BuildChoicePanel);
        Home.EnterEditMode(PetHomeEditMode.Pet);
        AssertSilentBehind(GameState.PetChoicePanel);

        void AssertSilentBehind(GameState screen)
        {
            Settle();
            Ui.HideUI(GameState.CommonDialog); // The screen itself may ask something.
            // Without this check a screen that never opened would let the silence below pass
            // unnoticed.
            Assert.True(Ui.IsOpenPanel(screen));
            Tap(ColliderEventEnum.AreanFlag, LockedArea);
            // The screen stands on both sides so that a failing comparison names the screen it
            // happened behind.
            Assert.Equal((screen, false), (screen, Ui.IsOpenPanel(GameState.CommonDialog)));
            Ui.HideUI(screen);
        }
    }

    [Fact]
    public void APlanOfTheFestivalLeadsThere()
    {
        // The way is followed directly, without a dialog, and ends in another activity, so the
        // test waits for its panel.
        HomeWayRoutes.Follow(new(FurnitureUnlockType.EndlessBag, 0), HomeOffer.Of(Home.Furniture[0]));
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.FestivalMainPanel), seconds: 20);
    }

    [Fact]
    public void AWonAreaLeadsToBuilding()
    {
        // The reward is opened inside the small house, so its button has to lead back to the
        // island and then into building. That takes a change of scene, hence the wait.
        var reward = new PetHomeLevelRewardData(PetHomeLevelRewardType.AreaPoint, 2);
        SmallHouseManager.Instance.LoadSmallHouseScene();
        Settle(2);
        Ui.ShowUIWithInputData(GameState.PetHomeLevelRewardPanel, UIGroup.SECOND, reward);
        Settle();
        Click("PetHomeLevelRewardPanel/inLevelBtnObj");
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.BuildChoicePanel), seconds: 20);
    }

    [Fact]
    public void TheIslandAnswersNoTapsBehindItsScreens()
    {
        Assert.False(Opens(ColliderEventEnum.Pet, GameState.PetInteractivePanel)); // Nobody lives there yet.
        // Writing a pet into the first place gives the tap something to find. From here on a
        // closed pet panel is due to the screen in front, which the last two assertions confirm by
        // opening both panels once nothing is in the way.
        Home.GetAllPetPoints()[0].petId = (int)PetEnum.CangShu;
        Ui.ShowUI(GameState.PetHomeSettingPanel);
        Assert.False(Opens(ColliderEventEnum.Pet, GameState.PetInteractivePanel));
        Assert.False(Opens(ColliderEventEnum.Box, GameState.PetHomeGetBoxPanel));
        Ui.HideUI(GameState.PetHomeSettingPanel);
        Home.IsInPreview = true;
        Assert.False(Opens(ColliderEventEnum.Box, GameState.PetHomeGetBoxPanel));
        Home.IsInPreview = false;
        Assert.True(Opens(ColliderEventEnum.Box, GameState.PetHomeGetBoxPanel));
        Assert.True(Opens(ColliderEventEnum.Pet, GameState.PetInteractivePanel));

        bool Opens(ColliderEventEnum thing, GameState screen)
        {
            Tap(thing, 1);
            var isOpened = Ui.IsOpenPanel(screen);
            // The panel is put away after each try, so that it neither blocks the next tap nor
            // counts as its result.
            Ui.HideUI(screen);
            Settle();
            return isOpened;
        }
    }

    [Fact]
    public void WhoOpensTheIslandToVisitorsIsLedToTheirCard()
    {
        Ui.ShowUI(GameState.PetHomeSettingPanel);
        Settle();
        var visitors = Panel<PetHomeSettingPanel>(GameState.PetHomeSettingPanel).FunctionSwitch;
        // The switch may start on, so it is first brought to off. From there the steps are off,
        // on, off with flags 0, 1, 0, and the dialog belongs to switching on alone.
        if (visitors.IsOn) Toggle();
        Assert.Equal((0, false), (Home.GetPetHomeLookFlag(), Ui.IsOpenPanel(GameState.CommonDialog)));
        Toggle();
        Assert.Equal((1, true), (Home.GetPetHomeLookFlag(), Ui.IsOpenPanel(GameState.CommonDialog)));
        Click("CommonDialog/CancelBtnObj");
        Toggle();
        Assert.Equal((0, false), (Home.GetPetHomeLookFlag(), Ui.IsOpenPanel(GameState.CommonDialog)));

        void Toggle()
        {
            Game.Hand.Click(visitors.Owner);
            Settle();
        }
    }

    [Fact]
    public void AnAdTicketOpensTheBoxOnTheIsland()
    {
        KitSettings.Channel = "cnArm"; // Where there are ads.
        Own(GoodsType.AdTicket, 1);
        Ui.ShowUI(GameState.PetHomeGetBoxPanel);
        Settle();
        // The same button shows the hint at the first tap and hides it at the second.
        foreach (var isTold in new[] { true, false })
        {
            Click("TipsBtn");
            Assert.Equal(isTold, Panel<PetHomeGetBoxPanel>(GameState.PetHomeGetBoxPanel).TipsObj.ActiveSelf);
        }

        Click("TicketBtn");
        Assert.Equal((0, false), (Player.GetGoods(GoodsType.AdTicket), Ui.IsOpenPanel(GameState.PetHomeGetBoxPanel)));
    }

    /// <param name="number">Which one of its kind.</param>
    private void Tap(ColliderEventEnum kind, int number)
    {
        var thing = new SceneObject("Thing").Add<ColliderEvent>();
        (thing.EventEnum, thing.EventParam) = (kind, number);
        Home.OnTapped(thing);
        Settle();
    }
}
