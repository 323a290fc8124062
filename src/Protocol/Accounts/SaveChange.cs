namespace Brenvale.Protocol;

/// <summary>One key of the cloud save and its new text; without a text the key is removed.</summary>
public sealed record SaveChange(string Key, string? Value = null);
