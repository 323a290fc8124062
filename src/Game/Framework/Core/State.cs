namespace Brenvale.Game.Framework;

/// <summary>One large mode of the game, with a scene of its own. Each state is one object, entered again and again.</summary>
public abstract class State
{
    public virtual void OnEnter()
    {
    }

    public virtual void OnUpdate(float deltaTime, float unscaledDeltaTime)
    {
    }

    public virtual void OnExit()
    {
    }

    /// <summary>The state's <see cref="StateName"/>.</summary>
    public abstract int GetName();
}
