using System.Collections.Concurrent;
using SkiaSharp;

namespace Brenvale.Engine;

/// <summary>
/// A texture that fills up with glyphs, row by row. Each gets its place at once, and is drawn before the graphics card needs the pixels:
/// a few right then, many by several threads.
/// </summary>
internal sealed class AtlasPage : Texture
{
    private const int Gap = 1;
    private const int MostThreads = 3;
    private const int GlyphsOfThread = 16;
    private readonly List<(int Top, int Height, int Used)> rows = [];
    private readonly ConcurrentQueue<GlyphDrawing> waiting = new();
    private int undrawn;

    public AtlasPage(int width, int height)
        : base(width, height, new byte[width * height * 4]) => (Name, IsPremultiplied) = ("Glyphs", true);

    /// <summary>All glyphs that were added, however long that takes.</summary>
    public override byte[]? Pixels
    {
        get
        {
            StartDrawing();
            DrawWaiting();
            WaitForThreads();
            return base.Pixels;
        }
        set => base.Pixels = value;
    }

    /// <summary>Finds a free place; false when there is none.</summary>
    public bool TryPlace(int width, int height, out SKPointI place)
    {
        for (var i = 0; i < rows.Count; i++)
        {
            var row = rows[i];
            // A low picture in a high row would waste the rest of its column.
            if (height > row.Height || height < row.Height * 0.75f || row.Used + width + Gap > Width) continue;
            place = new SKPointI(row.Used, row.Top);
            rows[i] = row with { Used = row.Used + width + Gap };
            return true;
        }

        var top = rows.Count == 0 ? Gap : rows[^1].Top + rows[^1].Height + Gap;
        place = new SKPointI(Gap, top);
        if (top + height + Gap > Height || width + 2 * Gap > Width) return false;
        rows.Add((top, height, Gap + width + Gap));
        return true;
    }

    public void Add(GlyphDrawing glyph)
    {
        Interlocked.Increment(ref undrawn);
        waiting.Enqueue(glyph);
        MarkChanged();
    }

    /// <summary>Lets other threads draw, if there is enough for them.</summary>
    public void StartDrawing()
    {
        var threads = Math.Min(waiting.Count / GlyphsOfThread, MostThreads);
        for (var i = 0; i < threads; i++) Task.Run(DrawWaiting);
    }

    public override void Destroy()
    {
        while (waiting.TryDequeue(out _)) Interlocked.Decrement(ref undrawn);
        // The fonts may be closed next, which other threads still read.
        WaitForThreads();
        base.Destroy();
    }

    /// <summary>
    /// Draws a few glyphs at once: a text that changes in every frame would never be seen if they always came a frame later.
    /// </summary>
    internal override bool Prepare()
    {
        if (waiting.Count >= GlyphsOfThread) StartDrawing();
        else DrawWaiting();
        return Volatile.Read(ref undrawn) == 0;
    }

    private void WaitForThreads() => SpinWait.SpinUntil(() => Volatile.Read(ref undrawn) == 0);

    private void DrawWaiting()
    {
        while (DrawNext()) { }
    }

    private bool DrawNext()
    {
        if (!waiting.TryDequeue(out var glyph)) return false;
        try
        {
            glyph.Draw(base.Pixels!, Width);
        }
        finally
        {
            Interlocked.Decrement(ref undrawn);
        }

        return true;
    }
}
