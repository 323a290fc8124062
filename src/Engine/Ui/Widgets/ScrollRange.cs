using System.Numerics;

namespace Brenvale.Engine;

/// <summary>The bounds of a scroll view's content and viewport, in the viewport's space.</summary>
internal readonly record struct ScrollRange(Box2 Window, Box2 Content)
{
    // The overscroll follows half of the pointer's movement at first, then less and less.
    private const float Slack = 0.55f;

    // Below this the difference is one of rounding.
    private const float Nothing = 0.001f;

    /// <summary>The length that is out of sight, along both axes.</summary>
    public Vector2 Hidden => Vector2.Max(Content.Size - Window.Size, Vector2.Zero);

    /// <summary>Content smaller than its window counts as if it filled it, so it stays where its pivot wants it.</summary>
    public static ScrollRange Between(Box2 window, Box2 content, Vector2 pivot)
    {
        var missing = Vector2.Max(window.Size - content.Size, Vector2.Zero);
        return new ScrollRange(window, new Box2(content.Min - missing * pivot, content.Size + missing));
    }

    /// <summary>0 to 1 from the lower left end; less or more while it is pulled past an end.</summary>
    public Vector2 Position => new(
        PositionOf(Window.Min.X - Content.Min.X, Hidden.X, 0),
        PositionOf(Window.Min.Y - Content.Min.Y, Hidden.Y, 1));

    /// <summary>The offset back to the nearest end; zero while the content covers the viewport.</summary>
    public Vector2 WayBack(Vector2 move) => new(
        WayBack(Content.Min.X + move.X - Window.Min.X, Content.Max.X + move.X - Window.Max.X),
        WayBack(Content.Min.Y + move.Y - Window.Min.Y, Content.Max.Y + move.Y - Window.Max.Y));

    /// <summary>How far the content really goes when it is pulled this far past an end.</summary>
    public static float Stretch(float way, float length)
    {
        if (way == 0 || length <= 0) return 0;
        return MathF.Sign(way) * length * (1 - 1 / (MathF.Abs(way) * Slack / length + 1));
    }

    /// <summary>The pointer movement that pulls the content this far past an end.</summary>
    public static float Unstretch(float shown, float length)
    {
        var share = MathF.Min(MathF.Abs(shown) / MathF.Max(length, 1), 0.99f);
        return MathF.Sign(shown) * length * share / (1 - share) / Slack;
    }

    private static float PositionOf(float before, float hidden, float atRest)
    {
        if (MathF.Abs(before) <= Nothing) return hidden > Nothing ? 0 : atRest;
        if (hidden <= Nothing) return before > 0 ? 1 : 0;
        return MathF.Abs(before - hidden) <= Nothing ? 1 : before / hidden;
    }

    private static float WayBack(float gapBefore, float gapAfter)
    {
        if (gapBefore > Nothing) return -gapBefore;
        return gapAfter < -Nothing ? -gapAfter : 0;
    }
}
