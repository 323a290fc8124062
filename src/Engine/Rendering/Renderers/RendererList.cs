/*
 * Packs the renderers without gaps and has each one hold its own index in ListIndex, -1 while it
 * is not listed, so that neither Add nor Remove searches.
 */
using System.Runtime.InteropServices;

namespace Brenvale.Engine;

/// <summary>The enabled renderers, unordered; adding and removing take constant time.</summary>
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
        // Must come last: for the last item, last is the item itself.
        item.ListIndex = -1;
    }
}
