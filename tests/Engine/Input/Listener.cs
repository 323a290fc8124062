namespace Brenvale.Engine.Tests.Input;

/// <summary>Writes down the pointer events that reach its object.</summary>
public sealed class Listener : Component, IPointerDown, IPointerUp, IPointerClick, IBeginDrag, IDrag, IEndDrag
{
    public List<string> Lines { get; } = [];

    /// <summary>What came since the last time; repeated drags count as one.</summary>
    public string News
    {
        get
        {
            var news = string.Join(' ', Lines);
            Lines.Clear();
            return news;
        }
    }

    public void OnPointerDown(PointerEvent e) => Lines.Add("down");

    public void OnPointerUp(PointerEvent e) => Lines.Add("up");

    public void OnPointerClick(PointerEvent e) => Lines.Add("click");

    public void OnBeginDrag(PointerEvent e) => Lines.Add("begin");

    public void OnDrag(PointerEvent e)
    {
        if (Lines.LastOrDefault() != "drag") Lines.Add("drag");
    }

    public void OnEndDrag(PointerEvent e) => Lines.Add("end");
}
