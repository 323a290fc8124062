namespace Brenvale.Engine;

/// <summary>Promises that a member gives null rather than something destroyed, so that the build allows ?. on its result.</summary>
[AttributeUsage(AttributeTargets.Method | AttributeTargets.Property)]
public sealed class ReturnsLiveAttribute : Attribute;
