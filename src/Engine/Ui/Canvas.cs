using System.Numerics;

namespace Brenvale.Engine;

/// <summary>
/// Draws the rectangles below it. The topmost one of a tree fills the screen's column, or stands in the 3D scene. One further down
/// lifts its part to an order of its own; it may be added and removed at any time.
/// </summary>
public sealed class Canvas : Component
{
    /// <summary>Higher ones are in front, whatever canvas they are part of.</summary>
    public int Order;

    /// <summary>Which of several screen-filling canvases is in front where their orders are the same.</summary>
    public int LayerIndex;

    /// <summary>False lets touches through everything that this canvas draws.</summary>
    public bool TakesHits = true;

    /// <summary>Stands where its object stands and is seen by the main camera.</summary>
    public bool IsInScene;

    private float factor = 1;

    /// <summary>
    /// Canvas units that stay free at the left and right, and at the top and bottom, of a canvas that fills the screen. What
    /// fills the window lies there, too.
    /// </summary>
    [NotStored]
    public Vector2 Margin
    {
        get;
        set
        {
            field = value;
            Fit();
        }
    }

    /// <summary>The topmost canvas of the tree.</summary>
    [NotStored]
    public Canvas Root => Owner.Parent?.GetAbove<Canvas>(withInactive: true)?.Root ?? this;

    /// <summary>The camera that this canvas is seen through.</summary>
    public Camera? Camera => Root.IsInScene ? Camera.Main : UiCamera.Current;

    /// <summary>Pixels a canvas unit.</summary>
    public float ScaleFactor => Root.factor;

    /// <summary>The size of the whole canvas in pixels.</summary>
    public Vector2 PixelSize => (Root.Rect?.Size ?? Vector2.Zero) * ScaleFactor;

    /// <summary>The size of the whole window in canvas units; wider than the canvas in a wide window.</summary>
    public Vector2 WindowSize => Root.IsInScene
        ? Root.Rect!.Size
        : new Vector2(App.Current.Screen.Width, App.Current.Screen.Height) / ScaleFactor;

    internal bool IsRoot => Owner.Parent?.GetAbove<Canvas>(withInactive: true) is null;

    internal override bool NeedsRect => true;

    /// <summary>Takes the size that the window and the scaler give it.</summary>
    internal void Fit()
    {
        if (IsInScene || !IsRoot || Rect is not { } rect) return;
        var pixels = new Vector2(App.Current.Screen.ColumnWidth, App.Current.Screen.Height);
        var lastFactor = factor;
        factor = CanvasScaler.FactorOf(Owner.Get<CanvasScaler>(), pixels);
        if (factor != lastFactor) App.Current.Get<GlyphAtlas>().MarkChanged();
        rect.Size = pixels / factor - Margin * 2;
        Owner.LocalScale = new Vector3(UiCamera.WorldHeight * factor / pixels.Y);
        Owner.Position = Vector3.Zero;
    }

    protected internal override void OnEnabled()
    {
        App.Current.Get<Canvases>().Add(this);
        App.Current.Get<PointerEvents>();
        Fit();
    }

    protected internal override void OnDisabled() => App.Current.Get<Canvases>().Running.Remove(this);
}
