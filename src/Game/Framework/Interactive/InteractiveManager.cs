using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>Knows the interactive states of the open scenes, and what is to be shown or hidden at the end of the frame.</summary>
public sealed class InteractiveManager : InnerSingleton<InteractiveManager>
{
    private readonly Dictionary<SceneObject, bool> animationPlayingHiddenList = [];
    private int lastState = (int)InteractiveState.Count;

    /// <summary>The states by number, in the order in which they came.</summary>
    public OrderedDictionary<int, InteractiveData> StateInteractiveDataMapping { get; } = [];

    /// <summary>Gives a state its number. The first one stands for the idle state, too.</summary>
    public int Register(InteractiveData data)
    {
        StateInteractiveDataMapping[++lastState] = data;
        StateInteractiveDataMapping.TryAdd((int)InteractiveState.Idle, data);
        return lastState;
    }

    public int GetInteractiveStateByCollider(BoxCollider collider)
    {
        foreach (var (state, data) in StateInteractiveDataMapping)
        {
            if (data.Trigger == collider) return state;
        }

        return (int)InteractiveState.None;
    }

    /// <summary>Shows or hides an object at the end of the frame; a request to hide wins.</summary>
    public void UpdateAnimationPlayingHiddenList(SceneObject target, bool active) =>
        animationPlayingHiddenList[target] = active && animationPlayingHiddenList.GetValueOrDefault(target, true);

    public void ApplyHiddenList()
    {
        foreach (var (target, active) in animationPlayingHiddenList) target.SetActive(active);
        animationPlayingHiddenList.Clear();
    }
}
