using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>The one piece that is on its way from the tray to the model: in the player's hand, or flying there by itself.</summary>
public sealed class HeldPiece : LevelScreenPart<LevelScreen>
{
    public const float ReturnSeconds = 0.22f;
    private const float GapSeconds = 0.5f;
    private const float GrowSeconds = 0.14f;
    private const float ToastTop = -132;
    private const float ToastTopBelowScore = -214;

    // Is translucent, so that the ghost in the slot stays visible.
    private const float AlphaOverSlot = 0.6f;
    private TrayPiece? piece;
    private Motion? flight;
    private float heldFor;
    private UiRect? strip;
    private float stripPlace;

    public FloatingPicture Select = null!;
    public FlickerEffect Flicker = null!;
    public ParticleEffect Particle = null!;

    /// <summary>Tells for a moment that the piece does not belong where it was dropped.</summary>
    public SceneObject TipsPosError = null!;

    /// <summary>Tells for a moment why a piece that was placed is see-through.</summary>
    public SceneObject NeedsSupport = null!;

    /// <summary>Takes all touches while a piece flies.</summary>
    public SceneObject Mask = null!;

    /// <summary>The player holds a piece.</summary>
    public bool IsHeld => piece != null && flight is null;

    public bool IsFlying => flight is not null;

    public bool IsBusy => piece != null;

    public void Pick(TrayPiece item)
    {
        TakeOut(item, GapSeconds);
        heldFor = 0;
        Screen.Tray.SetScrolling(false);
        HideToasts();
        Puzzle.Placing.OpenOnly(item.Name);
        Screen.OnPicked();
        PlaySound("pick");
    }

    /// <summary>Ends the holding: the piece goes into the slot that it lies over, or back into the tray.</summary>
    public void Drop(bool mayPlace)
    {
        if (!IsHeld) return;
        var item = LetGo();
        Screen.Tray.SetScrolling(true);
        Puzzle.Placing.OpenAll();
        if (mayPlace && Puzzle.AimedSlot != null)
        {
            Place(item, Screen.FinishCheckDelay);
            return;
        }

        Return(item);
        Screen.OnReturned();
    }

    /// <summary>Flies a slot's piece from the tray to its place; false when the tray has no such piece.</summary>
    /// <param name="miss">Canvas units by which it lands beside the slot, and goes back to the tray.</param>
    public bool Fly(AssemblyController slot, float seconds, Vector2? miss = null)
    {
        Drop(mayPlace: false);
        var item = Screen.Tray.PieceOf(slot.Name);
        if (IsFlying || item == null || item.IsPlaced || slot.ItemObj == null) return false;
        TakeOut(item, MathF.Min(GapSeconds, seconds));
        Mask.SetActive(true);
        var aside = miss.GetValueOrDefault() * Rect!.Canvas!.ScaleFactor;
        flight = Animate.Float(this, () => 0, part => FlyOn(slot, aside, part), 1, seconds)
            .Ease(Ease.InOutQuad).OnDone(() => Land(slot, isRight: miss is null));
        PlaySound("whoosh");
        return true;
    }

    /// <summary>Lets a flying piece arrive now.</summary>
    public void EndFlight() => flight?.Complete();

    public void HideToasts()
    {
        TipsPosError.SetActive(false);
        NeedsSupport.SetActive(false);
    }

    public static Vector2 ScreenPointOf(AssemblyController slot) => Puzzle.CurrentCamera!.WorldToScreen(slot.Owner.Position).AsVector2();

    protected override void OnLateFrame()
    {
        if (!IsHeld) return;
        var input = InputState.Current;
        heldFor += App.Current.Clock.UnscaledFrameTime;
        Select.Show(MathF.Sin(MathF.PI / 2 * MathF.Min(1, heldFor / GrowSeconds)), input.Pointer);

        var isOverTray = input.Pointer.Y < Screen.Tray.ItemBK.ScreenArea.Max.Y;
        var fits = false;
        if (isOverTray || !Screen.MayAim(piece!)) Puzzle.Placing.Reset();
        else fits = Puzzle.Placing.Aim(piece!.Name, input.Pointer);
        ShowFit(fits);
        if (input.IsHeld()) return;

        if (!fits && !isOverTray) ShowToast(TipsPosError);
        Screen.DropPiece();
    }

