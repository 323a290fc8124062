using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Enums;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Ui;

namespace Brenvale.Desktop.Scripting;

/// <summary>
/// Plays the running level with the mouse: scrolls the tray, turns the model, follows guides and drags pictures onto their places.
/// <c>new LevelHand(app).FinishLevel()</c> returns when the last piece is placed.
/// </summary>
public sealed class LevelHand(App app, Hand? hand = null)
{
    private const float LongFrame = 0.05f;
    private const float SecondsToHold = 0.3f;
    private const float LongestTurn = 120;

    public Hand Hand { get; } = hand ?? new(app);

    /// <summary>Runs while a piece is held over its place.</summary>
    public Action<TrayPiece>? WhileHeld { get; set; }

    public LevelScreen Screen => Open ?? throw new InvalidOperationException("No level screen is open.");

    private static PuzzleManager Puzzle => PuzzleManager.Instance;

    private static LevelScreen? Open => UIManager.Instance.GetObjByGameState(Puzzle.ScreenState).OrNone()?.Get<LevelScreen>();

    private PieceTray Tray => Screen.Tray;

    private bool IsHeld => Screen is BattlePanel { Auto.IsAssembling: true } or BattlePanel { Clock.IsScreenHeld: true };

    /// <summary>Starts a level without going through a menu, and waits for its screen.</summary>
    public LevelScreen Start(PuzzleName level, PlayOptions? options = null)
    {
        Puzzle.StartPuzzle(level, options);
        return WaitForScreen();
    }

    public LevelScreen WaitForScreen()
    {
        app.RunUntil(() => Open != null && Open.Tray.Groups.Count > 0, wanted: $"The screen of {Puzzle.CurrentLevel}");
        Wait(0.3f);
        while (UIManager.Instance.IsOpenPanel(GameState.SwitchUI)) Wait(LongFrame);
        return Screen;
    }

    public void FinishLevel()
    {
        var screen = WaitForScreen();
        new LevelTutorials(app, this).CloseIntroductions();
        WaitForTurn();
        while (screen.Tray.Left > 0) PlaceNext();
        Wait(screen.FinishCheckDelay + LongFrame);
    }

    /// <summary>Places a piece that is due, after whatever it takes to get at one.</summary>
    public TrayPiece PlaceNext()
    {
        for (var tries = 0; tries < 30; tries++)
        {
            WaitForTurn();
            var due = Tray.Current!.Pieces.Where(IsDue).MinBy(DistanceInTray);
            if (due != null)
            {
                Place(due);
                return due;
            }

            LookFurther();
        }

        throw new InvalidOperationException($"{Puzzle.CurrentLevel}: none of the {Tray.Left} pieces that are left can be placed.");
    }

    /// <inheritdoc cref="LevelTutorials.Follow"/>
    public void FollowTutorial() => new LevelTutorials(app, this).Follow();

    public void Place(TrayPiece piece)
    {
        var slot = LevelScreen.SlotOf(piece)!;
        if (Screen is kitBattlePanel kit) BringIntoView(slot, kit.Board.Rect!.ScreenArea);
        Take(piece);

        // On a busy machine the press reaches the window after the pull. The piece is then taken because the pointer rests on it.
        if (!Screen.Held.IsHeld) Wait(SecondsToHold);
        if (!Screen.Held.IsHeld)
        {
            Hand.Release();
            throw Fault(piece, $"can't be taken under {PointerEvents.Current.FrontHit(Hand.Position)?.Name}");
        }

        HoldOver(piece);
        WhileHeld?.Invoke(piece);
        Hand.Release();
        if (!piece.IsPlaced) throw Fault(piece, $"was not taken from the side {Puzzle.CurrentDirect}");
        app.Frames();
    }

    /// <summary>Pulls a piece out of the tray and keeps hold of it.</summary>
    public void Take(TrayPiece piece)
    {
        ScrollTo(piece);
        FollowTutorial();
        Hand.Press(piece.Rect!.ScreenArea.Centre);
        Hand.MoveBy(new Vector2(0, 30));
    }

    /// <summary>Moves the held picture over its place, or some canvas units beside it.</summary>
    public void HoldOver(TrayPiece piece, Vector2 aside = default)
    {
        var place = HeldPiece.ScreenPointOf(LevelScreen.SlotOf(piece)!) + aside * Screen.Rect!.Canvas!.ScaleFactor;
        Hand.MoveTo(place);
    }

