using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>An animator, and what it plays when somebody taps.</summary>
[Data]
public sealed class InteractiveAnimations
{
    public Animator? TargetAnimation;
    public string StateName = "";
}
