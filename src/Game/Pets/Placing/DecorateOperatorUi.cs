/*
 * Edits the selected piece of the current PlacingScene. Show binds a piece, after which the
 * controls follow it each late frame. The slider writes straight to the piece's Current place, in
 * one of two modes, angle or scale. Holding the move button only sets IsMoving;
 * BuildOperateUiControl reads it and does the dragging. Storing and putting away go through Send,
 * which lets one request run at a time and ends editing on success.
 */
using System.Globalization;
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>The controls of the selected piece, which follow it over the screen: they drag, turn, size, store it or put it away.</summary>
public sealed class DecorateOperatorUi : Component
{
    private const float QuietSeconds = 0.5f;
    private const float BelowPiece = 34;
    private const float FullTurn = 360;
    private const float Thousandths = 1000;

    private DecorateObjItem piece = null!;
    private bool isScaling;
    /// <summary>
    /// Set while code moves the slider, so that OnSlide does not take it for the player's hand and
    /// write a rounded value back to the piece.
    /// </summary>
    private bool isPlacingSlider;
    private bool isBusy;

    /// <summary>What follows the piece, within its parent.</summary>
    public UiRect ContentObj = null!;
    public SceneObject TitleObj = null!;
    public Slider ScrollBar = null!;

    /// <summary>The button that leads to scaling, shown while the slider turns; and the one that leads back.</summary>
    public SceneObject RotateBtnObj = null!;
    public SceneObject ScaleBtnObj = null!;
    public Button PutAwayBtnObj = null!;
    public Button OkBtnObj = null!;
    public SceneObject ChangeTipObj = null!;
    public Text ChangeNumText = null!;
    public SliderPressDetector MoveBtnObj = null!;

    /// <summary>The player holds the move button.</summary>
    public bool IsMoving { get; private set; }

    private static PlacingScene Scene => PlacingScene.Current!;

    private static PetHomeManager Home => PetHomeManager.Instance;

    /// <summary>
    /// The limits are whole thousandths: 800 and 1200 give a least scale of 0.8 and a range of 0.4.
    /// </summary>
    private float LeastScale => piece.Model.MinScaleRateNum / Thousandths;

    private float ScaleRange => piece.Model.MaxScaleRateNum / Thousandths - LeastScale;

    public void Show(DecorateObjItem selected)
    {
        (piece, isBusy) = (selected, false);
        // The server has no name for an unplaced piece, so there is nothing to put away.
        PutAwayBtnObj.Interactable = !piece.IsUnplaced;
        ChangeTipObj.SetActive(false);
        Owner.SetActive(true);
        SetMode(scales: false);
        Follow();
    }

    protected override void OnCreated()
    {
        MoveBtnObj.Pressed.Add(SetMoving);
        // Holding the slider keeps MoveCamera from shifting the view, but leaves IsMoving alone,
        // so the piece is not dragged.
        ScrollBar.Get<SliderPressDetector>()!.Pressed.Add(isDown => Home.IsMoveBtnDown = isDown);
    }

    protected override void OnLateFrame()
    {
        if (piece == null) return;

        // Checked every frame, because dragging, turning or scaling can make the place free or
        // blocked.
        OkBtnObj.Interactable = Scene.IsFree && !isBusy;
        // Done in the late frame, after the drag in OnFrame has moved piece and camera; otherwise
        // the controls would trail behind.
        Follow();
    }

    /// <summary>
    /// Controls hidden while the button is held might get no release, and the piece would go on
    /// being dragged.
    /// </summary>
    protected override void OnDisabled() => SetMoving(false);

    private void SetMoving(bool isDown)
    {
        IsMoving = isDown;
        Home.IsMoveBtnDown = isDown;
        TitleObj.SetActive(!isDown);
    }

    private void Follow()
    {
        var point = Scene.ViewCamera.WorldToScreen(piece.Owner.Position).AsVector2();
        // A point that cannot be mapped into the parent leaves the controls where they were.
        if (!ContentObj.Owner.Parent!.Rect!.TryScreenToLocal(point, out var place)) return;

        var room = ContentObj.Owner.Parent.Rect.Area;
        var half = ContentObj.Size / 2;
        place.Y -= BelowPiece;
        // Keeps the controls inside their parent: in a room from -500 to 500, controls 200 wide
        // stay between -400 and 400. The inner Max matters when the room is smaller than the
        // controls, since Math.Clamp throws if its upper bound lies below the lower one; they then
        // stick to the lower edge.
        ContentObj.Owner.LocalPosition = new Vector3(
            Math.Clamp(place.X, room.Min.X + half.X, Math.Max(room.Max.X - half.X, room.Min.X + half.X)),
            Math.Clamp(place.Y - half.Y, room.Min.Y + half.Y, Math.Max(room.Max.Y - half.Y, room.Min.Y + half.Y)), 0);
    }

