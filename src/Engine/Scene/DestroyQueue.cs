namespace Brenvale.Engine;

/// <summary>Objects and components that are destroyed at the end of the frame, or after a delay.</summary>
internal sealed class DestroyQueue(Clock clock)
{
    private readonly List<EngineObject> due = [];
    private readonly List<(SceneObject Item, double Time)> later = [];

    public void Add(EngineObject item)
    {
        if (item.IsDestroyed) return;
        due.Add(item);
    }

    public void Add(SceneObject item, float seconds) => later.Add((item, clock.ExactGameTime + seconds));

    /// <summary>True when the component or an object above it is queued: it must not be started any more.</summary>
    public bool Contains(Component component)
    {
        foreach (var item in due)
        {
            if (ReferenceEquals(item, component)) return true;
            if (item is SceneObject target && (ReferenceEquals(component.Owner, target) || component.Owner.IsBelow(target))) return true;
        }

        return false;
    }

    public void Flush()
    {
        for (var i = later.Count - 1; i >= 0; i--)
        {
            if (later[i].Time > clock.ExactGameTime) continue;
            due.Add(later[i].Item);
            later.RemoveAt(i);
        }

        // Callbacks of what ends here may destroy more.
        for (var i = 0; i < due.Count; i++)
        {
            if (due[i] is SceneObject item) item.DestroyNow();
            else if (due[i] is Component component) component.Owner.Remove(component);
        }

        due.Clear();
    }
}
