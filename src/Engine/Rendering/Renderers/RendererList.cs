using System.Runtime.InteropServices;

namespace Brenvale.Engine;

/// <summary>The renderers that are switched on, in no order; coming and going costs the same however many there are.</summary>
internal sealed class RendererList
{
    private readonly List<Renderer> items = [];

    public ReadOnlySpan<Renderer> Items => CollectionsMarshal.AsSpan(items);

    public void Add(Renderer item)
    {
        if (item.ListIndex >= 0) return;
        item.ListIndex = items.Count;
        items.Add(item);
    }

    public void Remove(Renderer item)
    {
        if (item.ListIndex < 0) return;
        var last = items[^1];
        items[item.ListIndex] = last;
        last.ListIndex = item.ListIndex;
        items.RemoveAt(items.Count - 1);
        item.ListIndex = -1;
    }
}
