namespace Brenvale.Engine;

/// <summary>
/// An object may carry several components of this type: what a template says about one adds to what its style says, instead
/// of changing it.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class RepeatableAttribute : Attribute;