    private void SetMode(bool scales)
    {
        // A model without limits keeps its size.
        isScaling = scales && ScaleRange > 0;
        RotateBtnObj.SetActive(!isScaling && ScaleRange > 0);
        ScaleBtnObj.SetActive(isScaling);
        var place = piece.Current;
        isPlacingSlider = true;
        // Maps the place to a slider share from 0 to 1. An angle of 90 gives (90 + 180) / 360 =
        // 0.75, and a scale of 1 between 0.8 and 1.2 gives 0.5. The range is above 0 whenever
        // isScaling is true, so the division holds.
        ScrollBar.Value = isScaling ? (place.Scale - LeastScale) / ScaleRange : (place.Angle + FullTurn / 2) / FullTurn;
        isPlacingSlider = false;
    }

    private void OnSlide()
    {
        if (piece == null || isPlacingSlider) return;

        var value = ScrollBar.Value;
        // The inverse of the mapping in SetMode: 0.75 becomes 0.75 * 360 - 180 = 90 degrees. Only
        // Current changes, so Origin still holds the place that the server knows.
        piece.Current = isScaling
            ? piece.Current with { Scale = LeastScale + value * ScaleRange }
            : piece.Current with { Angle = value * FullTurn - FullTurn / 2 };
        ChangeNumText.Text = isScaling
            ? Texts.Percent(piece.Current.Scale * 100, "0")
            : string.Create(CultureInfo.InvariantCulture, $"{piece.Current.Angle:0}°");
        ChangeTipObj.SetActive(true);
        // Restarts the wait, so the tip goes half a second after the last movement of the slider,
        // not after the first.
        CancelCalls(HideTip);
        CallLater(HideTip, QuietSeconds);
    }

    private void HideTip() => ChangeTipObj.SetActive(false);

    private void OnRotateBtnCallBack() => SetMode(scales: true);

    private void OnScaleBtnCallBack() => SetMode(scales: false);

    private void OnCloseBtnCallBack() => Scene.EndEditing();

    private void OnOkBtnCallBack() => Send(Scene.Store, SetDown);

    private void OnPutAwayBtnCallBack() => Send(Scene.PutAway, () =>
    {
        OfferUi.PlaySound("whoosh");
        Scene.EndEditing();
    });

    private void SetDown()
    {
        // Read before editing ends, so the effect shows what was stored, whatever ending does to
        // the piece or the selection.
        var (model, place) = (piece.Model, piece.Current.Position);
        Scene.EndEditing();
        Scene.ShowSetDown(model, place);
    }

    /// <summary>While the answer is on its way, nothing else is sent; without one, the piece stays as it is.</summary>
    private void Send(Action<DecorateObjItem, Action<int?>> request, Action then)
    {
        if (isBusy) return;

        isBusy = true;
        request(piece, code =>
        {
            // Cleared for each outcome, or the buttons would stay dead. After a null code nothing
            // else happens, and the player can try again; a refusal is explained, with EndEditing
            // passed along as the message's follow-up.
            isBusy = false;
            if (code == NetWorkErrorCode.OK) then();
            else if (code is { } refusal) OfferUi.Tell(TextOf(refusal), Scene.EndEditing);
        });
    }

    private static string TextOf(int refusal) => refusal switch
    {
        NetWorkErrorCode.PETHOME_DECORATE_SUM_ERROR or NetWorkErrorCode.SMALL_HOUSE_SUM_ERROR or NetWorkErrorCode.SMALL_HOUSE_ADD_REPEAT =>
            Texts.Get(TextId.NoCopyLeft),
        NetWorkErrorCode.PETHOME_DECORATE_TOTAL_ERROR or NetWorkErrorCode.SMALL_HOUSE_NO_SPACE => Texts.Get(TextId.NoSpaceLeft),
        _ => Texts.Failure(refusal),
    };
}
