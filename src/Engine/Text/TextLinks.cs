namespace Brenvale.Engine;

/// <summary>Opens the links of the text beside it in the browser. Texts with links bring it along.</summary>
public sealed class TextLinks : Component, IPointerClick
{
    public void OnPointerClick(PointerEvent e)
    {
        if (!Rect!.TryScreenToLocal(e.Position, out var point)) return;
        if (Get<TextGraphic>()?.LinkAt(point) is { } address) App.Current.Get<Device>().Open(address);
    }
}