    /// <summary>Drags across the middle of the window; -1 is to the left, 1 to the right.</summary>
    public void Swipe(int side)
    {
        var middle = new Vector2(app.Screen.Width / 2f, app.Screen.Height * 0.55f);
        Hand.Drag(middle, middle + new Vector2(side * 80, 0), 0.06f);
        WaitForCamera();
    }

    /// <summary>Lets time pass in long frames, which keeps whole levels cheap.</summary>
    public void Wait(float seconds)
    {
        for (var time = 0f; time < seconds; time += LongFrame) app.Step(LongFrame);
    }

    private static InvalidOperationException Fault(TrayPiece piece, string what) => new($"{Puzzle.CurrentLevel}: {piece.Name} {what}.");

    private bool IsDue(TrayPiece piece)
    {
        if (piece.IsPlaced || !piece.Handle.Enabled) return false;
        var slot = LevelScreen.SlotOf(piece);
        return slot != null && slot.Owner.IsActive && !slot.IsShielded() && Screen.MayAim(piece);
    }

    private float DistanceInTray(TrayPiece piece) => MathF.Abs(piece.Rect!.ScreenArea.Centre.X - Tray.Well.ScreenArea.Centre.X);

    /// <summary>Waits until nothing else holds the level: a countdown, a greeting, or pieces that fly by themselves.</summary>
    private void WaitForTurn()
    {
        FollowTutorial();
        for (var waited = 0f; IsHeld; waited += LongFrame)
        {
            if (waited > LongestTurn) throw new InvalidOperationException($"{Puzzle.CurrentLevel} doesn't go on.");
            Wait(LongFrame);
        }
    }

    private void LookFurther()
    {
        if (Tray.Current!.PuzzleResult) ChooseNextGroup();
        else if (Screen is BattlePanelGuide guide && guide.CurrentGuideObj != null) FollowGuide();
        else if (Screen is kitBattlePanel kit) TurnBoard(kit);
        else Swipe(1);
    }

    private void ChooseNextGroup()
    {
        Hand.Click(Tray.Groups[Tray.FirstOpen].ComponentLabelBtn.Owner);
        Wait(0.3f);
    }

    private void FollowGuide()
    {
        if (Tray.Current!.ComponentScrollRect.Enabled) WheelTray(-2);
        else Swipe(Puzzle.CurrentDirect == Direction.Direction_Front ? 1 : -1);
    }

    private void TurnBoard(kitBattlePanel kit)
    {
        if (kit.TurnButtons.IsActive) Hand.Click("TurnRightBtn");
        else BringIntoView(kit.Guide.Slot!, kit.Board.Rect!.ScreenArea, isTouched: true);
        WaitForCamera();
        Wait(0.6f);
    }

    private void BringIntoView(AssemblyController slot, Box2 view, bool isTouched = false)
    {
        var inner = new Box2(view.Min + view.Size * 0.2f, view.Size * 0.6f);
        for (var tries = 0; tries < 4 && (isTouched || !inner.Contains(HeldPiece.ScreenPointOf(slot))); tries++, isTouched = false)
        {
            var way = Vector2.Clamp(view.Centre - HeldPiece.ScreenPointOf(slot), -inner.Size / 2, inner.Size / 2);
            Hand.Drag(view.Centre, view.Centre + way, 0.06f);
        }
    }

    private void ScrollTo(TrayPiece piece)
    {
        // The gap of the last piece closes first.
        Skip(0.25f);
        var well = Tray.Well.ScreenArea;
        for (var tries = 0; tries < 40 && DistanceInTray(piece) > well.Width * 0.42f; tries++)
        {
            var pixels = well.Centre.X - piece.Rect!.ScreenArea.Centre.X;
            WheelTray((int)MathF.Round(pixels / piece.Rect.ScreenArea.Width));
        }
    }

    private void WheelTray(int notches)
    {
        Hand.MoveTo(Tray.Well.ScreenArea.Centre);
        Hand.Wheel(notches);
        Skip(0.5f);
    }

    /// <summary>Two frames: in the first a motion ends, in the second the layout follows.</summary>
    private void Skip(float seconds)
    {
        app.Step(seconds);
        app.Step(LongFrame);
    }

    private void WaitForCamera()
    {
        while (Puzzle.CameraControl!.IsTurning()) app.Step(LongFrame);
    }
}
