using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>The picture of a piece outside the tray. On its way it grows to the size that the piece has on the model.</summary>
public sealed class FloatingPicture : Component
{
    private Vector2 start;
    private float startScale;
    private Motion? wayBack;

    public Image Picture = null!;

    /// <summary>In canvas units.</summary>
    public Vector2 SizeOnModel(TrayPiece piece) =>
        piece.Picture.Sprite!.Size * (PuzzleManager.Instance.PixelsPerPictureUnit / Rect!.Canvas!.ScaleFactor);

    /// <summary>Appears exactly over a piece's picture in the tray.</summary>
    public void Take(TrayPiece piece)
    {
        wayBack?.Kill();
        Picture.Sprite = piece.Picture.Sprite;
        Picture.Alpha = 1;
        Rect!.Size = SizeOnModel(piece);
        start = piece.Picture.Rect!.ScreenArea.Centre;
        startScale = piece.Picture.Rect.Height / Rect.Height;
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
}
