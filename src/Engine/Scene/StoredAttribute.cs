namespace Brenvale.Engine;

/// <summary>Lets templates set a private field.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class StoredAttribute : Attribute;
