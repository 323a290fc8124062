using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>Loads and unloads scenes for the states of the game, a few at a time and in the order in which they were asked for.</summary>
public sealed class ScenesManager : Component
{
    private readonly Queue<SceneTask> m_tasks = new();
    private SceneAgent[] m_agents = [];

    /// <summary>How many scenes are worked on at once.</summary>
    public int agentCount = 3;

    /// <summary>Queues a scene; the callbacks get its name, and <paramref name="progress"/> how far it is, from 0 to 1.</summary>
    public void LoadAsync(
        string name,
        bool isAdditive = false,
        Action<string>? complete = null,
        Action<string, float>? progress = null,
        Action<string>? begin = null) => m_tasks.Enqueue(new SceneTask(name, false, isAdditive, complete, progress, begin));

    public void OnUpdate()
    {
        foreach (var agent in m_agents) agent.OnUpdate();
        foreach (var agent in m_agents)
        {
            if (agent.IsIdle && m_tasks.TryDequeue(out var next)) agent.AddTask(next);
        }
    }

    protected override void OnCreated() => m_agents = [.. Enumerable.Range(0, agentCount).Select(_ => new SceneAgent())];
}
