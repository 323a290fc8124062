namespace Brenvale.Game.Framework;

/// <summary>
/// Names the scene object that carries a kept component: messages from outside are sent to that name. Components of the same name
/// share one object.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ObjectNameAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}
