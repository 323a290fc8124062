using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Activities.Jigsaw;

/// <summary>A piece of card, in the tray or on the board.</summary>
public sealed class JigsawPuzzleItem : Component
{
    private const float PulseScale = 1.05f;
    private const float LiftSeconds = 0.1f;
    private static readonly Vector2 LyingShadow = new(1.5f, -3);
    private static readonly Vector2 LiftedShadow = new(8, -16);
    private Vector2 shadow = LyingShadow;
    private Motion? flickerTween;

    public Image IconImage = null!;
    public Image Shadow = null!;

    /// <summary>Marks the piece that a guide asks for.</summary>
    public SceneObject Hand = null!;

    public JigsawPiece Piece { get; private set; } = null!;

    /// <summary>Takes it out of the tray.</summary>
    public ButtonExtentJigsaw Button => Get<ButtonExtentJigsaw>()!;

    /// <summary>Its angle about the z axis. The light keeps coming from above while the piece turns.</summary>
    [NotStored]
    public float Angle
    {
        get;
        set
        {
            IconImage.Owner.LocalAngles = Shadow.Owner.LocalAngles = new Vector3(0, 0, field = value);
        }
    }

    public void Init(JigsawPiece piece, Sprite? picture)
    {
        (Piece, Name) = (piece, piece.Name);
        IconImage.Sprite = Shadow.Sprite = picture;
        SetDirection();
    }

    public void SetDirection() => Angle = Piece.JigsawDirection.Angle;

    /// <summary>Lays it where its piece is on the board.</summary>
    public void SetPosition(float seconds = 0)
    {
        Animate.Kill(Rect!);
        if (seconds > 0) Animate.Place(Rect!, Piece.Centre, seconds).Ease(Ease.OutQuad);
        else Rect!.AnchoredPosition = Piece.Centre;
    }

    /// <summary>Shows whether it is in the player's hand.</summary>
    public void SetLifted(bool isLifted)
    {
        Animate.Kill(Shadow);
        Animate.Vector(Shadow, () => shadow, SetShadow, isLifted ? LiftedShadow : LyingShadow, LiftSeconds);
    }

    /// <summary>Answers a join with a short pulse.</summary>
    public void Flash(float delay, float seconds)
    {
        flickerTween?.Complete();
        flickerTween = Animate.Scale(IconImage.Owner, PulseScale, seconds).Delay(delay).Loops(2, backAndForth: true);
    }

    private void SetShadow(Vector2 value) => Shadow.Rect!.AnchoredPosition = shadow = value;
}
