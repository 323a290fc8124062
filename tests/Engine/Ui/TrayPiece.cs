/*
 * Lets a piece be taken out of a scrolling tray and dropped on a matching object in a 3D scene. A
 * press schedules Check, which decides after 0.2 s whether to Lift; until then the tray may
 * scroll. While held, a copy on the table follows the pointer, and OnLateFrame casts a ray through
 * its centre to find what lies behind it. On release, Drop uses what the last such cast found.
 * Tray, ModelCamera and Table must be set before the first press.
 */
using System.Numerics;

namespace Brenvale.Engine.Tests.Ui;

/// <summary>A picture in a scrolling tray that is lifted by holding it or pulling it up, and put into a slot of a model.</summary>
public sealed class TrayPiece : Component, IPointerDown
{
    private const float HeldAbovePointer = 70;
    private Vector2 pressedAt;
    private bool isPressed;

    public ScrollView Tray = null!;
    public Camera ModelCamera = null!;
    public UiRect Table = null!;

    public SceneObject? Held { get; private set; }

    public SceneObject? Found { get; private set; }

    public void OnPointerDown(PointerEvent e)
    {
        (isPressed, pressedAt) = (true, e.Position);
        CallLater(Check, 0.2f);
    }

    protected override void OnLateFrame()
    {
        if (InputState.Current.IsUp())
        {
            isPressed = false;
            if (Held != null) Drop();
        }

        if (Held == null) return;
        Follow();
        var screen = Held.Rect!.ScreenArea.Centre;
        Found = App.Current.Get<Engine.Physics>().Cast(ModelCamera.ScreenRay(screen), 2000, Layers.Mask("AssemblyLayer"))?.Object;
    }

    private void Check()
    {
        if (!isPressed) return;
        var way = InputState.Current.Pointer - pressedAt;
        // Lifts when the pointer rested or went more up than sideways: (10, 30) lifts, (-30, 10)
        // is left to the tray as scrolling.
        if ((MathF.Abs(way.X) < 2 && way.Y < 2) || way.Y > MathF.Abs(way.X)) Lift();
    }

    private void Lift()
    {
        // The tray must not scroll under a held piece; Drop switches it on again.
        Tray.Enabled = false;
        Held = Owner.Copy(Table.Owner);
        // The copy carries this component too, and must not react to the pointer by itself.
        Held.Get<TrayPiece>()!.Enabled = false;
        Get<Image>()!.Enabled = false;
        Animate.Size(Rect!, Rect!.Size with { X = 0 }, 0.5f).Ease(Ease.Linear);
    }

    private void Follow()
    {
        Table.TryScreenToLocal(InputState.Current.Pointer, out var point);
        Held!.LocalPosition = new Vector3(point.X, point.Y + HeldAbovePointer + Held.Rect!.Height / 2, 0);
    }

    private void Drop()
    {
        Tray.Enabled = true;
        // Stops the shrinking first, or it would go on narrowing the piece after Return has
        // restored its width.
        Animate.Kill(Rect!);
        // The part before the underscore names the piece that fits: slot "A2_1" takes "A2". With
        // nothing found, the piece returns.
        if (Found?.Name.Split('_')[0] == Name) Found.SetActive(false);
        else Return();
        Held!.Destroy();
        Held = null;
    }

    private void Return()
    {
        Rect!.Width = 100;
        Get<Image>()!.Enabled = true;
    }
}
