/*
 * Shows, places and moves the picture of the finished model. Show loads the sprite if it is
 * missing, chooses a free place through PutAside and makes the panel visible. While it is dragged,
 * OnDrag sets the position; afterwards OnFrame pulls it back if it lies outside the window.
 * Positions are in the local units of Rect, with zero in its middle, and PlaceOf converts screen
 * points to them.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Assets;

namespace Brenvale.Game.Puzzle;

/// <summary>The drawing of the finished model. The player can drag it aside; pulled off the screen, it springs back.</summary>
public sealed class DrawingPanel : LevelScreenPart<BattlePanel>, IBeginDrag, IDrag, IEndDrag
{
    private const string HintKey = "DrawingPromptShowState";
    private const float NotchShift = 50;
    private const float RestTime = 0.07f;
    private const float HintSeconds = 6;

    // In a narrow window it takes the upper corner with more room beside the model.
    private const float LeastSize = 240;
    private const float MostSize = 380;
    private const float Margin = 10;
    private const float RoomAbove = 134;
    private bool isDragged;
    /// <summary>
    /// From the pointer to the drawing's position at the start of a drag; adding it keeps the
    /// drawing from jumping under the finger.
    /// </summary>
    private Vector2 grip;
    private Vector3 speed;

    public UiRect DrawingsItem = null!;
    public Image TitleImage = null!;

    /// <summary>Tells once that the drawing can be dragged.</summary>
    public SceneObject SingleRefersDrag = null!;

    /// <summary>Marks the button while the drawing is shown.</summary>
    public SceneObject DrawingOpen = null!;

    /// <summary>The player has opened a drawing before.</summary>
    public static bool WasOpened => UserDataManager.Instance.GetBoolean(HintKey, false, KeyStore.Account);

    public bool IsShown => DrawingsItem.Owner.ActiveSelf;

    public void Toggle()
    {
        // Only the button is blocked here; Hide still works, and the finished look uses it.
        if (Screen.Auto.IsAssembling || Puzzle.CurrentLevel == PuzzleName.Windmill) return;
        if (IsShown) Hide();
        else Show();
    }

    public void Hide() => SetShown(false);

    public void OnBeginDrag(PointerEvent e)
    {
        isDragged = true;
        grip = DrawingsItem.AnchoredPosition - PlaceOf(e.StartPosition);
        HideHint();
    }

    public void OnDrag(PointerEvent e) => DrawingsItem.AnchoredPosition = PlaceOf(e.Position) + grip;

    public void OnEndDrag(PointerEvent e) => isDragged = false;

    protected override void OnFrame()
    {
        if (isDragged || !IsShown) return;
        var (place, screen) = (DrawingsItem.AnchoredPosition, App.Current.Screen);
        // The position is clamped, not the edges, so the drawing may stick out over the border by
        // about half its size.
        var inside = Vector2.Clamp(place, PlaceOf(Vector2.Zero), PlaceOf(new Vector2(screen.Width, screen.Height)));
        var next = Smooth.Damp(new Vector3(place, 0), new Vector3(inside, 0), ref speed, RestTime, App.Current.Clock.FrameTime);
        // Damp runs inside the window too and keeps speed current, but only a drawing outside is
        // moved.
        if (inside != place) DrawingsItem.AnchoredPosition = next.AsVector2();
    }

    /// <summary>
    /// A point that can't be converted becomes zero, the middle of Rect.
    /// </summary>
    private Vector2 PlaceOf(Vector2 point) => Rect!.TryScreenToLocal(point, out var place) ? place : default;

    private void Show()
    {
        if (TitleImage.Sprite is null)
            BrenAssetBundleManager.GetCachedAsset<Sprite>(BundleNames.Model(Puzzle.CurrentLevel), LoadTextureComplete);
        // Must be read before SetBoolean below stores true, or the hint would never show.
        SingleRefersDrag.SetActive(!WasOpened);
        CallLater(HideHint, HintSeconds);
        UserDataManager.Instance.SetBoolean(HintKey, true, KeyStore.Account);
        PutAside();
        SetShown(true);
        Screen.GestureGuide.GiveWay();
    }

    private void HideHint() => SingleRefersDrag.SetActive(false);

    private void PutAside()
    {
        var (columnEdge, windowEdge) = (Rect!.Width / 2, PlaceOf(new Vector2(App.Current.Screen.Width, 0)).X);
        var notch = SafeAreaController.Instance.IsPhoneWithEars() ? NotchShift : 0;
        var top = Rect.Height / 2 - RoomAbove - notch;
        // With a column edge at 540 and a window edge at 960 there are 420 units beside the
        // column, enough for 380, so the centre goes to 730.
        if (windowEdge - columnEdge >= MostSize) Place(columnEdge + MostSize / 2, top - MostSize / 2, MostSize);
        else PutIntoCorner(columnEdge - Margin, top);
    }

    private void PutIntoCorner(float edge, float top)
    {
        var model = PointsOfModel();
        var (left, right) = (RoomBeside(-1), RoomBeside(1));
        // Each corner allows the larger of its sideways and downward distance, and the tightest
        // corner decides. With edge 530, top 800 and one corner at (250, 500), the right has
        // max(280, 300) = 300 and the left max(780, 300) = 780, so the left wins with 780 cut to
        // 380.
        var size = Math.Clamp(Math.Max(left, right), LeastSize, MostSize);
        Place(left >= right ? size / 2 - edge : edge - size / 2, top - size / 2, size);

        // The side of the largest square in that upper corner that the model leaves free.
        float RoomBeside(int side) => model.Select(point => Math.Max(edge - side * point.X, top - point.Y)).DefaultIfEmpty(MostSize).Min();
    }

    private void Place(float x, float y, float size) =>
        (DrawingsItem.Size, DrawingsItem.AnchoredPosition) = (new Vector2(size), new Vector2(x, y));

    /// <summary>The corners of all pieces on this panel, placed or not.</summary>
    private List<Vector2> PointsOfModel()
    {
        var camera = Puzzle.CameraControl;
        // Without a camera or target the list is empty. Both sides then count as MostSize, and the
        // tie goes to the left corner.
        if (camera == null || camera.CameraCam == null || camera.AroundTarget == null) return [];
        return [.. ModelBounds.Corners(camera.AroundTarget!)
            .Select(corner => PlaceOf(camera.CameraCam!.WorldToScreen(corner).AsVector2()))];
    }

    private void SetShown(bool isShown)
    {
        // Hiding can cut a drag short; a flag left true would switch off the spring in OnFrame.
        isDragged = false;
        DrawingsItem.Owner.SetActive(isShown);
        DrawingOpen.SetActive(isShown);
    }

    private void LoadTextureComplete(Sprite? picture)
    {
        // The picture may arrive after the panel is gone, or not at all; the image then stays as
        // it was.
        if (IsDestroyed || picture is null) return;
        TitleImage.Sprite = picture;
        TitleImage.Enabled = true;
    }
}
