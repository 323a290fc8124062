using Brenvale.Engine;

namespace Brenvale.Game.Activities.Hub;

/// <summary>Lists that are made of copies of an inactive template.</summary>
public static class ActivityLists
{
    /// <summary>An active copy beside the template.</summary>
    public static T AddCopy<T>(this T template) where T : Component
    {
        var copy = template.Owner.Copy(template.Owner.Parent);
        copy.SetActive(true);
        return copy.Get<T>()!;
    }

    /// <summary>Shows one copy for each item, reusing those of an earlier call.</summary>
    public static List<T> ShowCopies<T, TItem>(this T template, IEnumerable<TItem> items, Action<T, TItem> fill) where T : Component
    {
        var spare = new Queue<T>(
            template.Owner.Parent!.Children.Where(child => child != template.Owner).Select(child => child.Get<T>()).OfType<T>());
        List<T> shown = [];
        foreach (var item in items)
        {
            var copy = spare.TryDequeue(out var old) ? old : template.AddCopy();
            copy.Owner.SetActive(true);
            fill(copy, item);
            shown.Add(copy);
        }

        foreach (var unused in spare) unused.Owner.SetActive(false);
        return shown;
    }

    /// <summary>Scrolls a strip of equally wide items so that one is as near the middle as it can be.</summary>
    public static void Centre(this ScrollView strip, int index, int count)
    {
        if (index < 0 || strip.Content == null || strip.Viewport == null) return;

        strip.Content.RebuildLayout();
        var (width, seen) = (strip.Content.Width, strip.Viewport.Width);
        if (width > seen) strip.HorizontalPosition = Math.Clamp((width * (index + 0.5f) / count - seen / 2) / (width - seen), 0, 1);
    }
}
