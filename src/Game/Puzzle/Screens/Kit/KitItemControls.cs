/*
 * A tap on the board casts a ray from the camera, and the turnable item it hits is kept as the
 * selection, over which the buttons appear. While they show, each late frame moves them along with
 * the item, or hides them once it is gone or inactive. The turn button passes its click to the
 * selected item.
 */
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>A click on a turnable item of the board selects it and brings up the buttons that turn it.</summary>
public sealed class KitItemControls : LevelScreenPart<kitBattlePanel>
{
    private const float SightLength = 1000;
    private const float AboveItem = 300;
    private AssembleItem? selected;

    public SceneObject BtnParent = null!;

    /// <summary>
    /// With nothing selected the buttons stay hidden even when asked to show, so a tap that hits no
    /// item brings up nothing.
    /// </summary>
    public void ShowOrHideControlKitItemUI(bool isShow) => BtnParent.SetActive(isShow && selected != null);

    protected override void OnCreated() => Owner.Add<TapRecogniser>();

    protected override void OnLateFrame()
    {
        if (!BtnParent.ActiveSelf) return;
        if (selected == null || !selected.Owner.IsActive)
        {
            ShowOrHideControlKitItemUI(false);
            return;
        }

        // The item's world position becomes a screen point, then a point in this part's own
        // rectangle: an item at (120, -50) there puts the buttons at (120, 250).
        Rect!.TryScreenToLocal(Puzzle.CurrentCamera!.WorldToScreen(selected.Owner.Position).AsVector2(), out var place);
        BtnParent.LocalPosition = new Vector3(place.X, place.Y + AboveItem, 0);
    }

    private void OnTap(Gesture gesture)
    {
        if (BtnParent.ActiveSelf || !Screen.Board.IsMovable || !LevelScreen.IsOverModel(gesture)) return;
        var ray = Puzzle.CurrentCamera!.ScreenRay(gesture.Position);
        selected = App.Current.Get<Physics>().Cast(ray, SightLength, Layers.Mask("AssemblyItemLayer"))?.Object.Get<AssembleItem>();
        ShowOrHideControlKitItemUI(true);
    }

    private void OnClickKitRotationCallBack() => selected.OrNone()?.HandleRotation();
}
