namespace Brenvale.Protocol;

/// <summary>
/// Marks a message whose request names one reward that is given once. The game repeats it with the same uuid when its reply was lost.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ClaimAttribute : Attribute;
