using System.Collections;
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.GraffitiRoom;

/// <summary>One cell of the wall: bricks with a chalk drawing, until a brush paints it.</summary>
public sealed class GraffitiChamberGridPuzzleItem : Component
{
    public const float PaintSeconds = 1.3f;

    private const float StrokeSeconds = 0.16f;

    /// <summary>The strokes of the brush, in parts of the cell.</summary>
    private static readonly Vector2[] strokes = [new(0.4f, 0.3f), new(-0.4f, 0.1f), new(0.4f, -0.1f), new(-0.4f, -0.3f), new(0.4f, -0.4f)];

    public PanelGroup GridMask = null!;
    public Image Sketch = null!;
    public SceneObject BrushImage = null!;
    public SceneObject Splash = null!;

    public bool IsOpen { get; private set; }

    /// <param name="middle">The middle of the whole wall, in the world.</param>
    public void Cover(Sprite? drawing, Vector3 middle)
    {
        Show(isOpen: false);
        Sketch.Sprite = drawing;
        Sketch.Owner.Position = middle;
    }

    public void Show(bool isOpen)
    {
        IsOpen = isOpen;
        GridMask.Owner.SetActive(!isOpen);
        GridMask.Alpha = 1;
        BrushImage.SetActive(false);
        Splash.SetActive(false);
    }

    /// <summary>A brush runs over the cell while its bricks fade.</summary>
    public void Paint(float delay) => CallLater(() => StartRoutine(Paint()), delay);

    private IEnumerator Paint()
    {
        IsOpen = true;
        var size = Owner.Rect!.Size;
        BrushImage.SetActive(true);
        BrushImage.LocalPosition = new Vector3(-0.4f * size.X, 0.4f * size.Y, 0);
        HomeUi.PlaySound("splash");
        Animate.Fade(GridMask, 0, strokes.Length * StrokeSeconds);
        foreach (var stroke in strokes)
            yield return Animate.LocalPosition(BrushImage, new Vector3(stroke * size, 0), StrokeSeconds).Ease(Ease.InOutSine);

        Splash.SetActive(true);
        BrushImage.SetActive(false);
        GridMask.Owner.SetActive(false);
        yield return Wait.Seconds(PaintSeconds - strokes.Length * StrokeSeconds);
        Splash.SetActive(false);
    }
}
