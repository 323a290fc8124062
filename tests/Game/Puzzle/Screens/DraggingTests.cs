/*
 * Plays a small model of 14 pieces with a simulated mouse and checks how pieces are pulled, held,
 * placed, refused and taken back, and how wheel, swipes and keys change the view. The constructor
 * opens the level before each test. Hand makes the plain mouse moves, Level bundles them into
 * steps such as Take and HoldOver, and App.Run lets game time pass so that animations can end.
 * Several tests end by placing a piece or finishing the level, which shows that the screen can
 * still be played.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Tests.Puzzle.Screens;

/// <summary>The tray, the piece in the hand and the model under the mouse.</summary>
public sealed class DraggingTests : LevelScreenTest
{
    /// <summary>
    /// xUnit builds a new instance for each test and theory case, so the level is opened anew each
    /// time.
    /// </summary>
    public DraggingTests() => Open(PuzzleName.RamenShop);

    private TrayPiece First => Piece("A01");

    private ScrollView Strip => Tray.Current!.ComponentScrollRect;

    [Fact]
    public void AFlickOutOfTheTrayPlacesAPieceWithinThreeFrames()
    {
        // No App.Run stands between press, move and release, so the piece must be placed by the
        // few frames that these calls take themselves.
        Hand.Press(First.Rect!.ScreenArea.Centre);
        Level.HoldOver(First);
        Hand.Release();

        Assert.True(First.IsPlaced);
        Assert.Equal("13 of 14 left", Level.Screen.Header.Left.Text);
    }

    [Fact]
    public void ASlantingPullLeavesTheTrayWhereItIs()
    {
        Hand.Press(Piece("A04").Rect!.ScreenArea.Centre);
        // The pull goes further sideways than up, 120 against 90, and must still lift the piece
        // while the content stays at 0.
        Hand.MoveBy(new Vector2(-120, 90));

        Assert.Equal((true, 0), (Level.Screen.Held.IsHeld, MathF.Round(Strip.Content!.AnchoredPosition.X)));
    }

    [Fact]
    public void APieceCanBePulledOutWhileTheTrayIsBeingScrolled()
    {
        Hand.Press(Tray.Pieces[2].Rect!.ScreenArea.Centre);
        Hand.MoveBy(new Vector2(-150, 0), 0.4f);
        Assert.False(Level.Screen.Held.IsHeld);
        Assert.True(Strip.HorizontalPosition > 0);

        // This goes on with the same press: the level move of 150 only scrolled, and the 90
        // upwards then lifts a piece.
        Hand.MoveBy(new Vector2(0, 90), 0.1f);
        Assert.True(Level.Screen.Held.IsHeld);
    }

    [Fact]
    public void ThePointerOnThePlaceCountsLikeThePicture()
    {
        Level.PlaceNext();
        var piece = Tray.Pieces.First(other => !other.IsPlaced && LevelScreen.SlotOf(other)!.Owner.IsActive);
        Level.Take(piece);
        // Puts the mouse itself on the slot's point on the screen, where other tests let HoldOver
        // choose the place.
        Hand.MoveTo(HeldPiece.ScreenPointOf(LevelScreen.SlotOf(piece)!));
        Hand.Release();

        Assert.True(piece.IsPlaced);
    }

    [Theory]
    [InlineData(0.03f, 0.85f, true)]
    [InlineData(0.5f, 0.1f, false)]
    public void APieceThatMissesGoesBackAndCanBeTakenAgain(float x, float y, bool isTold)
    {
        // Measured before the drag, because the refused piece must come back at this very width.
        var width = First.Rect!.Width;
        Level.Take(First);
        Level.HoldOver(First);
        // Over its own slot the piece flickers and turns partly transparent; both must end as soon
        // as it moves off, while it is still held.
        Assert.Equal((true, true), (Level.Screen.Held.Flicker.IsFlickering, Level.Screen.Held.Select.Picture.Alpha < 1));
        Hand.MoveTo(new Vector2(App.Screen.Width * x, App.Screen.Height * y));
        Assert.Equal((false, false), (Level.Screen.Held.Flicker.IsFlickering, Level.Screen.Held.Select.Picture.Alpha < 1));
        Hand.Release();
        App.Run(0.4f);

        Assert.Equal((false, width, true), (First.IsPlaced, First.Rect.Width, First.Picture.Owner.IsActive));
        Assert.Equal(isTold, Level.Screen.Held.TipsPosError.IsActive);
        // Taking and placing the same piece once more shows that the refusal left nothing locked.
        Level.Place(First);
    }

    /// <summary>The slots of other pieces may open during a drag, as in the star challenge.</summary>
    [Fact]
    public void APieceBlinksOverAnothersSlotAndNoLongerOverTheTray()
    {
        Level.Take(First);
        // The slots are opened only after the piece is in the hand, so the change happens in the
        // middle of the drag.
        Play.Placing.OpenAll();
        // Aim must refuse First at the chosen point; a slot that would accept it could not show
        // the blinking over a wrong place.
        Level.HoldOver(Tray.Pieces.First(other => !Play.Placing.Aim(First.Name, HeldPiece.ScreenPointOf(LevelScreen.SlotOf(other)!))));
        Assert.Equal((true, true), (Play.WrongSlot != null, Level.Screen.Held.Flicker.IsFlickering));

        Hand.MoveTo(Tray.Well.ScreenArea.Centre);
        Assert.False(Level.Screen.Held.Flicker.IsFlickering);
    }

    [Fact]
    public void ARefusedPieceLeavesTheEndOfTheTrayInSight()
    {
        // Scrolls to the far end and lets the strip settle before its place is noted; the refused
        // piece must bring the content back to within 1 of it.
        Strip.HorizontalPosition = 1;
        App.Run(0.2f);
        var place = Strip.Content!.AnchoredPosition.X;
        Level.Take(Tray.Pieces[^2]);
        Hand.MoveTo(new Vector2(App.Screen.Width * 0.03f, App.Screen.Height * 0.85f));
        App.Run(1);
        Hand.Release();
        App.Run(0.5f);

        Assert.Equal(place, Strip.Content.AnchoredPosition.X, 1f);
    }

    [Fact]
    public void LosingFocusDropsThePieceWhereItIs()
    {
        Level.Take(First);
        Level.HoldOver(First);
        // There is no release here: losing the focus alone has to end the drag and place the
        // piece.
        App.SetFocus(false);

        Assert.True(First.IsPlaced);
        Assert.False(Play.CameraControl!.HoldsPiece);
    }

    [Fact]
    public void TheWheelScrollsOverTheTrayAndZoomsOverTheModel()
    {
        Hand.MoveTo(Tray.Well.ScreenArea.Centre);
        // Two notches one way and one back leave the strip scrolled by a part, so the position is
        // above 0 only if the directions differ and both count.
        Hand.Wheel(-2);
        Hand.Wheel(1);
        App.Run(0.5f);
        Assert.True(Strip.HorizontalPosition > 0);
        Assert.False(Panel.Zoom.OnCameraPinMove);

        Hand.MoveTo(Panel.ModelArea.ScreenArea.Centre);
        Hand.Wheel(1);
        App.Run(0.6f);
        // The tip button cannot be touched in the zoomed view, which makes it the sign for whether
        // the normal view is back.
        Assert.False(Hand.Sight.CanTouch("tipBtn"));

        Hand.Key(Key.Back);
        App.Run(0.6f);
        Assert.True(Hand.Sight.CanTouch("tipBtn"));
        Level.PlaceNext();
    }

    [Fact]
    public void TheWheelDoesNotZoomWhileAPieceIsHeld()
    {
        Level.Take(First);
        Hand.MoveTo(Panel.ModelArea.ScreenArea.Centre);
        Hand.Wheel(2);
        App.Run(0.6f);
        Assert.Equal((true, false), (Panel.Held.IsHeld, Panel.Zoom.OnCameraPinMove));
    }

    [Fact]
    public void TheFreeMouseBringsTheTrayBackFromTheZoomedViewButADragDoesNot()
    {
        var (model, tray) = (Panel.ModelArea.ScreenArea.Centre, Tray.Well.ScreenArea.Centre);
        Hand.MoveTo(model);
        Hand.Wheel(1);
        App.Run(0.6f);
        // The drag with button 1 ends over the tray and the zoom must outlast it; only the later
        // move without a button may end it.
        Hand.Drag(model, tray, 0.2f, button: 1);
        App.Run(0.6f);
        Assert.True(Panel.Zoom.OnCameraPinMove);

        // The drag left the mouse over the tray, so it goes back to the model first and then
        // enters the tray freely.
        Hand.MoveTo(model);
        App.Run(0.1f);
        Hand.MoveTo(tray);
        App.Run(0.6f);
        Assert.False(Panel.Zoom.OnCameraPinMove);
    }

    [Theory]
    [InlineData(0.55f, 300, Direction.Direction_Left)]
    [InlineData(0.55f, -60, Direction.Direction_Right)]
    [InlineData(0.55f, 18, Direction.Direction_Front)]
    [InlineData(0.08f, -200, Direction.Direction_Front)]
    public void ASwipeOverTheModelTurnsItOnce(float height, float pixels, Direction facing)
    {
        // Swiping right by 300 shows the left side and left by 60 the right side, while 18 pixels
        // are too few to turn. At 0.08 of the height even 200 pixels leave the front in view.
        var start = new Vector2(App.Screen.Width / 2f, App.Screen.Height * height);
        Hand.Press(start);
        Hand.MoveBy(new Vector2(pixels, 0), 0.1f);
        App.Run(2);

        // The finger moves on after the turn.
        Hand.MoveBy(new Vector2(0, 5), 0.1f);
        App.Run(2);
        Hand.Release();

        Assert.Equal(facing, Play.CurrentDirect);
    }

    [Fact]
    public void ASwipeRightAfterTheWheelDoesNotTurnTheModel()
    {
        Hand.MoveTo(Panel.ModelArea.ScreenArea.Centre);
        // The swipe straight after the wheel is ignored; the same swipe 0.3 seconds later turns
        // the model.
        Hand.Wheel(-1);
        Level.Swipe(1);
        Assert.Equal(Direction.Direction_Front, Play.CurrentDirect);
        App.Run(0.3f);
        Level.Swipe(1);
        Assert.NotEqual(Direction.Direction_Front, Play.CurrentDirect);
    }

    [Fact]
    public void UndoIsOfferedForAPieceThatFloatsAndBringsItBack()
    {
        Level.PlaceNext();
        // A piece placed in the normal way offers no undo, so the button seen later belongs to the
        // shielded one.
        Assert.False(Hand.Sight.CanTouch("UndoBtn"));
        // Needs a slot that is open but still shielded, so that the piece can be placed there
        // ahead of its turn.
        var early = Tray.Pieces.First(piece => LevelScreen.SlotOf(piece) is { Owner.IsActive: true } slot && slot.IsShielded());
        Level.Place(early);

        Hand.Click("UndoBtn");
        App.Run(0.4f);

        // Of 14 pieces one stays placed and the early one is back in the tray, which leaves 13.
        Assert.Equal((13, false), (Tray.Left, Hand.Sight.CanTouch("UndoBtn")));
        Level.FinishLevel();
    }

    [Fact]
    public void TheDrawingIsDraggedWithoutTurningTheModelAndSpringsBack()
    {
        Hand.Click("DrawingBtn");
        // The picture arrives some time after the click, so the drag waits for its sprite.
        App.RunUntil(() => Panel.Drawing.TitleImage.Sprite is not null);
        App.Run(0.4f);
        Hand.Drag("drawingsItem", new Vector2(2000, 0), 0.2f);
        App.Run(1);

        Assert.Equal(Direction.Direction_Front, Play.CurrentDirect);
        // The pull of 2000 goes far past the edge; the drawing must spring back until its centre
        // lies on the right edge, within 2 pixels.
        Assert.InRange(Panel.Drawing.DrawingsItem.ScreenArea.Centre.X, App.Screen.Width - 2, App.Screen.Width + 2);
    }

    [Theory]
    [InlineData(540, 960, false)]
    [InlineData(1920, 1080, true)]
    public void TheDrawingStandsBesideTheLevelWhereTheWindowHasRoom(int width, int height, bool isBeside)
    {
        App.Screen.Resize(width, height);
        App.Run(0.2f);
        Hand.Click("DrawingBtn");
        var (drawing, column) = (Panel.Drawing.DrawingsItem.ScreenArea, Panel.Rect!.ScreenArea);
        // Beside means that the drawing's left edge begins where the level's column ends, with one
        // pixel allowed for rounding.
        Assert.Equal(isBeside, drawing.Min.X >= column.Max.X - 1);
        Assert.InRange(drawing.Max.X, 0, width);
        Assert.Equal(drawing.Width, drawing.Height, 1f);
    }

    [Fact]
    public void ALevelThatIsLeftGoesOnWithItsPiecesAndItsTime()
    {
        Play.Replay();
        Level.Wait(2);
        // The parts are kept to compare them with the reopened tray; both lists are sorted there,
        // so the order of placing does not matter.
        string[] placed = [Level.PlaceNext().Part, Level.PlaceNext().Part];
        Level.Wait(20);
        Hand.Key(Key.Back);
        Assert.False(IsOpen(GameState.BattleUI));

        Open(PuzzleName.RamenShop);
        Assert.Equal(placed.Order(), Tray.Pieces.Where(piece => piece.IsPlaced).Select(piece => piece.Part).Order());
        Level.FinishLevel();

        // The lower bound of 22 can only be met if the 20 seconds waited before leaving are
        // carried over into the reopened level.
        Assert.InRange(Store.GetFloat(Play.CurrentLevelTimeKey), 22, 60);
        Assert.True(Play.IsNewRecord);
    }

    [Fact]
    public void TheBackKeyCannotSkipTheResultThatPaysTheCoins()
    {
        Level.FinishLevel();
        // The key comes straight after the last piece, before the result panel is awaited, and
        // must not lead out past it.
        Hand.Key(Key.Back);
        WaitFor(GameState.puzzleResultPanel);

        Assert.False(IsOpen(GameState.BattleUI));
        // For the 14 pieces this comes to 42 + 140 = 182 coins.
        Assert.Equal(14 * 3 + 140, Play.Reward.Coins);
    }

    [Fact]
    public void AReplayFillsTheTrayAgain()
    {
        Level.PlaceNext();
        Hand.Click("ReplayBtn");
        App.Run(0.4f);
        Hand.Click("YesBtnObj");
        Level.Wait(2);

        Assert.Equal(14, Tray.Left);
        Level.FinishLevel();
    }

    [Theory]
    [InlineData(540, 960)]
    [InlineData(1080, 2340)]
    [InlineData(1536, 2048)]
    [InlineData(1920, 1080)]
    public void TheModelStandsBetweenHeaderAndButtonsInEveryWindow(int width, int height)
    {
        App.Screen.Resize(width, height);
        App.Run(0.2f);
        // The room for the model runs from the upper edge of FinishHide to the lower edge of the
        // header; y grows upwards.
        var (bottom, top) = (Level.Screen.FinishHide.ScreenArea.Max.Y, Level.Screen.Header.Rect!.ScreenArea.Min.Y);

        Assert.All(Play.Scene!.Slots, slot => Assert.InRange(HeldPiece.ScreenPointOf(slot).Y, bottom, top));
        Assert.All(["CloseBattleBtn", "ReplayBtn", "TurnLeftBtn", "tipBtn"], name => Assert.True(Hand.Sight.CanTouch(name), name));
        Level.PlaceNext();
    }
}
