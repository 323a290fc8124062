namespace Brenvale.Engine;

/// <summary>Loads and unloads scenes by name. What is marked as kept survives, and so do the canvases it carries.</summary>
public sealed class Scenes : AppPart
{
    private readonly List<SceneLoad> waiting = [];
    private readonly List<SceneLoad> starting = [];
    private readonly Dictionary<string, SceneObject> opened = [];

    /// <summary>The scene that was loaded last as the only one.</summary>
    public string Active { get; private set; } = "";

    /// <summary>How many scenes were asked for as the only one; a load that had to wait sees by it that it is out of date.</summary>
    public int SwitchCount { get; private set; }

    /// <summary>Offers a scene that came with a bundle; its template's children are the scene's root objects.</summary>
    public void Open(string name, SceneObject template) => opened[name] = template;

    public void Close(string name) => opened.Remove(name);

    /// <summary>Loads a scene during the next frame. One that nobody has is logged and opens empty, with a camera.</summary>
    public SceneLoad Load(string name, bool isAdditive = false)
    {
        var load = new SceneLoad(name, isAdditive);
        waiting.Add(load);
        if (!isAdditive) SwitchCount++;
        return load;
    }

    /// <summary>Destroys the objects of an additive scene.</summary>
    public void Unload(string name)
    {
        foreach (var root in App.World.RootList.ToArray())
        {
            if (root.SceneName == name && !root.IsKept) root.DestroyNow();
        }
    }

    protected override void OnStart()
    {
        App.Each(FramePhase.Arrivals, EnterWaiting);
        App.Each(FramePhase.Steps, FinishStarted);
    }

    private void EnterWaiting()
    {
        if (waiting.Count == 0) return;
        var loads = waiting.ToArray();
        waiting.Clear();
        foreach (var load in loads)
        {
            Enter(load);
            starting.Add(load);
        }
    }

    private void Enter(SceneLoad load)
    {
        var template = opened.GetValueOrDefault(load.Name) ?? Resources.Load<SceneObject>("scenes/" + load.Name);
        if (template == null) Log.Error($"There is no scene {load.Name}; an empty one opens instead.");
        if (!load.IsAdditive) Leave();

        App.World.CurrentScene = load.Name;
        if (!load.IsAdditive) Active = load.Name;
        if (template == null) OpenEmpty();
        else Place(template);
        // What code makes from now on must not go with a scene that was only added.
        App.World.CurrentScene = Active;
        load.Progress = 0.9f;
    }

    private void Leave()
    {
        foreach (var root in App.World.RootList.ToArray())
        {
            if (!root.IsKept) root.DestroyNow();
        }
    }

    // Every object's created callback runs before any start, so the scene is activated as a whole.
    private void Place(SceneObject template)
    {
        var copy = Copier.Copy(template);
        foreach (var root in copy.ChildList) root.LinkParent(null);
        App.World.PlaceRoots(copy.ChildList);
    }

    private static void OpenEmpty() => new SceneObject("Main Camera").Add<Camera>();

    private void FinishStarted()
    {
        if (starting.Count == 0) return;
        var loads = starting.ToArray();
        starting.Clear();
        foreach (var load in loads) load.Finish();
    }
}
