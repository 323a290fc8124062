namespace Brenvale.Engine;

/// <summary>A class or method of the mobile platform that nobody stands in for.</summary>
public sealed class JavaException(string message) : Exception(message);
