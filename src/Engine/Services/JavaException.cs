namespace Brenvale.Engine;

/// <summary>Thrown for a class or method of the mobile platform that has no stand-in.</summary>
public sealed class JavaException(string message) : Exception(message);
