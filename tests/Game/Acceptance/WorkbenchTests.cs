/*
 * Drives the workbench scene with a simulated hand and checks tray, model, counter and camera
 * after measured spans of time. The constructor loads the scene and lets three frames pass before
 * it looks for the bench. Carry lifts a piece and holds it over its slot, and the test itself
 * decides when to release. Many checks depend on how long the app has run since the last action,
 * so the order and length of the runs matter.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Tests.Acceptance;

/// <summary>A player builds a landmark of forty pieces: tray, hand, model and camera play together.</summary>
public sealed class WorkbenchTests : IDisposable
{
    private readonly App app = new(new AppOptions { ContentFolder = TestContent.Folder, Width = 720, Height = 1280 });
    private readonly Hand hand;
    private readonly Workbench bench;

    public WorkbenchTests()
    {
        // Set before anything is loaded, so an error that is logged during loading fails the test
        // as well.
        app.Log.ThrowsErrors = true;
        GameStart.Prepare(app);
        app.Get<Scenes>().Load("Workbench");
        app.Frames(3);
        hand = new Hand(app);
        bench = app.World.FindComponents<Workbench>().Single();
    }

    /// <summary>
    /// This name hides the engine's Camera type inside the class, which is why Carry writes
    /// Engine.Camera.
    /// </summary>
    private SceneObject Camera => bench.View.Owner;

    public void Dispose() => app.Dispose();

    [Fact]
    public void APieceGlidesIntoItsSlotWithItsSound()
    {
        var slot = Slot("A01");
        var piece = slot.Parent!.FindChild("A01_item")!;
        // Both positions are noted before the lift: the piece's final place, and where the next
        // card lies while A01 is still in the tray.
        var (place, next) = (piece.Position, Card("A02").Rect!.WorldCentre.X);
        Carry("A01");
        Assert.True(piece.IsActive);
        Assert.Equal("Transparent", piece.Get<MeshRenderer>()!.SharedMaterial!.Name);
        app.Run(0.5f);
        // The next card has moved 1.52 to the left into the room that the lifted one gave up.
        Assert.Equal(1.52f, next - Card("A02").Rect!.WorldCentre.X, 2);

        hand.Release();
        Assert.False(slot.IsActive);
        Assert.NotEqual(place, piece.Position);
        // The sound belongs to the arrival and not to the release: it is silent after 0.1, plays
        // after 0.2, and by 0.4 the piece rests exactly in its place.
        app.Run(0.1f);
        Assert.False(bench.Model.Snap.IsPlaying);
        app.Run(0.1f);
        Assert.True(bench.Model.Snap.IsPlaying);
        app.Run(0.2f);
        Assert.Equal(place, piece.Position);
        Assert.Equal("1/40", bench.Count.Text);
    }

    [Fact]
    public void APieceLetGoElsewhereReturnsToTheTray()
    {
        hand.Press("Tray/A01");
        app.Run(0.25f);
        hand.MoveTo(new Vector2(100, 900), 0.3f);
        // The held picture keeps a distance of 70 from the hand, so that the finger doesn't cover
        // it.
        Assert.Equal(hand.Position.Y + 70, Card("A01").Get<WorkbenchPiece>()!.Held!.Rect!.ScreenArea.Min.Y, 0);
        Assert.False(bench.Model.Find("A01_item")!.IsActive);
        hand.Release();
        app.Run(0.4f);
        Assert.Equal((152, true), (Card("A01").Rect!.Width, Card("A01").Get<WorkbenchPiece>()!.Picture.Enabled));
        Assert.Equal("0/40", bench.Count.Text);
        // The picture in the air must be gone as well, or it would remain beside the card that is
        // back in the tray.
        Assert.Empty(bench.Air.Owner.Children);
    }

    [Fact]
    public void TheWholeLandmarkCanBeBuiltAndBegunAgain()
    {
        for (var done = 0; done < 40; done++)
        {
            // A slot is switched off once its piece is released over it, so an active slot marks a
            // piece that is still to be placed.
            var piece = bench.Tray.Content!.Owner.Children.First(card => card.IsActive && Slot(card.Name).IsActive).Name;
            Carry(piece);
            hand.Release();
            app.Run(0.6f);
            // The name is equal on both sides; it is there so that a failure tells which piece
            // went wrong.
            Assert.Equal((piece, $"{done + 1}/40"), (piece, bench.Count.Text));
        }

        app.Run(1);
        Assert.True(bench.Party.IsActive);
        hand.Click("RestartBtn");
        Assert.Equal((false, "0/40"), (bench.Party.IsActive, bench.Count.Text));
        app.Run(0.6f);
        Assert.True(hand.Sight.CanTouch("Tray/A01"));
    }

    [Fact]
    public void DragsBesideTheTrayGoAroundTheModelAndTheWheelComesNearer()
    {
        // ToCentimetres(1) is the length of one pixel, so its inverse is the number of pixels in a
        // centimetre.
        var centimetre = 1 / app.Screen.ToCentimetres(1);
        var start = Camera.WorldAngles.Y;
        hand.Press(new Vector2(300, 700));
        // This short move begins the drag. The 45 degrees expected below are for the centimetre
        // that follows and don't include it.
        hand.MoveBy(new Vector2(8, 0));
        hand.MoveBy(new Vector2(centimetre, 0), 0.2f);
        // The hand rests before it lets go, so the release adds no swing to the measured angle.
        app.Run(1);
        hand.Release();
        app.Run(1);
        Assert.Equal(start + 45, Camera.WorldAngles.Y, 0);

        var distance = Vector3.Distance(Camera.Position, bench.View.Target);
        hand.Wheel(2);
        app.Run(2);
        // Two steps of the wheel bring the camera between 5 and 30 percent nearer.
        Assert.InRange(Vector3.Distance(Camera.Position, bench.View.Target), distance * 0.7f, distance * 0.95f);

        var pose = Camera.Position;
        // The same kind of drag, begun on a card, must scroll the tray and leave the camera
        // exactly where it was.
        hand.Drag("Tray/A02", new Vector2(-200, 0), 0.3f);
        app.Run(0.5f);
        Assert.Equal(pose, Camera.Position);
        Assert.True(bench.Tray.HorizontalPosition > 0);
    }

    private SceneObject Card(string name) => bench.Tray.Content!.Owner.FindChild(name)!;

    private SceneObject Slot(string name) => bench.Model.Find(name)!;

    /// <summary>Lifts a piece and holds its picture over its slot.</summary>
    private void Carry(string name)
    {
        // Scrolls back to the start first, because a press can only meet a card that is in sight.
        bench.Tray.HorizontalPosition = 0;
        var target = Engine.Camera.Main!.WorldToScreen(Slot(name).Position);
        hand.Press("Tray/" + name);
        // The piece is lifted by holding still; Held is read afterwards because it has no picture
        // before that.
        app.Run(0.45f);
        // The picture doesn't hang centred on the hand, so the hand moves by the distance from the
        // picture's centre to the slot and not to the slot itself.
        var centre = Card(name).Get<WorkbenchPiece>()!.Held!.Rect!.ScreenArea.Centre;
        hand.MoveBy(new Vector2(target.X, target.Y) - centre, 0.2f);
    }
}