    /// <summary>The player may leave the level before the piece arrives.</summary>
    private void FlyOn(AssemblyController slot, Vector2 aside, float part)
    {
        if (Puzzle.CurrentCamera == null) flight?.Kill();
        else Select.Show(part, ScreenPointOf(slot) + aside);
    }

    private static void SetCameraBusy(bool isBusy)
    {
        if (Puzzle.CameraControl != null) Puzzle.CameraControl.HoldsPiece = isBusy;
    }

    private void ShowFit(bool fits)
    {
        Select.Picture.Alpha = fits ? AlphaOverSlot : 1;
        if (fits || Puzzle.WrongSlot != null) Flicker.StartFlicker(Select.Rect!.Size * 1.5f);
        else Flicker.Reset();
    }

    /// <summary>Not beside the offer of help, which says more.</summary>
    private void ShowToast(SceneObject toast)
    {
        HideToasts();
        if (Screen.Help.IsShown) return;
        toast.Get<UiRect>()!.AnchoredPosition = new(0, Puzzle.Kind.IsGraded ? ToastTopBelowScore : ToastTop);
        toast.SetActive(true);
        CancelCalls(HideToasts);
        CallLater(HideToasts, ToastHandler.SecondsShown(toast.GetBelow<Text>()!.Text));
    }

    private void TakeOut(TrayPiece item, float gapSeconds)
    {
        piece = item;
        strip = Screen.Tray.Current?.ComponentScrollRect.Content;
        stripPlace = strip == null ? 0 : strip.AnchoredPosition.X;
        Select.Take(item);
        item.Lift(gapSeconds);
        SetCameraBusy(true);
    }

    private TrayPiece LetGo()
    {
        var item = piece!;
        (piece, flight) = (null, null);
        Mask.SetActive(false);
        Flicker.Reset();
        SetCameraBusy(false);
        return item;
    }

    private void Land(AssemblyController slot, bool isRight)
    {
        var item = LetGo();
        if (!isRight)
        {
            Return(item);
            return;
        }

        Puzzle.Placing.Select(slot.Owner, slot.ItemObj!.Position);
        Place(item, 0);
    }

    private void Place(TrayPiece item, float checkDelay)
    {
        Select.Owner.SetActive(false);
        Particle.Owner.Position = Select.Owner.Position;
        Particle.Play();
        Screen.Place(item, checkDelay);

        // The last piece of a combo run's level has left it by now.
        if (Puzzle.Scene != null && LevelScreen.SlotOf(item).OrNone()?.IsShielded() == true) TellOfSupport();
    }

    /// <summary>A new player's hint says the same as the toast, and more.</summary>
    private void TellOfSupport()
    {
        if (!UIManager.Instance.IsOpenPanel(GameState.GuideForcePanel)) ShowToast(NeedsSupport);
    }

    private void Return(TrayPiece item)
    {
        Puzzle.Placing.Reset();
        Select.FlyBack(item, ReturnSeconds);
        item.PutBack(ReturnSeconds);
        PutStripBack();
        PlaySound("drop");
    }

    /// <summary>The strip moved when the gap closed at its end; now every piece is found again where it was.</summary>
    private void PutStripBack()
    {
        if (strip == null) return;
        var (moved, y) = (strip, strip.AnchoredPosition.Y);
        Animate.Float(moved, () => moved.AnchoredPosition.X, x => moved.AnchoredPosition = new(x, y), stripPlace, ReturnSeconds)
            .Ease(Ease.OutQuad);
    }
}
