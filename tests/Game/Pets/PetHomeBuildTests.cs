using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Pets;
using Brenvale.Game.Tests.Home;
using Brenvale.Game.Tests.Records;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Pets;

/// <summary>The screens in which the player builds on the island, with the real server.</summary>
public sealed class PetHomeBuildTests : HomeTest
{
    private const int AcornCottage = 1, MushroomHouse = 15, HousePoint = 1, Sunset = 2;

    public PetHomeBuildTests()
    {
        Home.LoadPetHomeScene(HomeJumpToScene.None);
        Settle(2);
        Home.RequestUnlockAreaResData(1, _ => { });
        Settle();
    }

    private static PetHomeManager Home => PetHomeManager.Instance;

    private static BuildChoicePanel Tray => Panel<BuildChoicePanel>(GameState.BuildChoicePanel);

    [Fact]
    public void APlanIsBoughtForCoinsMadeAndPlaced()
    {
        Own(GoodsType.Coin, 6100);
        Own(GoodsType.PetHomeToken, 999);
        Open(BuildBtnTypeEnum.Build);
        Tray.Choose(HousePoint);
        Cell.OnItemClickCallBack();
        Settle();
        Click("BuildHowToGetDialog/GoBtn", "PayBtn");
        Assert.Equal(100, Player.GetGoods(GoodsType.Coin));
        Click("PetHomeLevelRewardPanel/getLevelBtnObj");

        Cell.OnItemClickCallBack();
        Settle();
        Click("ConfirmBtnObj", "CommonDialog/YesBtnObj");
        Own(GoodsType.PetHomeToken, 1000);
        Click("ConfirmBtnObj", "GetBtn", "UpBtnObj");
        Assert.Equal(MushroomHouse, Home.GetUnlockFurniturePointById(HousePoint)!.furnitureId);

        Own(GoodsType.PetHomeToken, 50);
        Tray.Furniture.Find(cell => cell.Furniture.FurnitureId == AcornCottage)!.OnItemClickCallBack();
        Settle();
        Assert.Equal(Texts.Get(TextId.CharacterOwned, 50), Panel<BuildSynthesisPanel>(GameState.BuildSynthesisPanel).OwnedText.Text);
        Click("ConfirmBtnObj", "GetBtn");
        var flag = ((PetHomeConfig)PlacingScene.Current!).FindBuildPlace(HousePoint)!.Flag;
        Assert.False(flag.Glow.ActiveSelf); // A house stands there already.
        Click("ClearBtn", "CommonDialog/YesBtnObj");
        Assert.True(flag.Glow.ActiveSelf);
        Assert.Equal(0, Home.GetUnlockFurniturePointById(HousePoint)!.furnitureId);
        Assert.Equal(FurnitureState.Synthesized, Cell.Furniture.FurnitureState);
    }

    [Fact]
    public void ABoughtSkyIsSetAndDecorationsArePutAwayByKind()
    {
        Own(GoodsType.Coin, 5000);
        Open(BuildBtnTypeEnum.Sky);
        Click("GetBtnObj", "BuildHowToGetDialog/GoBtn", "PayBtn", "SkyItem/UpBtnObj");
        Assert.Equal((Sunset, 0), (Home.GetCurSkyId(), Player.GetGoods(GoodsType.Coin)));

        Home.SetDecorateGuideFinished();
        Click("DecorateTab", "ListBtn", "PutAwayBtn", "CommonDialog/YesBtnObj");
        Assert.Equal(4, Home.GetDecorateDataList().Count);

        Game.Hand.Key(Key.Back);
        Settle();
        var space = Home.GetGlobalConfigData()!.decorateRes;
        var needed = Home.GetOwnedDecorateBagDataList().Find(decoration => !decoration.IsInUse)!.SpacesNum;
        space.areaTotal = space.currentArea + needed - 1;
        Click("PlaceBtnObj");
        Assert.Equal((false, true), (PlacingScene.Current!.IsEditing, Ui.IsOpenPanel(GameState.ToastPrefab)));
        space.areaTotal++;
        Click("PlaceBtnObj");
        Assert.True(PlacingScene.Current.IsEditing);
    }

