using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>
/// Turns a scroll view that moves sideways into pages. It counts them once, when it is created: where code builds the pages, it
/// adds this after them.
/// </summary>
public sealed class PageScrollView : Component, IBeginDrag, IEndDrag, IWheel
{
    private const float TurnSeconds = 0.5f;
    private const float SecondsToNews = 0.4f;

    /// <summary>How quickly a page settles after a drag: 4 takes a quarter of a second.</summary>
    public float Smoothing = 4;

    /// <summary>How much farther than the finger a flick counts: with 2, a third of a page's width turns it.</summary>
    public float Sensitivity;

    /// <summary>Called with the page that the player has come to.</summary>
    public Signal<int> PageChanged { get; } = new();
    public Signal DragBegan { get; } = new();

    private ScrollView rect = null!;
    private ScrollStops pages;
    private bool isDrag;
    private bool stopMove = true;
    private float startTime;
    private float startDragHorizontal;
    private float targethorizontal;
    private WheelNotches wheel;

    public int CurrentPageIndex { get; private set; } = -1;

    /// <summary>Shows a page at once; false when there is none of that number.</summary>
    public bool PageTo(int index)
    {
        if (!Has(index)) return false;
        StopTurning();
        rect.HorizontalPosition = pages[index];
        ComeTo(index);
        return true;
    }

    /// <summary>Turns to a page; false when there is none of that number.</summary>
    public bool PageToIndexWithAnimation(int index)
    {
        if (!Has(index)) return false;
        StopTurning();
        Animate.Float(this, () => rect.HorizontalPosition, value => rect.HorizontalPosition = value, pages[index], TurnSeconds);
        Animate.Call(SecondsToNews, () => ComeTo(index), this, isScaled: true);
        return true;
    }

    public void OnBeginDrag(PointerEvent e)
    {
        if (e.IsPassedOn) return;
        StopTurning();
        isDrag = true;
        DragBegan.Raise();
        startDragHorizontal = rect.HorizontalPosition;
    }

    public void OnEndDrag(PointerEvent e)
    {
        isDrag = false;
        var position = rect.HorizontalPosition;
        Settle(pages.Nearest(Math.Clamp(position + (position - startDragHorizontal) * Sensitivity, 0, 1)));
    }

    /// <summary>A notch of the wheel turns a page.</summary>
    public void OnWheel(PointerEvent e)
    {
        if (e.IsPassedOn || isDrag) return;
        rect.Stop();
        var from = pages.Nearest(stopMove ? rect.HorizontalPosition : targethorizontal);
        if (wheel.Take(e.Wheel) is not 0 and var notches) Settle(pages.Clamp(from - notches));
    }

    protected override void OnCreated()
    {
        rect = Get<ScrollView>()!;
        pages = ScrollStops.Of(rect) with { FromTop = false };
    }

    protected override void OnFrame()
    {
        if (isDrag || stopMove) return;
        startTime += App.Current.Clock.FrameTime;
        var part = Math.Clamp(startTime * Smoothing, 0, 1);
        rect.Stop();
        rect.HorizontalPosition += part * (targethorizontal - rect.HorizontalPosition);
        stopMove = part >= 1;
    }

    private bool Has(int index)
    {
        var isPage = index >= 0 && index < pages.Count;
        if (!isPage) Log.Warning("页码不存在");
        return isPage;
    }

    private void StopTurning()
    {
        Animate.Kill(this);
        stopMove = true;
    }

    private void Settle(int page)
    {
        if (page < 0) return;
        StopTurning();
        ComeTo(page);
        (targethorizontal, startTime, stopMove) = (pages[page], 0, false);
    }

    private void ComeTo(int page)
    {
        if (page == CurrentPageIndex) return;
        CurrentPageIndex = page;
        PageChanged.Raise(page);
    }
}
