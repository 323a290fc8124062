namespace Brenvale.Engine;

/// <summary>What was destroyed during this frame and stays whole until its end.</summary>
internal sealed class Graves(Clock clock)
{
    private readonly List<EngineObject> due = [];
    private readonly List<(SceneObject Item, double Time)> later = [];

    public void Add(EngineObject item)
    {
        if (item.IsDestroyed) return;
        due.Add(item);
    }

    public void Add(SceneObject item, float seconds) => later.Add((item, clock.ExactGameTime + seconds));

    /// <summary>True when the component's end is near: it must not be started any more.</summary>
    public bool Claims(Component component)
    {
        foreach (var item in due)
        {
            if (ReferenceEquals(item, component)) return true;
            if (item is SceneObject grave && (ReferenceEquals(component.Owner, grave) || component.Owner.IsBelow(grave))) return true;
        }

        return false;
    }

    public void Close()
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
