using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>Works on one scene task at a time.</summary>
internal sealed class SceneAgent
{
    private SceneTask? task;
    private SceneLoad? load;

    public bool IsIdle => task is null;

    public void AddTask(SceneTask next)
    {
        task = next;
        load = Begin(next);
        next.OnBegin?.Invoke(next.Name);
    }

    public void OnUpdate()
    {
        if (task is not { } current) return;

        current.OnProgress?.Invoke(current.Name, load?.Progress ?? 1);
        if (load is { IsDone: false }) return;

        // The agent is freed before the callbacks run, so that one that throws can't keep it busy.
        task = null;
        current.OnComplete?.Invoke(current.Name);
    }

    /// <summary>Unloading is over at once and has nothing to wait for.</summary>
    private static SceneLoad? Begin(SceneTask task)
    {
        var scenes = App.Current.Get<Scenes>();
        if (!task.IsUnload) return scenes.Load(task.Name, task.IsAdditive);
        scenes.Unload(task.Name);
        return null;
    }
}
