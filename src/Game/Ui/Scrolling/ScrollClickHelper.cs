using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Takes a click on an item of a list only from a finger that stayed where it went down.</summary>
public sealed class ScrollClickHelper : Component
{
    private const float FarthestWay = 50;
    private bool touchDown;
    private Vector2 startTouchPos;

    public Signal Clicked { get; } = new();

    [NotStored]
    public bool CanClick { get; set; } = true;

    protected override void OnCreated() => Owner.GetOrAdd<Button>().Clicked.Add(Click);

    protected override void OnFrame()
    {
        var input = InputState.Current;
        if (input.IsDown()) (touchDown, startTouchPos) = (true, input.Pointer);
        if (input.IsUp()) (touchDown, CanClick) = (false, true);
        if (touchDown && IsAway) touchDown = CanClick = false;
    }

    // Clicks come before the frame step that sees the finger's last movement.
    private void Click()
    {
        if (CanClick && !(touchDown && IsAway)) Clicked.Raise();
    }

    private bool IsAway => Vector2.Distance(InputState.Current.Pointer, startTouchPos) > FarthestWay;
}