    /// <summary>The tray places what is made or bought, and the list of everything only shows it.</summary>
    [Theory]
    [InlineData(BuildBtnTypeEnum.Build, BuildType.Build, "UpBtnObj")]
    [InlineData(BuildBtnTypeEnum.Decorate, BuildType.Decorate, "PlaceBtnObj")]
    public void OnlyTheTrayPlacesThings(BuildBtnTypeEnum tab, BuildType list, string button)
    {
        Own(Home.GetOwnedDecorateBagDataList()[0].Goods, 2);
        Own(GoodsType.PetHomeToken, 50);
        Home.RequestMakeFurnitureData(AcornCottage, reply => Assert.True(reply.IsOk));
        Home.SetDecorateGuideFinished();
        Open(tab);
        Tray.Choose(HousePoint);
        Assert.True(CanPlaceFrom(Tray.ItemParentObjList[(int)tab]));

        Ui.ShowUIWithInputData(GameState.AllBuildsPanel, UIGroup.FIRST, list);
        Settle();
        Assert.False(CanPlaceFrom(Panel<AllBuildsPanel>(GameState.AllBuildsPanel).Lists[(int)list - 1]));

        bool CanPlaceFrom(SceneObject cells) => cells.Children.Select(cell => cell.FindDeep(button)!).Any(each => each.IsActive);
    }

    [Fact]
    public void AWonSkyLeadsToTheSkies()
    {
        var sky = Home.GetSkyDataList().Find(sky => sky.SkyId == Sunset)!.Goods;
        var reward = new PetHomeLevelRewardData(PetHomeLevelRewardType.HomeSky, (int)sky);
        Ui.ShowUIWithInputData(GameState.PetHomeLevelRewardPanel, UIGroup.SECOND, reward);
        Settle();
        Click("PetHomeLevelRewardPanel/inLevelBtnObj");
        Assert.Equal((int)BuildBtnTypeEnum.Sky, Tray.Tabs.FindIndex(toggle => toggle.IsOn));
    }

    [Fact]
    public void WhatTheServerRefusesOnTheIslandIsToldAndChangesNothing()
    {
        Own(GoodsType.Coin, 5000);
        Own(GoodsType.PetHomeToken, 50);
        Home.RequestMakeFurnitureData(AcornCottage, reply => Assert.True(reply.IsOk));
        Open(BuildBtnTypeEnum.Build);
        Tray.Choose(HousePoint);
        AssertRefused("BuildItem/UpBtnObj");
        Assert.Equal(0, Home.GetUnlockFurniturePointById(HousePoint)!.furnitureId);

        Click("SkyTab", "GetBtnObj", "BuildHowToGetDialog/GoBtn", "PayBtn");
        AssertRefused("SkyItem/UpBtnObj");
        Assert.NotEqual(Sunset, Home.GetCurSkyId());

        void AssertRefused(string button)
        {
            using (new BadLine(Game.App) { Fault = LineFault.Refusal }) Click(button);
            Assert.Contains(Texts.Failure(NetWorkErrorCode.SERVER_ERROR), DialogText, StringComparison.Ordinal);
            Click("CommonDialog/YesBtnObj");
        }
    }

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

        Open(BuildBtnTypeEnum.Sky);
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

    [Theory]
    [InlineData(BuildBtnTypeEnum.Build, BuildType.Build)]
    [InlineData(BuildBtnTypeEnum.Decorate, BuildType.Decorate)]
    public void TheListOfEverythingOpensWithWhatThePlayerLooksAt(BuildBtnTypeEnum tab, BuildType list)
    {
        Home.SetDecorateGuideFinished();
        Open(tab);
        Click("AllBuildsBtn");
        Assert.Equal((int)list - 1, Panel<AllBuildsPanel>(GameState.AllBuildsPanel).Tabs.FindIndex(toggle => toggle.IsOn));
    }

    private static BuildItem Cell => Tray.Furniture.Find(cell => cell.Furniture.FurnitureId == MushroomHouse)!;

    private void Open(BuildBtnTypeEnum tab)
    {
        Home.EnterEditMode(PetHomeEditMode.Build, new(tab));
        Ui.HideUI(GameState.PetHomeOperatorUI);
        Settle();
    }
}
