using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Assets;

namespace Brenvale.Game.Puzzle;

/// <summary>The drawing of the finished model. The player can drag it aside; pulled off the screen, it springs back.</summary>
public sealed class DrawingPanel : LevelScreenPart<battlePanel>, IBeginDrag, IDrag, IEndDrag
{
    private const string HintKey = "DrawingPromptShowState";
    private const float NotchShift = 50;
    private const float RestTime = 0.07f;
    private const float HintSeconds = 6;

    // In a narrow window it takes a corner above the model; beside the column of a wide one it has more room.
    private const float CornerSize = 240;
    private const float SideSize = 380;
    private bool isDragged;
    private Vector2 grip;
    private Vector3 speed;

    public UiRect drawingsItem = null!;
    public Image titleImage = null!;

    /// <summary>Tells once that the drawing can be dragged.</summary>
    public SceneObject SingleRefersDrag = null!;

    /// <summary>Marks the button while the drawing is shown.</summary>
    public SceneObject DrawingOpen = null!;
    public Vector2 startPostion = new(-230, 386);

    /// <summary>The player has opened a drawing before.</summary>
    public static bool WasOpened => UserDataManager.Instance.GetBoolean(HintKey, false, KeyStore.Account);

    public bool IsShown => drawingsItem.Owner.ActiveSelf;

    public void Toggle()
    {
        if (Screen.Auto.IsAssembling || Puzzle.currentLevel == PuzzleName.Windmill) return;
        if (IsShown) Hide();
        else Show();
    }

    public void Hide() => SetShown(false);

    public void OnBeginDrag(PointerEvent e)
    {
        isDragged = true;
        grip = drawingsItem.AnchoredPosition - PlaceOf(e.StartPosition);
        HideHint();
    }

    public void OnDrag(PointerEvent e) => drawingsItem.AnchoredPosition = PlaceOf(e.Position) + grip;

    public void OnEndDrag(PointerEvent e) => isDragged = false;

    protected override void OnFrame()
    {
        if (isDragged || !IsShown) return;
        var (place, screen) = (drawingsItem.AnchoredPosition, App.Current.Screen);
        var inside = Vector2.Clamp(place, PlaceOf(Vector2.Zero), PlaceOf(new Vector2(screen.Width, screen.Height)));
        var next = Smooth.Damp(new Vector3(place, 0), new Vector3(inside, 0), ref speed, RestTime, App.Current.Clock.FrameTime);
        if (inside != place) drawingsItem.AnchoredPosition = next.AsVector2();
    }

    private Vector2 PlaceOf(Vector2 point) => Rect!.TryScreenToLocal(point, out var place) ? place : default;

    private void Show()
    {
        if (titleImage.Sprite is null)
            BrenAssetBundleManager.GetCachedAsset<Sprite>(BundleNames.Model(Puzzle.currentLevel), LoadTextureComplete);
        SingleRefersDrag.SetActive(!WasOpened);
        CallLater(HideHint, HintSeconds);
        UserDataManager.Instance.SetBoolean(HintKey, true, KeyStore.Account);
        PutAside();
        SetShown(true);
        Screen.gestureGuilder.GiveWay();
    }

    private void HideHint() => SingleRefersDrag.SetActive(false);

    private void PutAside()
    {
        var (columnEdge, windowEdge) = (Rect!.Width / 2, PlaceOf(new Vector2(App.Current.Screen.Width, 0)).X);
        var hasSide = windowEdge - columnEdge >= SideSize;
        var notch = SafeAreaController.Instance.IsPhoneWithEars() ? NotchShift : 0;
        drawingsItem.Size = new Vector2(hasSide ? SideSize : CornerSize);
        drawingsItem.AnchoredPosition =
            new Vector2(hasSide ? columnEdge + (SideSize / 2) : startPostion.X, startPostion.Y - notch);
    }

    private void SetShown(bool isShown)
    {
        isDragged = false;
        drawingsItem.Owner.SetActive(isShown);
        DrawingOpen.SetActive(isShown);
    }

    private void LoadTextureComplete(Sprite? picture)
    {
        if (IsDestroyed || picture is null) return;
        titleImage.Sprite = picture;
        titleImage.Enabled = true;
    }
}
