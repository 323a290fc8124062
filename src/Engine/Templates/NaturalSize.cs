/*
 * Sizes only the axes that neither the markup nor a layout group in the parent decides. Layout
 * groups and texts get a FitContent for these axes, while a picture gets its size once, here. The
 * object's components and parent are read, so they must be in place before Apply is called.
 */
namespace Brenvale.Engine;

/// <summary>Gives objects whose template says no size that of what they show: a picture, a text, or children side by side.</summary>
internal static class NaturalSize
{
    public static void Apply(SceneObject item, Markup element)
    {
        if (item.Rect is not { } rect || element["fit"] is not null) return;
        var open = OpenAxes(element) & ~TakenByGroup(item);
        if (open == Axes.None || item.Get<TextGraphic>() is { BestFit: true }) return;

        if (item.Get<LayoutGroup>() is not null || item.Get<TextGraphic>() is not null) item.Add<FitContent>().Axes = open;
        else if (item.Get<IPreferredSize>() is { PreferredWidth: > 0, PreferredHeight: > 0 } picture) TakeSize(rect, picture, open);
    }

    private static Axes OpenAxes(Markup element)
    {
        var open = Axes.Both;
        // width="200" closes only the width and leaves the height open; "size" and "fill" close
        // both.
        if (HasAny(element, "size", "fill", "width", "fillx")) open &= ~Axes.Width;
        if (HasAny(element, "size", "fill", "height", "filly")) open &= ~Axes.Height;
        return open;
    }

    private static bool HasAny(Markup element, params ReadOnlySpan<string> names)
    {
        foreach (var name in names)
        {
            if (element[name] is not null) return true;
        }

        return false;
    }

    /// <summary>The sides that a layout group around the object sets.</summary>
    private static Axes TakenByGroup(SceneObject item)
    {
        // In a row, Stretch takes the height and a Grow above zero takes the width; in a column it
        // is the other way round.
        var grows = item.Get<LayoutItem>() is { Grow: > 0 };
        return item.Parent?.Get<LayoutGroup>() switch
        {
            GridLayout => Axes.Both,
            RowLayout row => (row.Stretch ? Axes.Height : Axes.None) | (grows ? Axes.Width : Axes.None),
            ColumnLayout column => (column.Stretch ? Axes.Width : Axes.None) | (grows ? Axes.Height : Axes.None),
            _ => Axes.None,
        };
    }

    // With one side given, the picture keeps its proportions.
    private static void TakeSize(UiRect rect, IPreferredSize picture, Axes open)
    {
        // Apply lets only sizes above zero through, so this cannot divide by zero. A picture of
        // 200 by 100 has the ratio 2: a given height of 50 makes it 100 wide, a given width of 50
        // makes it 25 high.
        var ratio = picture.PreferredWidth / picture.PreferredHeight;
        var size = rect.SizeDelta;
        if (open == Axes.Both) size = new(picture.PreferredWidth, picture.PreferredHeight);
        else if (open == Axes.Width) size.X = rect.Size.Y * ratio;
        else size.Y = rect.Size.X / ratio;
        rect.SizeDelta = size;
    }
}
