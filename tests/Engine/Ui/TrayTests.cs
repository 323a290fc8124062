/*
 * Checks TrayPiece from press to drop, with twelve pieces in a horizontal tray and one slot,
 * "A2_1", in front of a camera. The constructor wires the pieces to tray, camera and table and
 * runs two frames, so the row is laid out before a hand touches it. The tests then press a piece
 * by name and compare what is held, how far the tray moved and what became of the slot.
 */
using System.Numerics;

namespace Brenvale.Engine.Tests.Ui;

/// <summary>Pieces go from a scrolling tray onto a model behind the screen.</summary>
public sealed class TrayTests : IDisposable
{
    private readonly Stage stage = new();
    private readonly ScrollView tray;
    private readonly TrayPiece[] pieces;
    private readonly SceneObject slot;

    public TrayTests()
    {
        var camera = new SceneObject("Main Camera") { LocalPosition = new Vector3(0, 0, -10) }.Add<Camera>();
        slot = new SceneObject("A2_1") { Layer = Layers.Find("AssemblyLayer"), LocalPosition = new Vector3(0, 2, 0) };
        slot.Add<BoxCollider>();

        tray = stage.Add<ScrollView>("Tray", 0, -560, 720, 120);
        tray.Vertical = false;
        var row = stage.Add<RowLayout>("Row", height: 100, below: tray.Owner);
        row.Rect!.Pivot = row.Rect.AnchorMin = row.Rect.AnchorMax = new Vector2(0, 0.5f);
        row.Owner.Add<FitContent>().Axes = Axes.Width;
        tray.Content = row.Rect;
        pieces = [.. Enumerable.Range(0, 12).Select(i => stage.Add<Image>("A" + i, below: row.Owner).Owner.Add<TrayPiece>())];
        foreach (var piece in pieces) (piece.Tray, piece.ModelCamera, piece.Table) = (tray, camera, stage.Canvas.Rect!);
        stage.App.Frames(2);
    }

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(0, 0, 0.25f, true)]
    [InlineData(10, 30, 0.25f, true)]
    [InlineData(-30, 10, 0.25f, false)]
    [InlineData(0, 0, 0.1f, false)]
    public void AHoldOrAPullUpwardLifts(float x, float y, float seconds, bool isLifted)
    {
        stage.Hand.Press("A2");
        stage.Hand.MoveBy(new Vector2(x, y), 0.1f);
        // A press of 0.1 s ends before the piece checks it at 0.2 s, so nothing may be lifted.
        if (seconds < 0.2f) stage.Hand.Release();
        stage.App.Run(0.2f);
        Assert.Equal(isLifted, pieces[2].Held != null);
        // Of these cases, just the pull to the left scrolls the tray away from its start.
        Assert.Equal(x < 0, tray.HorizontalPosition > 0);
    }

    [Theory]
    [InlineData("A2", true)]
    [InlineData("A3", false)]
    public void APieceStaysOnlyInItsOwnSlot(string name, bool fits)
    {
        var piece = pieces[int.Parse(name[1..])];
        var next = pieces[int.Parse(name[1..]) + 1].Rect!;
        stage.Hand.Press(name);
        stage.App.Run(0.25f);
        // Read 0.05 s after the lift, when about a tenth of the 0.5 s shrinking is over, so the
        // neighbour has most of a piece's width left to move.
        var place = next.WorldCentre.X;

        var target = piece.ModelCamera.WorldToScreen(slot.Position);
        // The piece hangs 70 above the pointer and is 100 high, so its centre is 120 above; aiming
        // that much lower puts the centre on the slot.
        stage.Hand.MoveTo(new Vector2(target.X, target.Y - 120), 0.2f);
        Assert.Same(slot, piece.Found);
        Assert.Equal(stage.Hand.Position.Y + 70, piece.Held!.Rect!.ScreenArea.Min.Y, 1);
        stage.App.Run(0.5f);
        Assert.InRange(place - next.WorldCentre.X, 0.8f, 1);

        stage.Hand.Release();
        stage.App.Frames();
        // A fitting piece uses up the slot and keeps its width of 0; another one leaves the slot
        // active and gets its 100 units in the tray back.
        Assert.Equal(!fits, slot.IsActive);
        Assert.Equal(fits ? 0 : 100, piece.Rect!.Width, 2);
    }
}
