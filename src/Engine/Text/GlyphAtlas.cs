using System.Numerics;
using SkiaSharp;

namespace Brenvale.Engine;

/// <summary>
/// Pictures of all glyphs on the screen, at the very size at which they are seen, in a few shared textures. They get their places when
/// a text first needs them, and are drawn before the textures are.
/// </summary>
internal sealed class GlyphAtlas : AppPart
{
    private const int FramesBetweenClears = 300;
    private readonly Dictionary<GlyphKey, GlyphImage> images = [];
    private readonly List<AtlasPage> pages = [];
    private int mostPages = 8;
    private int clearedAt = -FramesBetweenClears;

    /// <summary>Changes when texts must ask for their pictures again.</summary>
    public int Edition { get; private set; } = 1;

    /// <summary>Lets all texts build their triangles again, because a canvas has changed its scale, or the language its letters.</summary>
    public void MarkChanged() => Edition++;

    public GlyphImage Find(GlyphKey key)
    {
        if (images.TryGetValue(key, out var image)) return image;
        return images[key] = Place(key);
    }

    protected override void OnStart()
    {
        // Fonts end after their glyphs.
        App.Get<FontBook>();
        App.Each(FramePhase.End, ClearWhenFull);
        App.Each(FramePhase.End, StartDrawing);
    }

    protected override void OnStop() => Clear();

    // The first frame runs while the window opens, and no graphics card asks for its glyphs yet.
    private void StartDrawing()
    {
        if (!App.Get<AssetStore>().IsShown) return;
        foreach (var page in pages) page.StartDrawing();
    }

    // Clearing the atlas costs one slow frame, and is safe only between frames.
    private void ClearWhenFull()
    {
        if (pages.Count <= mostPages) return;
        if (App.Clock.Frame - clearedAt < FramesBetweenClears)
        {
            // What is on the screen now simply needs this much.
            mostPages++;
            return;
        }

        clearedAt = App.Clock.Frame;
        Clear();
        Edition++;
    }

    private void Clear()
    {
        foreach (var page in pages) page.Destroy();
        pages.Clear();
        images.Clear();
    }

    /// <summary>The pixels that a glyph covers around its origin; y grows downward here.</summary>
    private static SKRectI AreaOf(GlyphKey key)
    {
        var file = key.Face.File;
        var bounds = file.BoundsOf(key.Id);
        if (bounds.Size == Vector2.Zero || (file.HasColors && key.Edge > 0)) return SKRectI.Empty;

        // Coloured pictures are rounded to whole pixels of their font.
        var margin = file.HasColors ? 1 : key.StrokeWidth / 2;
        var slant = key.IsItalic ? GlyphDrawing.Slant : 0;
        var (low, high) = (bounds.Min * key.Size, bounds.Max * key.Size);
        return new SKRectI(
            (int)MathF.Floor(low.X + low.Y * slant + key.Shift - margin),
            (int)MathF.Floor(-high.Y - margin),
            (int)MathF.Ceiling(high.X + high.Y * slant + key.Shift + margin),
            (int)MathF.Ceiling(-low.Y + margin));
    }

    private GlyphImage Place(GlyphKey key)
    {
        var area = AreaOf(key);
        if (area.IsEmpty || FindPage(area.Width, area.Height, out var place) is not { } page) return default;

        page.Add(new GlyphDrawing(key, SKRectI.Create(place, area.Size), new SKPoint(key.Shift - area.Left, -area.Top)));
        var (size, pageSize) = (new Vector2(area.Width, area.Height), new Vector2(page.Width, page.Height));
        var uv = new Box2(new Vector2(place.X, place.Y) / pageSize, size / pageSize);
        return new GlyphImage(page, new Box2(new Vector2(area.Left, -area.Bottom), size), uv);
    }

    private AtlasPage? FindPage(int width, int height, out SKPointI place)
    {
        place = default;
        if (pages.Count > 0 && pages[^1].TryPlace(width, height, out place)) return pages[^1];

        // Every new glyph uploads its whole page again, so pages are low.
        var page = App.Screen.Height > 1600 ? new AtlasPage(2048, 1024) : new AtlasPage(1024, 512);
        pages.Add(page);
        return page.TryPlace(width, height, out place) ? page : null;
    }
}
