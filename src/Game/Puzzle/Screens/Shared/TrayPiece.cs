using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>A piece in the tray. Its object has the picture's name, and is switched off once the piece is placed.</summary>
public sealed class TrayPiece : Component, IPointerEnter, IPointerExit
{
    private const string LockedMark = "gray";
    private const float MostGrowth = 1.3f;
    private const float HoverScale = 1.1f;
    private const float DimmedAlpha = 0.3f;
    private const float BlinkSeconds = 0.5f;

    // A piece that fades more is a mere stain on its glow.
    private const float LeastBlinkAlpha = 0.5f;
    private float width;
    private bool isDimmed;
    private Motion? blink;

    public Image Picture = null!;

    /// <summary>Sets pale pieces off from the pale tray.</summary>
    public Image Shadow = null!;
    public SceneObject Lock = null!;
    public Text Caption = null!;
    public SceneObject Glow = null!;
    public Color LockedColor;

    /// <summary>The name that the piece shares with its slot.</summary>
    public string Part { get; private set; } = "";

    /// <summary>The group or level that has to be finished before the piece can be used; null for most pieces.</summary>
    public string? WaitsFor { get; private set; }

    public bool IsLocked { get; private set; }

    public bool IsPlaced => !Owner.ActiveSelf;

    public ButtonExtent Handle => Get<ButtonExtent>()!;

    public void Init(Sprite picture)
    {
        Name = picture.Name.Split('.')[0];
        var parts = Name.Split('_');
        Part = parts[0];
        WaitsFor = parts.Length > 2 && Name.Contains(LockedMark, StringComparison.Ordinal) ? parts[1] : null;
        width = Rect!.Width;
        Picture.Sprite = Shadow.Sprite = picture;
        var fit = Picture.Rect!.Size / picture.Size;
        Picture.Rect.Size = Shadow.Rect!.Size = picture.Size * MathF.Min(MostGrowth, MathF.Min(fit.X, fit.Y));
    }

    /// <summary>A locked piece shows only its outline, and tips leave its slot alone.</summary>
    public void SetLocked(bool isLocked, string caption = "")
    {
        IsLocked = isLocked;
        Picture.Color = isLocked ? LockedColor : Color.White;
        Shadow.Enabled = !isLocked;
        Caption.Text = caption;
        Lock.SetActive(isLocked);
        Handle.Enabled = !isLocked && !isDimmed;
        PuzzleManager.Instance.Scene.OrNone()?.SetAvailable(Part, !isLocked);
    }

    /// <summary>For guides: a dimmed piece can't be taken, a lit one stands out.</summary>
    public void SetGuided(bool isDimmed, bool isLit)
    {
        this.isDimmed = isDimmed;
        Handle.Enabled = !IsLocked && !isDimmed;
        Get<PanelGroup>()!.Alpha = isDimmed ? DimmedAlpha : 1;
        Glow.SetActive(isLit);
    }

    public void SetBlinking(bool isBlinking)
    {
        blink?.Kill();
        Picture.Alpha = 1;
        Glow.SetActive(isBlinking || (Glow.ActiveSelf && blink is null));
        blink = isBlinking ? Animate.Fade(Picture, LeastBlinkAlpha, BlinkSeconds).Loops(-1, backAndForth: true) : null;
    }

    /// <summary>The picture leaves the tray, and the neighbours close the gap.</summary>
    public void Lift(float seconds)
    {
        Picture.Owner.Parent!.SetActive(false);
        Resize(0, seconds);
    }

    /// <summary>Opens the gap again; the picture appears when it is open.</summary>
    public void PutBack(float seconds)
    {
        Owner.SetActive(true);
        Picture.Owner.LocalScale = Vector3.One;
        Resize(width, seconds).OnDone(() => Picture.Owner.Parent!.SetActive(true));
    }

    public void OnPointerEnter(PointerEvent e) => Hover(Handle.Enabled ? HoverScale : 1);

    public void OnPointerExit(PointerEvent e) => Hover(1);

    private void Hover(float scale)
    {
        Animate.Kill(Picture.Owner);
        Animate.Scale(Picture.Owner, scale, 0.12f);
    }

    private Motion Resize(float to, float seconds)
    {
        Animate.Kill(Rect!);
        return Animate.Size(Rect!, Rect!.Size with { X = to }, seconds).Ease(Ease.OutQuad);
    }
}
