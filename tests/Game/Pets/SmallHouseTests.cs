/*
 * Plays through the small house by touch: entering it, making models, placing, moving and turning
 * pieces, and leaving again. Enter loads the scene, Furnish enters and also makes models and opens
 * the tray, and Place takes a model from there into the hand, where it stays in editing until it
 * is confirmed or closed. The checks read the live PlacingScene and the data of SmallHouseManager.
 * As loading, requests and camera moves take time, the tests settle or run until a condition holds
 * before they look.
 */
using System.Numerics;
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Characters;
using Brenvale.Game.Pets;
using Brenvale.Game.Profile;
using Brenvale.Game.Progress;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Tests.Home;

namespace Brenvale.Game.Tests.Pets;

/// <summary>The small house, furnished by touches.</summary>
public sealed class SmallHouseTests : HomeTest
{
    private const int Bench = 2;
    private const int Well = 3;

    private static SmallHouseManager House => SmallHouseManager.Instance;

    private static PlacingScene Scene => PlacingScene.Current!;

    /// <summary>
    /// The type is compared as well as the id, because the scene also holds pieces that are not
    /// models. Single throws when the model stands nowhere or twice, so call this only once it is
    /// placed.
    /// </summary>
    private static DecorateObjItem Placed(int model) =>
        Scene.Pieces.Single(piece => piece.Model.Type == HouseModelType.Build && piece.Model.Id == model);

    [Fact]
    public void TheGuideMakesTheFirstModelExplainsTheRestAndIsOver()
    {
        GuideHelper.Instance.ForceFinishModule(GuideIdType.SmallHouse, false);
        Enter();
        FollowGuide();
        Assert.Equal(HouseBuildState.Synthesized, House.GetHouseModelDataById(Bench)!.State);
        // The guide runs in two parts: the first ends with the model made, and the second begins
        // after going back and ends at the explanation.
        Game.Hand.Key(Key.Back);
        Settle();
        FollowGuide();
        Assert.Equal(GameState.DecorateExplainPanel, Ui.GetCurrentState());
        Assert.False(GuideHelper.Instance.IsCanStartGuide(GuideIdType.SmallHouse));
    }

