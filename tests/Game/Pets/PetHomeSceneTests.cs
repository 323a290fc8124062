/*
 * Drives the island scene with taps, drags, the wheel and direct calls to the manager, then checks
 * both the scene and the home data behind it. Each test begins with Enter, since Scene is the
 * placing scene that is current at that moment and the checks and Tap depend on it. Tap turns a
 * position in the world into one on the screen, so that flags are hit as a player would hit them.
 * OpenBoxWith replaces the reply to a single kind of request, because the content of a box has to
 * be known to the test.
 */
using System.Net;
using System.Numerics;
using System.Text.Json;
using Brenvale.Engine;
using Brenvale.Game.Pets;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Tests.Home;
using Brenvale.Game.Tests.Kits;
using Brenvale.Game.Tests.Player;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Pets;

/// <summary>The island itself, with the real server.</summary>
public sealed class PetHomeSceneTests : HomeTest
{
    private const int AcornCottage = 1, HousePoint = 1, FirstArea = 1, SecondArea = 2, FlowerTub = 11;
    private const int Dusk = 3;

    private static PetHomeManager Home => PetHomeManager.Instance;

    /// <summary>
    /// Evaluated on each use, so after a restart and a new Enter it gives the new scene. The cast
    /// throws when a scene of another kind is current.
    /// </summary>
    private static PetHomeConfig Scene => (PetHomeConfig)PlacingScene.Current!;

    [Fact]
    public void ATappedAreaOpensAndWhatIsBuiltThereStandsAfterARestart()
    {
        Enter();
        // The second area asks in a dialog before it opens, and cancelling has to leave it locked.
        // The first one below opens with the tap alone.
        Tap(Home.GetAreaFlagObj(SecondArea)!);
        Click("CommonDialog/CancelBtnObj");
        Assert.Equal(AreaPoint.Locked, Home.GetAreaState(SecondArea));
        Tap(Home.GetAreaFlagObj(FirstArea)!);
        Assert.Equal(AreaPoint.Open, Home.GetAreaState(FirstArea));
        Assert.Equal(5, Scene.Pieces.Count);

        // The tokens pay for the cottage, which then becomes one that can be made.
        PlayerDataManager.Instance.AddGoods(GoodsType.PetHomeToken, 50);
        Settle();
        Assert.Equal(FurnitureState.CanSynthesized, Home.GetFurnitureById(AcornCottage)!.FurnitureState);
        // The cottage is placed from the callback of its making, because it has to exist before it
        // can be put on a point.
        Home.RequestMakeFurnitureData(AcornCottage, _ => Home.RequestAddFurnitureData(AcornCottage, HousePoint, _ => { }));
        Settle();

        Game.Restart();
        Enter();
        Assert.True(Home.GetFurnitureById(AcornCottage)!.IsInUse);
        // Looks at the models that really hang below the build place, as the data alone could say
        // "in use" while nothing stands there. Comparing the start of the name allows for a
        // suffix.
        var standing = Scene.FindBuildPlace(HousePoint)!.Owner.Children.Select(child => child.Name);
        Assert.Contains(standing, name => name.StartsWith("AcornCottage", StringComparison.Ordinal));
    }

    [Fact]
    public void ADecorationStandsOnlyOnFreeGround()
    {
        Enter();
        PlayerDataManager.Instance.AddGoods(GoodsType.Home_Furniture_Bamboo, 1);
        Home.ResumeEditMode(PetHomeEditMode.Build, BuildBtnTypeEnum.Decorate);
        Home.LoadDecorate(Home.GetDecorateBagDataByGoodsId((int)GoodsType.Home_Furniture_Bamboo)!, _ => { });
        Settle();
        // No area has been unlocked by the test yet, so the loaded piece has no free ground where
        // it appears.
        Assert.False(Scene.IsFree);

        Home.RequestUnlockAreaResData(FirstArea, _ => { });
        Settle();
        Assert.True(Scene.IsFree);
        var piece = Scene.Selected!;
        // Moves the piece by replacing its placement with a changed copy. At (2, 0, 5) the ground
        // is not free, at (3, 0, -36) it is, and the scene gets time to judge each spot before
        // IsFree is read.
        piece.Current = piece.Current with { Position = new(2, 0, 5) };
        Settle();
        Assert.False(Scene.IsFree);
        piece.Current = piece.Current with { Position = new(3, 0, -36) };
        Settle();
        Click("OkBtnObj");
        Assert.Equal(1, Home.GetDecorateBagDataByGoodsId((int)GoodsType.Home_Furniture_Bamboo)!.HadPlacedDecorateInPetHomePointNum);
    }

