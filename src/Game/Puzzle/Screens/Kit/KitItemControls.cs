using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>A click on a turnable item of the board selects it and brings up the buttons that turn it.</summary>
public sealed class KitItemControls : LevelScreenPart<kitBattlePanel>
{
    private const float SightLength = 1000;
    private const float AboveItem = 300;

    public SceneObject BtnParent = null!;

    public void ShowOrHideControlKitItemUI(bool isShow) => BtnParent.SetActive(isShow && Puzzle.GetKitAsItemObj() != null);

    protected override void OnCreated() => Owner.Add<TapRecogniser>();

    protected override void OnLateFrame()
    {
        if (!BtnParent.ActiveSelf) return;
        var item = Puzzle.GetKitAsItemObj();
        if (item == null || !item.IsActive)
        {
            ShowOrHideControlKitItemUI(false);
            return;
        }

        Rect!.TryScreenToLocal(Puzzle.CurrentCamera!.WorldToScreen(item.Position).AsVector2(), out var place);
        BtnParent.LocalPosition = new Vector3(place.X, place.Y + AboveItem, 0);
    }

    private void OnTap(Gesture gesture)
    {
        if (BtnParent.ActiveSelf || !Screen.Board.IsMovable || !LevelScreen.IsOverModel(gesture)) return;
        var ray = Puzzle.CurrentCamera!.ScreenRay(gesture.Position);
        if (App.Current.Get<Physics>().Cast(ray, SightLength, Layers.Mask("AssemblyItemLayer")) is { } hit)
            Puzzle.SetKitAsItemObj(hit.Object);
        else Puzzle.ClearKitAsItemObj();
        ShowOrHideControlKitItemUI(true);
    }

    private void OnClickKitRotationCallBack() => Puzzle.HandleKitSelectAsItemRotation();
}