    [Fact]
    public void APetThatIsWonInTheHouseLeadsBackThere()
    {
        Enter();
        GetPetManager.Instance.ShowPet(PetEnum.CangShu);
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.PetGetTipsPanel));
        Settle();
        Click("Background");
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.SmallHouseOperatorUI));
        Assert.Equal(StateName.SmallHouseState, SceneKind.State);

        // A character leads home.
        GetCharacterManager.Instance.ShowCharacter(CharacterEnum.LILI, CharacterForm.First);
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.CharactorGetTipsPanel));
        Settle();
        Click("Background");
        Game.App.RunUntil(() => SceneKind.State == StateName.SelectLevelState);
        Assert.Equal((true, false), (Ui.IsOpenPanel(GameState.MyWorld), Ui.IsOpenPanel(GameState.SmallHouseOperatorUI)));
    }

    [Fact]
    public void WhoLivesInTheHouseFindsTheOwnCardThere()
    {
        Player.FinishLevelNum = 300;
        PlayerKeys.World.Value = "SmallHouse";
        // Checks the setup itself, so that a failure further down is not caused by the house not
        // being the player's world.
        Assert.True(PlayerWorldManager.Instance.IsSetSmallHouseToMyWorld());
        OtherPlayerDataManager.Instance.JumpToMySelf();
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.OtherPlayerWorldPanel));
        Settle();
        Assert.Equal(PlayerWorldManager.Instance.GetSmallHouseSceneName(), Game.App.Get<Scenes>().Active);
    }

    [Fact]
    public void APieceIsDraggedAndTurnedAndStandsSoAfterARestart()
    {
        Furnish(Bench);
        Place(Bench);
        // Kept to show that dragging the controls moves only the piece: the same gesture on free
        // ground would turn the camera.
        var yaw = Scene.ViewCamera.Get<SLCameraControl>()!.Yaw;
        Game.Hand.Drag("MoveBtnObj", new Vector2(-120, 60), seconds: 1);
        Settle();
        Game.Hand.Drag("ScrollBar/Handle", new Vector2(40, 0), seconds: 0.3f);
        var place = Scene.Selected!.Current;
        // Only the direction and a least size are checked, as the exact place depends on how the
        // drag maps from the screen to the ground.
        Assert.True(place.Position.X < -1 && place.Angle > 3, $"{place}");
        // The tip shows whole degrees, so an angle of 12.4 would read 12°.
        Assert.Equal((true, $"{place.Angle:0}°"), (Scene.Controls.ChangeTipObj.ActiveSelf, Scene.Controls.ChangeNumText.Text));
        Assert.Equal(yaw, Scene.ViewCamera.Get<SLCameraControl>()!.Yaw);
        Click("OkBtnObj");
        Assert.False(Scene.IsEditing);

        // The restart throws the scene away, so the piece must come back from what was kept when
        // it was confirmed.
        Game.Restart();
        Enter();
        Assert.Equal(place.ToNumbers(), Placed(Bench).Current.ToNumbers());
    }

    [Fact]
    public void ClosingTheControlsBringsAMovedPieceBackAndTakesANewOneAway()
    {
        Furnish(Bench);
        Place(Bench);
        Click("ContentObj/CloseBtn");
        // The bench was never confirmed and has no earlier place to return to, so it goes; the one
        // piece left belongs to the empty house.
        Assert.Single(Scene.Pieces);

        Place(Bench);
        Click("OkBtnObj");
        var place = Placed(Bench).Current;
        // Selecting a confirmed piece starts a move, and leaving that move restores the place read
        // just above.
        Scene.Select(Placed(Bench));
        Settle();
        Game.Hand.Drag("MoveBtnObj", new Vector2(100, 0), seconds: 1);
        Assert.NotEqual(place, Placed(Bench).Current);
        Click("BackBtn");
        Assert.Equal(place, Placed(Bench).Current);
    }

    [Fact]
    public void AChosenPieceHasNoControlsWhileTheCameraTurnsBack()
    {
        Furnish(Bench);
        Place(Bench);
        // A drag over free ground turns the camera away, which gives CameraRotateBtn something to
        // undo.
        Game.Hand.Drag(new Vector2(360, 400), new Vector2(200, 400), 0.3f);
        Settle();
        Game.Hand.Click("CameraRotateBtn");
        // Read before anything settles, while the camera is still turning; after Settle the
        // controls must be back.
        Assert.False(Scene.Controls.Owner.ActiveSelf);

        Settle();
        Assert.True(Scene.Controls.Owner.ActiveSelf);
    }

    [Fact]
    public void AModelStartsBesideTheOthersAndCanNotStandInThem()
    {
        Furnish(Bench, Well);
        Place(Bench);
        Click("OkBtnObj");
        Place(Well);
        // The starting place is free by itself and is kept so that the well can be put back there
        // after the overlap.
        var start = Scene.Selected!.Current;
        Assert.True(Scene.IsFree);

        // Putting the well exactly where the bench stands forces an overlap; Settle lets the scene
        // work out IsFree and the button anew.
        Scene.Selected.Current = Placed(Bench).Current;
        Settle();
        Assert.False(Scene.IsFree);
        Assert.False(Scene.Controls.OkBtnObj.IsUsable);

        Scene.Selected.Current = start;
        Settle();
        Click("OkBtnObj");
        Assert.Equal(6, House.Data.Room!.curSpace);
    }

    [Fact]
    public void ADecorationCanStandInAModel()
    {
        Own(GoodsType.Home_Furniture_Bamboo, 1);
        Furnish(Bench);
        Place(Bench);
        Click("OkBtnObj", "DecorateTab", "PlaceBtnObj");
        // The same overlap that blocks a model is allowed here, because the piece in hand is a
        // decoration.
        Scene.Selected!.Current = Placed(Bench).Current;
        Settle();
        Assert.True(Scene.IsFree);
        Click("OkBtnObj");
        // Three pieces: the one of the empty house, the bench and the decoration.
        Assert.Equal((false, 3), (Scene.IsEditing, Scene.Pieces.Count));
    }

    [Fact]
    public void ANewPetLeadsBackToTheHouseAndWhatWasOpenThere()
    {
        Enter();
        // This list is open before the pet is shown, and must be active again afterwards with the
        // loading screen gone.
        Ui.ShowUI(GameState.PetListPanel);
        GetPetManager.Instance.ShowPet(PetEnum.CangShu);
        Settle(2);
        GetPetManager.Instance.ExitGetCharacterState();
        Settle(2);
        Assert.Equal((true, false), (Ui.GetObjByGameState(GameState.PetListPanel)!.IsActive, Ui.IsOpenPanel(GameState.Loading)));
    }

    /// <summary>The store, which also sells pets, opens over the tray.</summary>
    [Fact]
    public void AfterANewPetPiecesCanStillBePlaced()
    {
        Furnish(Bench);
        GetPetManager.Instance.ShowPet(PetEnum.CangShu);
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.PetGetTipsPanel));
        Settle();
        Click("Background");
        // Waits until the tray can be touched rather than until it is open, since a tray covered
        // by another panel would already count as open.
        Game.App.RunUntil(() => Game.Hand.Sight.CanTouch("HouseModelItem(Clone)/UpBtnObj"));
        Click("HouseModelItem(Clone)/UpBtnObj");
        Assert.True(Scene.IsEditing);
    }

    [Fact]
    public void TheWayBackFromAPetAsksForTheRoomAgain()
    {
        Enter();
        PetShowManager.Instance.ShowPet(PetEnum.CangShu);
        Settle();
        // The local value is spoiled, so 20 can only return if the way back fetches the room
        // again.
        House.Data.Room!.totalSpace = 0;
        Click("PetDetailsPanel/CloseBtn");
        Settle();
        Assert.Equal(20, House.Data.Room!.totalSpace);
    }

    [Theory]
    [InlineData(3401, HouseBtnTypeEnum.Ground)]
    [InlineData(3403, HouseBtnTypeEnum.Build)]
    public void AWonPlanLeadsOnceToItsTab(int plan, HouseBtnTypeEnum tab)
    {
        var reward = new PetHomeLevelRewardData(PetHomeLevelRewardType.HousePape, plan);
        Ui.ShowUIWithInputData(GameState.PetHomeLevelRewardPanel, UIGroup.SECOND, reward);
        Settle();
        Click("PetHomeLevelRewardPanel/inLevelBtnObj");
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.SmallHouseChoicePanel), seconds: 20);
        Settle();
        var tabs = Panel<SmallHouseChoicePanel>(GameState.SmallHouseChoicePanel).Tabs;
        // The number of the enum value doubles as the index of its tab in Tabs.
        Assert.Equal((int)tab, tabs.FindIndex(toggle => toggle.IsOn));
        // Going back must end at the operator panel; if the won plan were not used up, the tab
        // could be opened again.
        Game.Hand.Key(Key.Back);
        Settle();
        Assert.Equal(GameState.SmallHouseOperatorUI, Ui.GetCurrentState());
    }

    [Fact]
    public void BeforeTheIslandOpensTheWayBackLeadsHome()
    {
        Player.FirstWorldLevelCompleteCount = 1;
        Enter();
        Click("TopContentObj/BackBtn");
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.MyWorld), seconds: 20);
    }

    [Fact]
    public void APieceWhoseDownloadFailedCanBePlacedWithTheNextClick()
    {
        Furnish(Bench);
        var files = AssetProvider.Instance.BundleStorage.Find("house_cottagecourtyards01_1")!;
        // Without the stored bundle the next click has to download it again, and so meets the
        // changed checksum.
        DatabaseAssetBundle.DeleteBundle(files.Name);
        files.CRC ^= 1; // The download seems damaged.
        Click("HouseModelItem(Clone)/UpBtnObj");
        Assert.Equal((false, true), (Scene.IsEditing, Ui.IsOpenPanel(GameState.ToastPrefab)));
        // A second XOR with 1 restores the checksum: 6 becomes 7 and then 6 again. The same click
        // now has to work, so the failure must leave nothing behind that blocks a retry.
        files.CRC ^= 1;
        Click("HouseModelItem(Clone)/UpBtnObj");
        Assert.True(Scene.IsEditing);
    }

    [Fact]
    public void APieceStaysInHandUntilTheServerHasAnswered()
    {
        Furnish(Bench);
        Place(Bench);
        // With the server stopped, confirming fails and brings up a dialog; cancelling it must
        // leave the piece in hand, ready to be confirmed again.
        Game.App.Get<LocalServer>().Stop();
        Click("OkBtnObj", "CommonDialog/CancelBtnObj");
        Game.App.Get<LocalServer>().Start();
        Assert.True(Scene.IsEditing);
        Click("OkBtnObj");
        Assert.False(Scene.IsEditing);
    }

    [Fact]
    public void AFullHouseTakesNothingMore()
    {
        // Seven models are made but only 2 to 7 are placed, which leaves model 9 in the tray for
        // the last attempt.
        Furnish(2, 3, 4, 5, 6, 7, 9);
        for (var model = 2; model <= 7; model++)
        {
            Place(model);
            // Spreads the six over two rows of three so that none overlap: model 2 gets x = 24,
            // model 3 gets -24 and model 4 gets 0, all at z = -14; models 5 to 7 repeat this at z
            // = 18.
            Scene.Selected!.Current = Scene.Selected.Current with { Position = new(24 * (model % 3 - 1), 0.9f, model < 5 ? -14 : 18) };
            Settle();
            Click("OkBtnObj");
        }

        Click("BuildTab");
        // Scrolls the tray sideways to bring the remaining model within reach of the click.
        Game.Hand.Drag("List2", new Vector2(-600, 0), seconds: 1);
        Settle(2);
        Click("HouseModelItem(Clone)/UpBtnObj");
        // The used space stays at 18 and a toast appears instead of a piece in hand.
        Assert.Equal((18, false, true), (House.Data.Room!.curSpace, Scene.IsEditing, Ui.IsOpenPanel(GameState.ToastPrefab)));
    }

    [Fact]
    public void TheHouseStandsBehindTheHomeScreensUntilAModelTakesItsPlace()
    {
        Furnish(Bench);
        Place(Bench);
        // One chain of touches: confirm the bench, leave the house, open the personal screen and
        // agree to use the house as the world.
        Click("OkBtnObj", "BackBtn", "PersonalObj", "YesBtnObj");
        // Two pieces are the one of the empty house and the bench, so the furnished room stands
        // behind the home screen, and must do so again after the restart.
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.MyWorld) && Scene.Pieces.Count == 2, seconds: 20);
        Game.Restart();
        Game.App.RunUntil(() => PlacingScene.Current is { Pieces.Count: 2 }, seconds: 20);
        Assert.Equal((1, true), (House.ShownRoomId, PlayerWorldManager.Instance.IsSetSmallHouseToMyWorld()));
    }

    [Fact]
    public void APieceIsSetUpOnceAndOnlyBesideItsTray()
    {
        Enter();
        // Entering alone does not open the tray, so this load must come to nothing.
        Load(times: 1);
        Assert.False(Scene.IsEditing);
        Furnish(Bench);
        var pieces = Scene.Pieces.Count;
        Load(times: 2);
        Assert.Equal((true, pieces + 1), (Scene.IsEditing, Scene.Pieces.Count));

        void Load(int times)
        {
            // The calls follow each other without settling, so the second arrives before the first
            // has had time to finish; together they may add only one piece.
            for (var i = 0; i < times; i++) House.LoadDecorate(House.GetHouseModelDataById(Bench)!, _ => { });
            Settle();
        }
    }

    /// <param name="room">The space that would be left beside the piece.</param>
    [Theory]
    [InlineData(0, true)]
    [InlineData(-1, false)]
    public void APieceThatJustFitsCanBePlaced(int room, bool fits)
    {
        Furnish(Bench);
        // The total is the used space plus the size of the bench plus room. With nothing used and
        // a size of 3, for example, a total of 3 lets it in and a total of 2 does not.
        House.Data.Room!.totalSpace = House.Data.Room.curSpace + House.GetHouseModelDataById(Bench)!.SpacesNum + room;
        Click("HouseModelItem(Clone)/UpBtnObj");
        Assert.Equal(fits, Scene.IsEditing);
    }

    /// <summary>The welcome has no target, and ends with any tap.</summary>
    private void FollowGuide()
    {
        Settle(3);
        if (!Game.Hand.Sight.CanTouch("myHighLightObj")) Click("bgMask");
        FollowGuides(() => Ui.IsOpenPanel(GameState.GuideForcePanel));
    }

    /// <summary>
    /// Takes the model through the manager instead of a click on its row. The tray must be open and
    /// the model made, so Furnish has to come first; otherwise the closing check fails.
    /// </summary>
    private void Place(int model)
    {
        House.LoadDecorate(House.GetHouseModelDataById(model)!, _ => { });
        Settle();
        Assert.True(Scene.IsEditing);
    }

    /// <summary>
    /// Returns only when the operator panel is open and settled, as the scene and its pieces are
    /// not ready right after the load is asked for.
    /// </summary>
    private void Enter()
    {
        House.LoadSmallHouseScene();
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.SmallHouseOperatorUI), seconds: 20);
        Settle();
    }

    /// <summary>Makes some models, and opens the tray.</summary>
    private void Furnish(params int[] models)
    {
        Enter();
        // The tokens come before the requests, which spend them.
        Own(GoodsType.PetHomeToken, 2200);
        foreach (var model in models) House.RequestMakeHouseModelData(model, reply => Assert.True(reply.IsOk));
        // Lets the answers arrive first, so the tray opens with the models already made.
        Settle();
        Click("BuildBtnObj", "BuildTab");
    }
}
