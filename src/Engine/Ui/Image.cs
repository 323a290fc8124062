using System.Numerics;

namespace Brenvale.Engine;

/// <summary>Shows a sprite, or a plain rectangle of its colour when it has none.</summary>
public class Image : Graphic, IPreferredSize
{
    public Sprite? Sprite
    {
        get;
        set => ChangePicture(ref field, value);
    }

    /// <summary>Shown instead of the sprite while it is set.</summary>
    [NotStored]
    public Sprite? OverrideSprite
    {
        get;
        set => ChangePicture(ref field, value);
    }

    public ImageKind Kind
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Fits the whole picture into the rectangle without stretching it.</summary>
    public bool KeepsAspect
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>How much of the picture is shown, 0 to 1.</summary>
    public float FillAmount
    {
        get;
        set => Change(ref field, Math.Clamp(value, 0, 1));
    } = 1;

    public FillFrom FillFrom
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>For backdrops without a transparent place: while one fills the screen, nothing behind it is drawn.</summary>
    public bool IsOpaque { get; set; }

    /// <summary>Takes touches only where the picture is at least this opaque, 0 to 1; 0 takes them in the whole rectangle.</summary>
    public float HitThreshold { get; set; }

    public float PreferredWidth => Shown?.Size.X ?? 0;

    public float PreferredHeight => Shown?.Size.Y ?? 0;

    private Sprite? Shown => OverrideSprite.OrNone() ?? Sprite.OrNone();

    /// <summary>Makes the rectangle as large as the picture was drawn.</summary>
    public void SetNativeSize()
    {
        if (Shown is { } sprite) Rect!.Size = sprite.Size;
    }

    public override bool IsHit(Vector2 localPoint)
    {
        if (HitThreshold <= 0 || Shown is not { } sprite) return true;
        return CurrentMesh().TryFindUv(localPoint, out var uv) && sprite.Texture.AlphaAt(uv) >= HitThreshold;
    }

    protected override void Build(UiMesh mesh)
    {
        if (FillAmount <= 0) return;
        var sprite = Shown;
        var area = Rect!.Area;
        if (sprite is not null && KeepsAspect) area = Fit(area, sprite.Size);
        mesh.Use(sprite?.Texture);
        FillCut? cut = FillAmount < 1 ? new FillCut(area, FillFrom, FillAmount) : null;
        // A bar is made shorter instead of cut off, so that its end stays round.
        if (Kind == ImageKind.Sliced && cut is { IsStraight: true }) (area, cut) = (cut.Value.Shown, null);
        var pieces = new ImagePieces(mesh, sprite, area, Color, cut);
        if (sprite is null || Kind == ImageKind.Simple) pieces.AddWhole();
        else if (Kind == ImageKind.Sliced) pieces.AddSlices();
        else pieces.AddTiles();
    }

    private Box2 Fit(Box2 area, Vector2 picture)
    {
        if (picture.X <= 0 || picture.Y <= 0) return area;
        var size = picture * MathF.Min(area.Width / picture.X, area.Height / picture.Y);
        return new Box2(area.Min + (area.Size - size) * Rect!.Pivot, size);
    }

    private void ChangePicture(ref Sprite? field, Sprite? value)
    {
        if (ReferenceEquals(field, value)) return;
        field = value;
        MarkDirty();
        Rect?.InvalidateLayout();
    }
}
