using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>The positions at which a list shows one of its items in its place: as many as items, evenly from end to end.</summary>
/// <param name="FromTop">Begins at 1, where vertical lists have their first item.</param>
internal readonly record struct ScrollStops(int Count, bool FromTop)
{
    /// <summary>A single item needs no scrolling.</summary>
    public float this[int index]
    {
        get
        {
            var way = Count > 1 ? index / (Count - 1f) : 0;
            return FromTop ? 1 - way : way;
        }
    }

    public static ScrollStops Of(ScrollView view)
    {
        var count = 0;
        var items = view.Content!.Owner.Children;
        for (var i = 0; i < items.Count; i++) count += items[i].ActiveSelf ? 1 : 0;
        return new ScrollStops(count, view.Vertical);
    }

    /// <summary>The item nearest to a position, the first of two that are equally near; -1 when there are none.</summary>
    public int Nearest(float position)
    {
        var way = FromTop ? 1 - position : position;
        return Clamp((int)MathF.Ceiling(way * (Count - 1) - 0.5f));
    }

    public int Clamp(int index) => Math.Min(Math.Max(index, 0), Count - 1);
}