    [Fact]
    public void ADecorationFromABoxIsPresentedAndCanBePlacedAtOnce()
    {
        Enter();
        PlayerDataManager.Instance.AddGoods(GoodsType.Home_Furniture_Bamboo, 1);
        // Finishes the guide beforehand, since the clicks below expect the reward panel without a
        // guide step in front of it.
        Home.SetDecorateGuideFinished();
        OpenBoxWith(GoodsType.Home_Furniture_Bamboo);
        Click("PetHomeLevelRewardPanel/inLevelBtnObj", "PlaceBtnObj");
        Assert.Equal(GoodsType.Home_Furniture_Bamboo, (Scene.Selected!.Model as DecorateBagData)!.Goods);
    }

    [Fact]
    public void APlanFromABoxIsMarkedAsNewAndItsCoinsAreReported()
    {
        const GoodsType wellPlan = (GoodsType)3403;
        Enter();
        OpenBoxWith(GoodsType.Coin, wellPlan);
        Assert.True(Ui.IsOpenPanel(GameState.PetHomeBoxRewardPanel));
        // The tag for new plans is kept with the house model, so the goods have to be translated
        // into a model id first.
        var well = GoodItemsManager.Instance.GetHouseModelIdByGoodsType(wellPlan);
        Assert.True(SmallHouseManager.Instance.GetHouseModelDataById(well)!.HaveNewTag);
        // The number is 1 because OpenBoxWith puts one of each goods into the box.
        Assert.Contains(KitsTest.EventsOf(Game.App), line => line.Contains("Coins_product type=60 number=1", StringComparison.Ordinal));
    }

    [Fact]
    public void APreviewedSkyAndAVisitLeaveTheOwnHomeAsItWas()
    {
        Enter();
        Home.LoadSkyPreview(Dusk, isChangeScene: false);
        Settle();
        Assert.Equal(Dusk, Home.GetCurSkyId());
        Click("EndBtn");
        Assert.Equal(1, Home.GetCurSkyId());

        // Both values are taken before the visit, so that they can be compared with what is left
        // after it.
        var (tokens, own) = (PlayerDataManager.Instance.GetGoods(GoodsType.PetHomeToken), Home.GetGlobalConfigData());
        // The visited home has 70 tokens more than the player. If its data leaked into the
        // player's goods, the count below would differ.
        Home.SetPetHomeData(new PetHomeConfigResData { homeToken = tokens + 70, skyId = Dusk, homeLevel = 9 }, isFromOtherPlayer: true);
        Home.ShowHome();
        Assert.Equal((Dusk, true), (Home.GetCurSkyId(), Home.IsVisit));
        Assert.Equal(tokens, PlayerDataManager.Instance.GetGoods(GoodsType.PetHomeToken));
        Home.RestoreOwnData();
        Assert.Equal((1, own), (Home.GetCurSkyId(), Home.GetGlobalConfigData()));
    }

    [Fact]
    public void APreviewOfASkyEndsWhereThePlayerLookedBefore()
    {
        Enter();
        var centre = Scene.ViewCamera.Get<SLCameraControl>()!.Target!;
        // The second round tells a fresh memory from an old one: a return to 4, remembered from
        // the first preview, would miss 9 by more than the tolerance of 1.
        foreach (var place in new[] { 4f, 9f })
        {
            centre.Position = new Vector3(place, 0, 0);
            Home.LoadSkyPreview(Dusk, isChangeScene: false);
            Settle(2);
            Click("EndBtn");
            Settle(2);
            Assert.Equal(place, centre.Position.X, 1f);
        }
    }

    [Fact]
    public void ADragTurnsTheIslandAgainAfterBuilding()
    {
        Enter();
        // Enters building, presses the camera button there and leaves with the Back key. Any state
        // left over from this could keep the drag below from turning the view.
        Click("BuildBtnObj", "CameraRotateBtn");
        Game.Hand.Key(Key.Back);
        Settle(2);
        var view = Scene.ViewCamera.Get<SLCameraControl>()!;
        var yaw = view.Yaw;
        Game.Hand.Drag(new Vector2(360, 600), new Vector2(200, 600), 0.3f);
        Settle();
        Assert.NotEqual(yaw, view.Yaw);
    }

