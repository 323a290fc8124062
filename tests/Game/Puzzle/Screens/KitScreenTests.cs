/*
 * Plays big kits, whose pieces partly stay locked until the other levels of the kit are finished,
 * and checks board, tips, coins, guide and the finished view. Most tests open a kit, often after
 * setting the player's progress, membership or characters, since the screen takes these up when it
 * opens. UnlockAll finishes the other levels and reopens the kit, and BeginWithAllBut reopens it
 * with one placeable piece left and the guide at its start. The Assert helpers at the end judge
 * the view through the camera.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Store;

namespace Brenvale.Game.Tests.Puzzle.Screens;

/// <summary>The screen of a big kit.</summary>
public sealed class KitScreenTests : LevelScreenTest
{
    private kitBattlePanel Kit => (kitBattlePanel)Level.Screen;

    /// <summary>
    /// The query runs anew at each use and reads the tray of that moment, so take a list or a name
    /// from it before leaving the screen.
    /// </summary>
    private IEnumerable<AssemblyController> FreeSlots =>
        Tray.Pieces.Where(piece => !piece.IsLocked).Select(piece => LevelScreen.SlotOf(piece)!);

    private static Vector3 CameraPlace => Play.CurrentCamera!.Owner.Position;

    [Fact]
    public void LockedPiecesWaitForTheirLevelsAndCostNoTip()
    {
        Open(PuzzleName.Showa);
        Own(GoodsType.Tip, 1);
        var locked = Tray.Pieces.Count(piece => piece.IsLocked);
        while (Tray.Left > locked) Level.PlaceNext();
        // Only locked pieces are left by now, so the tip finds nothing to show: a notice appears
        // and the single tip is kept.
        Hand.Click("tipBtn");
        Assert.Equal((true, true, 1), (Kit.NoPuzzleTip.IsActive, IsOpen(GameState.ToastPrefab), Player.GetGoods(GoodsType.Tip)));

        UnlockAll();
        // The pieces placed before the kit was reopened still stand, so just those that were
        // locked are left.
        Assert.Equal(locked, Tray.Left);
        Level.FinishLevel();
        Assert.True(Player.GetFinishStatus(PuzzleName.Showa));
    }

    [Fact]
    public void CoinsWhosePaymentWasGivenUpStayUnclaimed()
    {
        Open(PuzzleName.Showa);
        UnlockAll();
        // Set before the finish, so that the payment of the coins already meets no server.
        App.Get<ServerHosts>().UseForAll(TestGame.NoServer);
        Level.FinishLevel();
        Level.Wait(2);
        // The questions come one after another, so each click is followed by a second for the next
        // to open.
        foreach (var answer in new[] { "CancelBtnObj", "CancelBtnObj", "YesBtnObj" })
        {
            Hand.Click(answer);
            Level.Wait(1);
        }

        Assert.Equal(Play.Reward.Coins, LevelCoins.GetUnclaimed(PuzzleName.Showa));
    }

    [Fact]
    public void TheBoardMarksThePlacesOfMissingPieces()
    {
        Open(PuzzleName.Showa);
        var before = Play.Scene!.PuzzleObj.GetAllBelow<Footprint>().Count;
        Level.PlaceNext();
        // Guards the next check: a board with hardly any marks would make a count that falls by
        // one say little.
        Assert.True(before > Tray.Left / 2);
        Assert.Equal(before - 1, Play.Scene.PuzzleObj.GetAllBelow<Footprint>().Count);
    }

    [Fact]
    public void TheBoardFollowsADragThatBeginsOnIt()
    {
        Open(PuzzleName.Showa);
        // The slot's point on the screen stands for the board's position, as the drags are
        // measured in the same pixels.
        var slot = Play.Scene!.Slots[0];
        var before = HeldPiece.ScreenPointOf(slot);
        // A drag that begins on the tray must leave the board where it is.
        Hand.Drag(Tray.Well.ScreenArea.Centre, Tray.Well.ScreenArea.Centre - new Vector2(60, 0), 0.1f);
        Assert.Equal(before, HeldPiece.ScreenPointOf(slot));

        var middle = Kit.Board.Rect!.ScreenArea.Centre;
        Hand.Drag(middle, middle + new Vector2(60, 0), 0.1f);
        Assert.Equal(before.X + 60, HeldPiece.ScreenPointOf(slot).X, 1f);

        // A drag while the board turns does not shift it.
        for (var turn = 0; turn < 4; turn++)
        {
            Hand.Click("TurnRightBtn");
            // Only the first of four turns is disturbed by a drag. After the full circle the board
            // faces as before, so the slot must be 60 from its start; had the drag counted, it
            // would be elsewhere.
            if (turn == 0) Hand.Drag(middle, middle + new Vector2(60, 0), 0.1f);
            App.Run(2);
        }

        Assert.Equal(before.X + 60, HeldPiece.ScreenPointOf(slot).X, 1f);
    }

    [Fact]
    public void AFinishedKitIsShownInThreeWaysAndMovedOnlyAsABoard()
    {
        Open(PuzzleName.Showa);
        UnlockAll();
        Level.FinishLevel();
        Level.Wait(2);
        Assert.Equal(FinishPanelModelState.AutoShow, Play.CameraControl!.ModelState);

        Hand.Click("FinishShowManual");
        Level.Wait(2);
        // In this view the board does not follow the mouse; the helper then shows that button 1
        // moves the model instead.
        Assert.Equal((FinishPanelModelState.ManualShow, false), (Play.CameraControl.ModelState, Kit.Board.IsMovable));
        AssertRightButtonCarriesTheModel();

        Hand.Click("finishJoiningTogether");
        Level.Wait(2);
        // Camera place and middle are read after the switch and its two seconds, so the change can
        // only come from the drag.
        var (before, middle) = (CameraPlace, Kit.Board.Rect!.ScreenArea.Centre);
        Hand.Drag(middle, middle + new Vector2(60, 0), 0.1f);
        Assert.NotEqual(before, CameraPlace);
    }

    [Theory]
    [InlineData(540, 960)]
    [InlineData(1536, 2048)]
    [InlineData(1920, 1080)]
    public void AFinishedKitIsWhollyInView(int width, int height)
    {
        App.Screen.Resize(width, height);
        // A kit marked as finished opens straight in its show, so no piece has to be placed.
        Player.SetFinishStatus(PuzzleName.Showa, true);
        Open(PuzzleName.Showa);
        // The search includes inactive objects, so it finds the camera even if it is not yet
        // switched on.
        var flight = Play.Scene!.PuzzleEffectObj.GetBelow<Camera>(withInactive: true)!;
        // Ten looks, three seconds apart, follow 30 seconds of the camera's flight.
        for (var i = 0; i < 10; i++)
        {
            App.Run(3);
            AssertSeesAll(flight);
        }

        Hand.Click("FinishShowManual");
        App.Run(0.5f);
        AssertSeesAll(Play.CurrentCamera!);
    }

    [Fact]
    public void LeavingWithTheLastPieceStillFinishesTheKit()
    {
        Open(PuzzleName.Showa);
        UnlockAll();
        // Worked out first, because placing the pieces brings Tray.Left down to 0.
        var expected = Player.GetGoods(GoodsType.Coin) + CoinsOfKit(Tray.Left);
        while (Tray.Left > 0) Level.PlaceNext();
        // Pressed without any wait after the last piece, so finish and coins must survive the
        // leaving.
        Hand.Key(Key.Back);
        App.RunUntilIdle();

        Assert.Equal((true, expected), (Player.GetFinishStatus(PuzzleName.Showa), Player.GetGoods(GoodsType.Coin)));
    }

    [Fact]
    public void OnlyTheFirstFinishPaysItsCoins()
    {
        Open(PuzzleName.Showa);
        UnlockAll();
        // The sum depends on the number of pieces left, so it is taken before they are placed.
        var (before, coins) = (Player.GetGoods(GoodsType.Coin), CoinsOfKit(Tray.Left));
        Level.FinishLevel();
        App.RunUntil(() => Kit.Reward.RewardChip.IsActive);
        Assert.Equal("+" + Texts.Number(coins), Kit.Reward.RewardCoins.Text);

        Leave();
        Level.Start(PuzzleName.Showa, new() { IsReplay = true });
        Level.FinishLevel();
        App.RunUntilIdle();
        // The replay is finished too, yet the balance may exceed the first one by a single payment
        // only.
        Assert.Equal(before + coins, Player.GetGoods(GoodsType.Coin));
    }

    [Theory]
    [InlineData(PuzzleName.WindmillVillageBigMap, 0, "NO_VIP")]
    [InlineData(PuzzleName.AliceWonderlandBigMap, 0, "")]
    [InlineData(PuzzleName.AliceWonderlandBigMap, 2, "VIP")]
    [InlineData(PuzzleName.CleopatraBigMap, 0, "")]
    [InlineData(PuzzleName.CleopatraBigMap, 3, "PETRA First")]
    [InlineData(PuzzleName.CleopatraBigMap, 3, "PETRA Second", CharacterForm.Second)]
    public void DecorationsShowOnlyToThoseWhoHaveEarnedThem(
        PuzzleName level, int character, string expected, CharacterForm form = CharacterForm.First)
    {
        // Where no data is found for the number, nothing is unlocked. The forms are added before
        // opening, when the decorations are chosen.
        CharacterDataManager.Instance.GetCharacterDataById(character)?.AvatarUnlockList.Add(form);
        Player.SetFinishStatus(level, true);
        Open(level);
        string[] holders = ["VIP", "NO_VIP", "PETRA", "First", "Second"];
        // Keeps the order of the holders, so Petra's second form reads "PETRA Second"; a first
        // form shown along with it would add a word and fail.
        var shown = holders.Where(name => Play.Scene!.PuzzleEffectObj.FindDeep(name).OrNone()?.IsActive == true);
        Assert.Equal(expected, string.Join(' ', shown));
    }

    [Theory]
    [InlineData(false, "ShowCamera")]
    [InlineData(true, "MemberCamera(Clone)")]
    public void TheTourShowsMembersWhatIsBehindTheDoor(bool isMember, string camera)
    {
        if (isMember) VipDataManager.Instance.BuyMonthCardSuccess();
        Player.SetFinishStatus(PuzzleName.AliceWonderlandBigMap, true);
        Open(PuzzleName.AliceWonderlandBigMap);
        // Nine seconds bring the tour to the door, where members get another camera.
        App.Run(9);
        var show = Play.Scene!.PuzzleEffectObj;
        // Single throws unless exactly one camera is found, so the tour's two cameras may not run
        // together.
        Assert.Equal(camera, show.GetAllBelow<Camera>().Single().Name);
        Assert.Equal(camera, show.Get<ModelTaps>()!.View!.Name);
        // An opened wing is a turned one: for members each wing must have left its identity
        // rotation, for others none may.
        Assert.All(show.FindDeep("VIP_DOOR")!.Children, wing => Assert.Equal(isMember, wing.Rotation != Quaternion.Identity));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AnUnlockedCharacterAppearsInTheTourOfItsBoard(bool isUnlocked)
    {
        const int Suzu = (int)CharacterEnum.YUKATE;
        if (isUnlocked) CharacterDataManager.Instance.GetCharacterDataById(Suzu)!.AvatarUnlockList.Add(CharacterForm.First);
        Player.SetFinishStatus(PuzzleName.Showa, true);
        Open(PuzzleName.Showa);
        var dancer = Play.Scene!.PuzzleEffectObj.FindDeep("YUKATE_dance")!;
        App.Run(1);
        Assert.Equal(isUnlocked, dancer.IsActive);

        Hand.Click("FinishShowManual");
        App.Run(0.5f);
        // The dancer belongs to the tour alone, so the manual view hides her even when she is
        // unlocked.
        Assert.False(dancer.IsActive);
    }

    [Theory]
    [InlineData(PuzzleName.AliceWonderlandBigMap, "wonderland")]
    [InlineData(PuzzleName.Windmill, "bg5")]
    public void ALevelsOwnTunePlaysInsteadOfTheGamesMusic(PuzzleName level, string tune)
    {
        Open(level);
        Assert.Equal(tune, GameManager.Instance!.SoundManager!.SoundBg);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheWindmillVillageOffersTheMembershipAfterItsFinish(bool isMember)
    {
        if (isMember) VipDataManager.Instance.BuyMonthCardSuccess();
        Player.SetFinishStatus(PuzzleName.WindmillVillageBigMap, true);
        Open(PuzzleName.WindmillVillageBigMap);
        // The offer comes some time after opening, so seven seconds pass before its presence or
        // absence is judged.
        App.Run(7);
        Assert.Equal(!isMember, IsOpen(GameState.PuzzleModelVipPanel));
    }

    [Fact]
    public void TheFirstKitsGuideEndsWithItsPiece()
    {
        string[] controls = ["CloseBattleBtn", "ReplayBtn", "tipBtn", "TurnRightBtn"];
        // Step 2 is the state before this guide: opening the kit moves it to 4 and placing the
        // piece to 5.
        Player.SetKitInfoGuide(2);
        Open(PuzzleName.Showa);
        var guide = Kit.Guide;
        Assert.Equal((4, Texts.Get(TextId.KitGuideDrag)), (Player.GetKitInfoGuide(), guide.Bubble.Words.Text));
        Assert.True(guide.Bubble.Owner.IsActive && guide.Hand.Carried.Owner.IsActive);
        // While the guide leads, none of these controls may be touched; the same list must be free
        // again after the piece.
        Assert.DoesNotContain(controls, Hand.Sight.CanTouch);
        Assert.Single(Tray.Pieces, piece => piece.Glow.IsActive);

        // Kept before the placing, so it can be compared with the part that PlaceNext really took.
        var slot = guide.Slot!;
        Assert.True(PartName.Match(slot.Name, Level.PlaceNext().Part));
        App.Run(0.3f);
        Assert.Equal((5, true), (Player.GetKitInfoGuide(), Play.IsKitInfoFromGuide));
        Assert.False(guide.Bubble.Owner.IsActive || guide.Hand.Pointer.Owner.IsActive);
        Assert.All(controls, control => Assert.True(Hand.Sight.CanTouch(control), control));
        Assert.True(IsOpen(GameState.ToastPrefab));
        Assert.True(Tray.Current!.ComponentScrollRect.Enabled);
    }

    [Fact]
    public void TheFirstKitsGuideLetsAPlaceOutOfSightBeFoundFirst()
    {
        // A window this narrow cuts the board off at the sides, so a slot can lie out of sight.
        App.Screen.Resize(300, 1200);
        Open(PuzzleName.Showa);
        // Leaves open the free slot that lies farthest from the middle of the window, to the left
        // or right.
        BeginWithAllBut(FreeSlots.MaxBy(slot => MathF.Abs(HeldPiece.ScreenPointOf(slot).X - App.Screen.Width / 2f))!);
        Assert.Equal(Texts.Get(TextId.KitGuideMove), Kit.Guide.Bubble.Words.Text);
        // No piece can be taken until the place has been found, so the player has to move the
        // board first.
        Assert.DoesNotContain(Tray.Pieces, piece => piece.Handle.Enabled);
        var isLeft = HeldPiece.ScreenPointOf(Kit.Guide.Slot!).X < App.Screen.Width / 2f;
        // A place off to the left is brought in by dragging to the right, so the hand must show
        // that direction.
        Assert.Equal(isLeft, HandMovesRight());
        Level.PlaceNext();
        App.Run(0.3f);
        Assert.Equal(5, Player.GetKitInfoGuide());

        bool HandMovesRight()
        {
            var places = new List<float>();
            for (var i = 0; i < 20; i++)
            {
                App.Step(0.1f);
                places.Add(Kit.Guide.Hand.Pointer.Owner.LocalPosition.X);
            }

            // Pairs each of the 20 places with the next, which gives 19 steps. A hand that moves
            // left rises only when it jumps back to its start, so more than 3 rising steps mean a
            // move to the right.
            return places.Zip(places[1..]).Count(step => step.Second > step.First) > 3;
        }
    }

    [Fact]
    public void TheGuideOfAKitThatWasBegunLeadsToTheOnlyPieceThatCanBePlaced()
    {
        Open(PuzzleName.Showa);
        // The name is taken before the kit is left, as the reopened scene has slots of its own to
        // compare with.
        var name = FreeSlots.First().Name;
        BeginWithAllBut(FreeSlots.First());
        Assert.Equal(name, Kit.Guide.Slot!.Name);
    }

    [Fact]
    public void ATipBringsItsSlotIntoTheMiddleAndHelpFillsIt()
    {
        Open(PuzzleName.Showa);
        Own(GoodsType.Tip, 1);
        // Looked up before the click, as this is the open slot that the tip is expected to choose.
        var slot = Play.Scene!.FindOpenSlot()!;
        Hand.Click("tipBtn");
        App.RunUntil(() => Play.Scene.TipPiece != null);
        Level.Wait(5.5f);
        Assert.Equal(App.Screen.Width / 2f, HeldPiece.ScreenPointOf(slot).X, 1f);

        Hand.Click("helpMeBtn");
        Level.Wait(1.2f);
        Assert.True(slot.IsFilled);
    }

    [Fact]
    public void OnlyItsOwnFirstThreeSharesPayAndAreMarkedSo()
    {
        Player.SetFinishStatus(PuzzleName.Showa, true);
        Open(PuzzleName.Showa);
        var coins = Player.GetGoods(GoodsType.Coin);
        // Neither a share that was not done nor one from another screen may pay or use up a paid
        // one; the first round below would otherwise miss coins + 100.
        Share(isDone: false, GameState.kitBattlePanel);
        Share(isDone: true, GameState.puzzleResultPanel);
        var mark = Kit.OnFinish.Get<KitShare>()!.ShareGetGold;
        for (var paid = 1; paid <= 3; paid++)
        {
            Assert.True(mark.ActiveSelf);
            Share(isDone: true, GameState.kitBattlePanel);
            // The three rounds bring the balance to 100, 200 and 300 above the start, after which
            // the mark is gone.
            Assert.Equal(coins + 100 * paid, Player.GetGoods(GoodsType.Coin));
        }

        Assert.False(mark.ActiveSelf);

        void Share(bool isDone, GameState screen)
        {
            LiveActioncameraController.OnShareClickOkCallBack.Raise(isDone, screen);
            App.RunUntilIdle();
        }
    }

    /// <summary>
    /// Viewport coordinates run from 0 to 1 across the picture, so a corner on or beyond an edge
    /// fails.
    /// </summary>
    private static void AssertSeesAll(Camera camera) => Assert.All(
        ModelBounds.Corners(Play.Scene!.PuzzleObj),
        corner => Assert.True(camera.WorldToViewport(corner) is { X: > 0 and < 1, Y: > 0 and < 1 }));

    private void AssertRightButtonCarriesTheModel()
    {
        var (before, middle) = (Seen(), Kit.Board.Rect!.ScreenArea.Centre);
        Hand.Drag(middle, middle + new Vector2(60, 0), 0.2f, button: 1);
        App.Run(0.5f);
        // The target must move right on the screen by more than 5 pixels; the drag is 60, but no
        // exact ratio is asked for.
        Assert.True(Seen() > before + 5);

        static float Seen() => Play.CurrentCamera!.WorldToScreen(Play.CameraControl!.Target!.Position).X;
    }

    /// <summary>Opens the kit with its guide, and with one piece left that can be placed.</summary>
    private void BeginWithAllBut(AssemblyController slot)
    {
        // ToList is needed here: the query reads the tray, which has to be done before the screen
        // is left.
        var placed = FreeSlots.Where(other => other != slot).Select(other => other.Name).ToList();
        Leave();
        Player.SetPuzzleProgress(PuzzleName.Showa, ProgressRecord.Write(PuzzleName.Showa, placed));
        Player.SetKitInfoGuide(2);
        Open(PuzzleName.Showa);
    }

    private void UnlockAll()
    {
        // The kit is opened again afterwards, because its locked pieces are freed by the finished
        // levels on opening.
        FinishLevelsOfKit();
        Open(PuzzleName.Showa);
    }
}
