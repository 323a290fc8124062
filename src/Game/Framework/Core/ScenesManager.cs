using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>Loads and unloads scenes for the states of the game, a few at a time and in the order in which they were asked for.</summary>
public sealed class ScenesManager : Component
{
    private readonly Queue<SceneTask> tasks = new();
    private SceneAgent[] agents = [];

    /// <summary>How many scenes are worked on at once.</summary>
    public int AgentCount = 3;

    /// <summary>Queues a scene; the callbacks get its name, and <paramref name="progress"/> how far it is, from 0 to 1.</summary>
    public void LoadAsync(
        string name,
        bool isAdditive = false,
        Action<string>? complete = null,
        Action<string, float>? progress = null,
        Action<string>? begin = null) => tasks.Enqueue(new SceneTask(name, false, isAdditive, complete, progress, begin));

    public void OnUpdate()
    {
        foreach (var agent in agents) agent.OnUpdate();
        foreach (var agent in agents)
        {
            if (agent.IsIdle && tasks.TryDequeue(out var next)) agent.AddTask(next);
        }
    }

    protected override void OnCreated() => agents = [.. Enumerable.Range(0, AgentCount).Select(_ => new SceneAgent())];
}
