namespace Brenvale.Engine;

/// <summary>Null handling for references that may point to something destroyed.</summary>
public static class EngineObjectExtensions
{
    /// <summary>The object, or a true null when it is destroyed: for use with ?. and ??.</summary>
    public static T? OrNone<T>(this T? item) where T : EngineObject => item == null ? null : item;
}
