namespace Brenvale.Engine;

/// <summary>What a tag in a text changes.</summary>
internal enum TextTagKind
{
    Bold,
    Italic,
    Size,
    Color,
    Link,
}
