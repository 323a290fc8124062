using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>The picture of a piece outside the tray. It shows the piece as it will stand on the model, and grows to that size.</summary>
public sealed class FloatingPicture : Component
{
    private readonly PiecePhoto photo = new();
    private Vector2 start;
    private float startScale;
    private Motion? wayBack;

    public Image Picture = null!;

    /// <summary>Appears over a piece's picture in the tray.</summary>
    public void Take(TrayPiece piece)
    {
        wayBack?.Kill();
        photo.Take(LevelScreen.SlotOf(piece)!.ItemObj!, PuzzleManager.Instance.CurrentCamera!);
        Picture.Sprite = photo.Picture;
        Picture.Alpha = 1;
        Rect!.Size = photo.Size / Rect.Canvas!.ScaleFactor;
        var inTray = piece.Picture.Rect!;
        (start, startScale) = (inTray.ScreenArea.Centre, MathF.Min(inTray.Width / Rect.Width, inTray.Height / Rect.Height));
        Owner.SetActive(true);
        Show(0, start);
    }

    /// <summary>Shows it a part of the way, 0 to 1, from the tray to a screen point.</summary>
    public void Show(float part, Vector2 point)
    {
        Owner.Parent!.Rect!.TryScreenToLocal(Vector2.Lerp(start, point, part), out var place);
        Owner.LocalPosition = new Vector3(place, 0);
        Owner.LocalScale = new Vector3(float.Lerp(startScale, 1, part));
    }

    public void FlyBack(TrayPiece piece, float seconds)
    {
        var from = Rect!.ScreenArea.Centre;
        Picture.Alpha = 1;
        wayBack = Animate.Float(this, () => 1, Step, 0, seconds).OnDone(() => Owner.SetActive(false));

        // The gap opens meanwhile, and moves the place to go to.
        void Step(float part)
        {
            start = piece.Rect!.ScreenArea.Centre;
            Show(part, from);
        }
    }

    protected override void OnDestroyed() => photo.Discard();
}
