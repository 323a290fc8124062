namespace Brenvale.Engine;

/// <summary>How large a text is drawn, and by how much the sizes that its tags give change with it.</summary>
internal readonly record struct TextSize(float Size, float TagScale = 1)
{
    public float Of(in TextSpan span) => span.Size > 0 ? span.Size * TagScale : Size;
}
