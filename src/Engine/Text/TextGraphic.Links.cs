using System.Numerics;

namespace Brenvale.Engine;

/// <summary>The links in a text. Only they take touches; what lies behind the other words gets its own.</summary>
public abstract partial class TextGraphic
{
    private const string LinkStart = "<a href=";

    private bool HasLinks => HasTags && Text.Contains(LinkStart, StringComparison.Ordinal);

    public override bool IsHit(Vector2 localPoint) => !HasLinks || LinkAt(localPoint) is not null;

    /// <summary>The address of the link at a point of the object's own space, or null.</summary>
    public string? LinkAt(Vector2 localPoint)
    {
        var point = localPoint - UpperLeft;
        foreach (var glyph in Glyphs)
        {
            if (glyph.Run.Look.Link is { } link && glyph.Covers(point)) return link;
        }

        return null;
    }

    protected internal override void OnCreated() => TakeLinks();

    private void TakeLinks()
    {
        if (IsCreated && HasLinks) Owner.GetOrAdd<TextLinks>();
    }
}