    [Fact]
    public void ADragTurnsTheCameraRoundAPetUntilThePlayerLeavesIt()
    {
        Enter();
        var view = Scene.ViewCamera.Get<SLCameraControl>()!;
        // Packs yaw, pitch and distance into one vector, so that a single length at the end
        // measures how far the view is from where it was.
        Vector3 before = new(view.Yaw, view.Pitch, view.Distance);
        Home.OnGotoPet(1);
        Settle(2);
        Game.Hand.Drag(new Vector2(360, 600), new Vector2(100, 500), 0.3f);
        Settle();
        // The drag goes 260 to the left and 100 up, so both angles have to change.
        Assert.True(MathF.Abs(view.Yaw - before.X) > 10 && MathF.Abs(view.Pitch - before.Y) > 1);
        Click("PetInteractivePanel/CloseBtn");
        Settle(2);
        Assert.InRange(Vector3.Distance(before, new(view.Yaw, view.Pitch, view.Distance)), 0, 0.1f);
    }

    [Fact]
    public void TheWheelBringsTheIslandCloserOnlyWhereNoButtonIs()
    {
        Enter();
        var view = Scene.ViewCamera.Get<SLCameraControl>()!;
        // Over a button the wheel must not reach the camera, while the free spot at (360, 600)
        // lets it through.
        Game.Hand.MoveTo(Game.Hand.Sight.PointOf(Game.Hand.Sight.Find("PersonalObj")));
        Assert.False(ZoomsIn());
        Game.Hand.MoveTo(new Vector2(360, 600));
        Assert.True(ZoomsIn());

        bool ZoomsIn()
        {
            // Compares the distance the camera aims for, which is read right after the wheel
            // without letting the game run on.
            var distance = view.IdealDistance;
            Game.Hand.Wheel(2);
            return view.IdealDistance < distance;
        }
    }

    [Fact]
    public void GivingUpTheWayToTheCardLeadsBackToTheIsland()
    {
        Enter();
        Click("PersonalObj");
        // The servers are taken away once the personal panel is open, so that it is the way to the
        // card that fails and offers to cancel.
        Game.App.Get<ServerHosts>().UseForAll(TestGame.NoServer);
        Click("CardBtn", "CancelBtnObj");
        Assert.True(Game.Hand.Sight.CanTouch("PetBtnObj"));
    }

    [Fact]
    public void TheWayBackFromAPetBringsTheHomeUpToDate()
    {
        Enter();
        PetShowManager.Instance.ShowPet(PetEnum.CangShu);
        Settle();
        // Blank data replaces the home while the pet is shown, which gives the way back something
        // to bring up to date.
        Home.Adopt(new PetHomeConfigResData());
        Click("PetDetailsPanel/CloseBtn");
        Settle();
        Assert.Equal((1, false), (Home.GetHomeLevel(), Home.IsCheckPop));
    }

    [Fact]
    public void AfterALookAtAPetTheDecorationsCanStillBeTapped()
    {
        Enter();
        Click("BuildBtnObj");
        // Decorations are tapped in the scene itself, so TakesTaps has to be true in this mode and
        // again after the pet's screen has been closed.
        Home.CurBuildChoiceBtnType = BuildBtnTypeEnum.Decorate;
        Assert.True(Scene.TakesTaps);
        PetShowManager.Instance.ShowPet(PetEnum.CangShu);
        Settle();
        Click("PetDetailsPanel/CloseBtn");
        Settle();
        Assert.Equal((true, true), (Ui.IsShown(GameState.BuildChoicePanel), Scene.TakesTaps));
    }

    private void Enter()
    {
        Home.LoadPetHomeScene(HomeJumpToScene.None);
        Settle();
    }

    private void Tap(SceneObject flag)
    {
        // The hand clicks on the screen, so the flag must be in the camera's view and not be
        // covered by a panel.
        Game.Hand.Click(Scene.ViewCamera.WorldToScreen(flag.Position).AsVector2());
        Settle();
    }

    private void OpenBoxWith(params GoodsType[] found)
    {
        var box = new GetPetHomeRadBoxResData { awardList = [.. found.Select(goods => new CBagItem { itemId = (int)goods, itemNum = 1 })] };
        var reply = JsonSerializer.Serialize(new MessageDataTemplate<GetPetHomeRadBoxResData> { data = box }, WireJson.Options);
        // The made-up reply holds inside this block, so the click that asks for the box has to
        // happen before the proxy is disposed.
        using (new LossyProxy(Game.App, "randomGift", status: HttpStatusCode.OK, body: reply))
        {
            Ui.ShowUI(GameState.PetHomeGetBoxPanel);
            Settle();
            Click("CoinBtn");
        }
    }
}
