namespace Brenvale.Engine;

/// <summary>A small record inside a component: templates write it in place, copies of the component get their own.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class DataAttribute : Attribute;
