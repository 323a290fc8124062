using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>An animator, and what it plays on a tap.</summary>
[Data]
public sealed class InteractiveAnimations
{
    public Animator? TargetAnimation;
    public string StateName = "";
}
