/*
 * Plays building on the island through its screens: buying plans, making pieces, placing them and
 * putting them away. The constructor loads the island and unlocks the first area; Open then enters
 * build mode on a tab, and Tray and Cell give access to what is on screen. Goods are set to exact
 * amounts beforehand, so the sums left over show what was paid and how often. PlacingScene.Current
 * holds the state of the scene itself, which tests compare with the data in PetHomeManager.
 */
using Brenvale.Engine;
using Brenvale.Game.Pets;
using Brenvale.Game.Tests.Home;
using Brenvale.Game.Tests.Records;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Pets;

/// <summary>The screens in which the player builds on the island, with the real server.</summary>
public sealed class PetHomeBuildTests : HomeTest
{
    /// <summary>
    /// Ids from the game's tables: two houses, the place where they are built, and a sky. The sums
    /// in the tests depend on the prices of these entries.
    /// </summary>
    private const int AcornCottage = 1, MushroomHouse = 15, HousePoint = 1, Sunset = 2;

    public PetHomeBuildTests()
    {
        Home.LoadPetHomeScene(HomeJumpToScene.None);
        Settle(2);
        Home.RequestUnlockAreaResData(1, _ => { });
        Settle();
    }

    private static PetHomeManager Home => PetHomeManager.Instance;

    /// <summary>
    /// Looks the panel up at each use, so build mode has to be open before this or Cell is read.
    /// </summary>
    private static BuildChoicePanel Tray => Panel<BuildChoicePanel>(GameState.BuildChoicePanel);

    [Fact]
    public void APlanIsBoughtForCoinsMadeAndPlaced()
    {
        // The plan costs 6000 coins, which leaves 100 of 6100.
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
        // With 999 tokens the house, which costs 1000, can't be made and a dialog answers. One
        // token more and the same button makes it.
        Click("ConfirmBtnObj", "CommonDialog/YesBtnObj");
        Own(GoodsType.PetHomeToken, 1000);
        Click("ConfirmBtnObj", "GetBtn", "UpBtnObj");
        Assert.Equal(MushroomHouse, Home.GetUnlockFurniturePointById(HousePoint)!.furnitureId);

        Own(GoodsType.PetHomeToken, 50);
        // The second house is made while the first still stands on the place, so the place keeps
        // its glow switched off until it is cleared.
        Tray.Furniture.Find(cell => cell.Furniture.FurnitureId == AcornCottage)!.OnItemClickCallBack();
        Settle();
        Assert.Equal(Texts.Get(TextId.CharacterOwned, 50), Panel<BuildSynthesisPanel>(GameState.BuildSynthesisPanel).OwnedText.Text);
        Click("ConfirmBtnObj", "GetBtn");
        var flag = ((PetHomeConfig)PlacingScene.Current!).FindBuildPlace(HousePoint)!.Flag;
        Assert.False(flag.Glow.ActiveSelf); // A house stands there already.
        Click("ClearBtn", "CommonDialog/YesBtnObj");
        Assert.True(flag.Glow.ActiveSelf);
        Assert.Equal(0, Home.GetUnlockFurniturePointById(HousePoint)!.furnitureId);
        // Clearing the place gives the house back as made but not placed, so the player need not
        // pay for it again.
        Assert.Equal(FurnitureState.Synthesized, Cell.Furniture.FurnitureState);
    }

    [Fact]
    public void ADoubleTapBuysAndMakesAPieceOnce()
    {
        // Enough for two pieces.
        Own(GoodsType.Coin, 12_100);
        Own(GoodsType.PetHomeToken, 2000);
        Open(BuildBtnTypeEnum.Build);
        Tray.Choose(HousePoint);
        Cell.OnItemClickCallBack();
        Settle();
        Click("BuildHowToGetDialog/GoBtn");
        DoubleTap("PayBtn");
        Click("PetHomeLevelRewardPanel/getLevelBtnObj");
        Cell.OnItemClickCallBack();
        Settle();
        DoubleTap("ConfirmBtnObj");
        // One plan at 6000 and one house at 1000 are paid for, and exactly the same amounts are
        // left. A second purchase or a second piece would have brought either sum to 100 or 0.
        Assert.Equal((6100, 1000), (Player.GetGoods(GoodsType.Coin), Player.GetGoods(GoodsType.PetHomeToken)));

        void DoubleTap(string name)
        {
            // The button is found once, before the first click, because that click may close its
            // panel. Both clicks fall into the same frame, before any reply can arrive. The second
            // must also cause no error dialog.
            var button = Game.Hand.Sight.Find(name).Get<Button>()!;
            button.Click();
            button.Click();
            Settle();
            Assert.False(Ui.IsOpenPanel(GameState.CommonDialog));
        }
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
        // This is the live object of the home's data, so changing it moves the limit. With 10 in
        // use and 3 needed, for example, the total becomes 12 and the piece is refused with a
        // toast; raised to 13 it fits exactly and is allowed.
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
        // Both kinds need something that could be placed, or the missing buttons in the list of
        // everything would prove nothing. So decorations are handed out and a house is made for 50
        // tokens.
        Own(Home.GetOwnedDecorateBagDataList()[0].Goods, 2);
        Own(GoodsType.PetHomeToken, 50);
        Home.RequestMakeFurnitureData(AcornCottage, reply => Assert.True(reply.IsOk));
        Home.SetDecorateGuideFinished();
        Open(tab);
        Tray.Choose(HousePoint);
        Assert.True(CanPlaceFrom(Tray.ItemParentObjList[(int)tab]));

        Ui.ShowUIWithInputData(GameState.AllBuildsPanel, UIGroup.FIRST, list);
        Settle();
        // BuildType counts from 1 while the lists count from 0, hence the subtraction; the tabs of
        // the tray need none.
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
        // The house is made over a working line, so that placing it is the first thing the server
        // refuses.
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
            // The line refuses requests during this click alone; closing the dialog and later
            // purchases work again. No toast may appear, since nothing has succeeded.
            using (new BadLine(Game.App) { Fault = LineFault.Refusal }) Click(button);
            Assert.Contains(Texts.Failure(NetWorkErrorCode.SERVER_ERROR), DialogText, StringComparison.Ordinal);
            Assert.False(Ui.IsOpenPanel(GameState.ToastPrefab));
            Click("CommonDialog/YesBtnObj");
        }
    }

    [Fact]
    public void ADecorationIsSetUpOnceAndOnlyBesideItsTray()
    {
        var decoration = Home.GetOwnedDecorateBagDataList()[0];
        // Two pieces are owned, so the stock is not what stops the second from being set up.
        Own(decoration.Goods, 2);
        Home.SetDecorateGuideFinished();
        Load(times: 1);
        Assert.False(PlacingScene.Current!.IsEditing);
        Open(BuildBtnTypeEnum.Decorate);
        // Counted after the tray has opened and before the double call, so the difference is what
        // those two calls added: one piece.
        var pieces = PlacingScene.Current.Pieces.Count;
        Load(times: 2);
        Assert.Equal((true, pieces + 1), (PlacingScene.Current.IsEditing, PlacingScene.Current.Pieces.Count));

        void Load(int times)
        {
            for (var i = 0; i < times; i++) Home.LoadDecorate(decoration, _ => { });
            Settle();
        }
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

    /// <summary>
    /// Enters build mode on the given tab and puts the island's own controls away, as they would
    /// otherwise stay open beside the tray.
    /// </summary>
    private void Open(BuildBtnTypeEnum tab)
    {
        Home.EnterEditMode(PetHomeEditMode.Build, new(tab));
        Ui.HideUI(GameState.PetHomeOperatorUI);
        Settle();
    }
}
