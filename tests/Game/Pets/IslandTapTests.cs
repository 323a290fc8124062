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
    public IslandTapTests()
    {
        Home.LoadPetHomeScene(HomeJumpToScene.None);
        Settle(2);
        Home.RequestUnlockAreaResData(1, _ => { });
        Settle();
    }

    private static PetHomeManager Home => PetHomeManager.Instance;

    [Fact]
    public void AnAreasSignOpensItOrTellsWhatItNeedsButNotBehindOtherThings()
    {
        var areas = Home.GetGlobalConfigData()!.unlockAreaList;
        Tap(1);
        Assert.False(Ui.IsOpenPanel(GameState.CommonDialog));
        Tap(3);
        Assert.Contains(Texts.Get(TextId.NeedsHomeLevel, Home.GetHomeAreaById(3)!.HomeLv), DialogText, StringComparison.Ordinal);
        Click("CommonDialog/CancelBtnObj");

        areas.Find(area => area.id == 2)!.state = AreaPoint.CanOpen;
        using (new BadLine(Game.App) { Fault = LineFault.Refusal }) Tap(2);
        Assert.Contains(Texts.Failure(NetWorkErrorCode.SERVER_ERROR), DialogText, StringComparison.Ordinal);
        Click("CommonDialog/YesBtnObj");

        Ui.ShowUIWithInputData(GameState.AllBuildsPanel, UIGroup.FIRST, BuildType.Build);
        Tap(3);
        Assert.False(Ui.IsOpenPanel(GameState.CommonDialog));
        Ui.HideUI(GameState.AllBuildsPanel);

        Home.EnterEditMode(PetHomeEditMode.Build, new(BuildBtnTypeEnum.Sky));
        Settle();
        Tap(3);
        Assert.False(Ui.IsOpenPanel(GameState.CommonDialog));

        Ui.HideUI(GameState.BuildChoicePanel);
        Home.EnterEditMode(PetHomeEditMode.Pet);
        Settle();
        Ui.HideUI(GameState.CommonDialog);
        Tap(3);
        Assert.False(Ui.IsOpenPanel(GameState.CommonDialog));

        void Tap(int area)
        {
            var sign = new SceneObject("Sign").Add<ColliderEvent>();
            (sign.EventEnum, sign.EventParam) = (ColliderEventEnum.AreanFlag, area);
            Home.OnTapped(sign);
            Settle();
        }
    }

    [Fact]
    public void APlanOfTheFestivalLeadsThere()
    {
        HomeWayRoutes.Follow(new(FurnitureUnlockType.EndlessBag, 0), HomeOffer.Of(Home.Furniture[0]));
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.FestivalMainPanel), seconds: 20);
    }

    [Fact]
    public void AWonAreaLeadsToBuilding()
    {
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
        Tap(ColliderEventEnum.Pet, GameState.PetInteractivePanel, isOpened: false); // Nobody lives there yet.
        Home.GetAllPetPoints()[0].petId = (int)PetEnum.CangShu;
        Ui.ShowUI(GameState.PetHomeSettingPanel);
        Tap(ColliderEventEnum.Pet, GameState.PetInteractivePanel, isOpened: false);
        Tap(ColliderEventEnum.Box, GameState.PetHomeGetBoxPanel, isOpened: false);
        Ui.HideUI(GameState.PetHomeSettingPanel);
        Home.IsInPreview = true;
        Tap(ColliderEventEnum.Box, GameState.PetHomeGetBoxPanel, isOpened: false);
        Home.IsInPreview = false;
        Tap(ColliderEventEnum.Box, GameState.PetHomeGetBoxPanel, isOpened: true);
        Tap(ColliderEventEnum.Pet, GameState.PetInteractivePanel, isOpened: true);

        void Tap(ColliderEventEnum kind, GameState screen, bool isOpened)
        {
            var thing = new SceneObject("Thing").Add<ColliderEvent>();
            (thing.EventEnum, thing.EventParam) = (kind, 1);
            Home.OnTapped(thing);
            Settle();
            Assert.Equal((kind, isOpened), (kind, Ui.IsOpenPanel(screen)));
            Ui.HideUI(screen);
            Settle();
        }
    }

    [Fact]
    public void WhoOpensTheIslandToVisitorsIsLedToTheirCard()
    {
        Ui.ShowUI(GameState.PetHomeSettingPanel);
        Settle();
        var visitors = Panel<PetHomeSettingPanel>(GameState.PetHomeSettingPanel).FunctionSwitch;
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
        foreach (var isTold in new[] { true, false })
        {
            Click("TipsBtn");
            Assert.Equal(isTold, Panel<PetHomeGetBoxPanel>(GameState.PetHomeGetBoxPanel).TipsObj.ActiveSelf);
        }

        Click("TicketBtn");
        Assert.Equal((0, false), (Player.GetGoods(GoodsType.AdTicket), Ui.IsOpenPanel(GameState.PetHomeGetBoxPanel)));
    }
}
