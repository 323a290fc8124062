namespace Brenvale.Engine;

/// <summary>A small record inside a component: templates write it in place, copies of the component get their own.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class DataAttribute : Attribute
{
    /// <summary>Nobody changes the record once it is written, so that all copies of the component share it.</summary>
    public bool IsShared { get; init; }
}
