/*
 * Carries one piece from the tray to the model. A press schedules Lift, which floats a copy of the
 * picture and closes the gap in the tray; each late frame then moves the copy and asks the model
 * for a slot. On release Drop either gives the piece to the model and the bench, or calls Return,
 * which ends in Rest. Held stays set through the flight back, while the bench has already let go.
 */
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>A piece in the tray. Held for a moment, or pulled upward, its picture comes along to the model.</summary>
public sealed class WorkbenchPiece : Component, IPointerDown
{
    private const float LiftAfter = 0.2f;
    private const float HeldAbovePointer = 70;
    private const float ReturnSeconds = 0.22f;

    // A hand at rest trembles by this many canvas units.
    private const float Tremble = 4;

    // Lets the ghost shine through.
    private const float OverSlot = 0.7f;
    /// <summary>
    /// The width in the tray before Close shrinks it; Return opens the gap to it again.
    /// </summary>
    private float width;
    private Vector2 pressedAt;
    private SceneObject? slot;

    public Image Picture = null!;

    [NotStored]
    public Workbench Bench { get; set; } = null!;

    /// <summary>The picture on its way; null while the piece lies in the tray.</summary>
    public Image? Held { get; private set; }

    /// <summary>
    /// Fits the longer side of the held picture to the tray picture's height: 100 against 200 by
    /// 400 gives 0.25. Held must have its size already.
    /// </summary>
    private float TrayScale => Picture.Rect!.Height / MathF.Max(Held!.Rect!.Height, Held.Rect.Width);

    public void OnPointerDown(PointerEvent e)
    {
        // A picture still flying back blocks a new press until Rest clears Held.
        if (Held != null) return;
        pressedAt = e.Position;
        CallLater(Lift, LiftAfter);
    }

    protected override void OnFocus(bool hasFocus)
    {
        CancelCalls();
        if (!hasFocus && Held != null) Return();
    }

    protected override void OnLateFrame()
    {
        if (InputState.Current.IsUp()) CancelCalls(Lift);
        if (Held == null || !Bench.IsHolding(this)) return;
        Follow();
        slot = Bench.Model.Aim(Name, Held.Rect!.ScreenArea.Centre);
        Held.Alpha = slot == null ? 1 : OverSlot;
        if (!InputState.Current.IsHeld()) Drop();
    }

    private void Lift()
    {
        var way = (InputState.Current.Pointer - pressedAt) / Rect!.Canvas!.ScaleFactor;
        // Moved by (10, 3), the hand is scrolling and the piece stays; (3, 10) lifts it, and so
        // does (2, 2), which is within the tremble.
        if (way.Length() > Tremble && way.Y <= MathF.Abs(way.X)) return;
        Bench.Hold(this);
        Held = Picture.Owner.Copy(Bench.Air.Owner).Get<Image>()!;
        var rect = Held.Rect!;
        rect.Pivot = new Vector2(0.5f, 0);
        rect.Size = Picture.Sprite!.Size;
        Held.Owner.LocalScale = new Vector3(TrayScale);
        Animate.Scale(Held.Owner, Bench.Model.PictureScale / rect.Canvas!.ScaleFactor, 0.2f).Ease(Ease.OutBack);
        Picture.Enabled = false;
        // Must be read before Close starts to shrink the piece.
        width = Rect.Width;
        Close();
        Follow();
    }

    private void Follow()
    {
        Bench.Air.TryScreenToLocal(InputState.Current.Pointer, out var point);
        Held!.Rect!.AnchoredPosition = point + new Vector2(0, HeldAbovePointer);
    }

    private void Drop()
    {
        // Read before the picture is destroyed, because the model's glide starts from here.
        var centre = Held!.Rect!.ScreenArea.Centre;
        if (slot == null)
        {
            Return();
            return;
        }

        Held.Owner.Destroy();
        Held = null;
        // Put comes before Place, which counts the model's missing pieces. The tray piece outlives
        // both by the half second that Close takes.
        Bench.Model.Put(slot, centre);
        Bench.Place(this);
        Owner.Destroy(0.5f);
    }

    private void Close() => Animate.Size(Rect!, Rect!.Size with { X = 0 }, 0.5f).Ease(Ease.OutQuad);

    /// <summary>Back into the tray, whose gap opens meanwhile.</summary>
    private void Return()
    {
        Bench.LetGo();
        Bench.Model.Aim("", default);
        // Stops Close if it is still running, so that two animations do not pull at the width.
        Animate.Kill(Rect!);
        Animate.Size(Rect!, Rect!.Size with { X = width }, ReturnSeconds);
        // The centre is taken before the pivot moves there, and set again after, so the picture
        // does not jump.
        var (held, start) = (Held!.Owner, Held.Rect!.WorldCentre);
        Held.Rect.Pivot = new Vector2(0.5f);
        held.Position = start;
        Animate.Kill(held);
        Animate.Scale(held, TrayScale, ReturnSeconds);
        // Reads the tray position anew at each step, since the opening gap moves it.
        Animate.Float(held, () => 0, part => held.Position = Vector3.Lerp(start, Picture.Owner.Position, part), 1, ReturnSeconds).OnDone(Rest);
    }

    private void Rest()
    {
        Held.OrNone()?.Owner.Destroy();
        Held = null;
        Picture.Enabled = true;
    }
}
