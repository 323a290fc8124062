using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>A hand that shows a drag again and again. It hides while the player drags.</summary>
public sealed class GuideHand : LevelScreenPart<LevelScreen>
{
    private const float RoundSeconds = 2;
    private const float FadeShare = 0.12f;
    private const float RestShare = 0.2f;
    private const float SwipeLength = 260;
    private const float TableHeight = 0.2f;
    private Func<(Vector2 From, Vector2 To)>? way;
    private float time;

    public PanelGroup Pointer = null!;

    /// <summary>The piece that the hand takes along.</summary>
    public FloatingPicture Carried = null!;

    private TrayPiece? carried;

    /// <summary>From a piece in the tray to its place on the model.</summary>
    public void ShowDrop(TrayPiece piece, AssemblyController slot)
    {
        Show(() => (piece.Rect!.ScreenArea.Centre, HeldPiece.ScreenPointOf(slot)));
        carried = piece;
    }

    /// <summary>Sideways across an area; -1 is to the left, 1 to the right.</summary>
    /// <param name="height">Where it passes, from 0 at the bottom to 1 at the top.</param>
    public void ShowSwipe(UiRect area, int side, float height = 0.5f) => Show(() =>
    {
        var half = new Vector2(side * SwipeLength / 2 * Rect!.Canvas!.ScaleFactor, 0);
        var (min, max) = (area.ScreenArea.Min, area.ScreenArea.Max);
        var middle = new Vector2(area.ScreenArea.Centre.X, float.Lerp(min.Y, max.Y, height));
        return (middle - half, middle + half);
    });

    /// <summary>Turns the model, over the table on which it stands.</summary>
    public void ShowTurn(UiRect modelArea, int side) => ShowSwipe(modelArea, side, TableHeight);

    public void Hide() => Show(null);

    protected override void OnLateFrame()
    {
        var isShown = way is not null && !InputState.Current.IsHeld();
        Pointer.Owner.SetActive(isShown);
        Carried.Owner.SetActive(isShown && carried != null);
        time = isShown ? (time + App.Current.Clock.FrameTime) % RoundSeconds : 0;
        if (isShown) Pose(time / RoundSeconds, way!());
    }

    private void Show(Func<(Vector2, Vector2)>? newWay) => (way, carried, time) = (newWay, null, 0);

    private void Pose(float round, (Vector2 From, Vector2 To) ends)
    {
        var part = (1 - MathF.Cos(MathF.PI * Math.Clamp((round - RestShare) / (1 - 2 * RestShare), 0, 1))) / 2;
        Rect!.TryScreenToLocal(Vector2.Lerp(ends.From, ends.To, part), out var place);
        Pointer.Owner.LocalPosition = new Vector3(place, 0);
        Pointer.Alpha = MathF.Min(1, MathF.Min(round, 1 - round) / FadeShare);
        if (carried == null) return;
        Carried.Take(carried);
        Carried.Show(part, ends.To);
        Carried.Picture.Alpha = Pointer.Alpha * 0.7f;
    }
}
