using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>Makes an object of a scene play its animations when it is tapped.</summary>
public sealed class InteractiveStateRegister : Component
{
    private int stateID = (int)InteractiveState.None;

    /// <summary>The object that stands for the state; its own unless it is set.</summary>
    public SceneObject? OverrideTransform;

    /// <summary>What has to be tapped.</summary>
    public BoxCollider? TargetTrigger;

    public List<InteractiveAnimations> Animations = [];

    /// <summary>Starts the animations from their beginning, or stops them where they are.</summary>
    public void PlayAnimatorsState(bool enable)
    {
        foreach (var item in Animations)
        {
            if (item.TargetAnimation == null) continue;
            item.TargetAnimation!.Enabled = enable;
            if (!enable) continue;
            item.TargetAnimation.Play(item.StateName);
            Log.Info($"Animator Play State({item.StateName})");
        }
    }

    protected override void OnStart()
    {
        stateID = InteractiveManager.Instance.Register(
            new InteractiveData(OverrideTransform.OrNone() ?? Owner, TargetTrigger, OnStateChanged));
        PlayAnimatorsState(false);
    }

    protected override void OnDestroyed()
    {
        // One that was never shown has not registered.
        if (stateID == (int)InteractiveState.None) return;
        if (!InteractiveManager.Instance.StateInteractiveDataMapping.Remove(stateID))
            Log.Error($"Remove InteractiveState({stateID}) failed.");
    }

    private void OnStateChanged(int from, int to)
    {
        if (to == stateID) PlayAnimatorsState(true);
    }
}
