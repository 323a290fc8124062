namespace Brenvale.Engine;

/// <summary>Code that accompanies one state of an animator, with values of its own.</summary>
[Data]
public abstract class StateBehaviour
{
    public virtual void OnEnter(Animator animator) { }

    public virtual void OnStep(Animator animator) { }

    public virtual void OnExit(Animator animator) { }
}
