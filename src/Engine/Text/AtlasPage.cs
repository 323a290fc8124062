using System.Collections.Concurrent;
using System.Diagnostics;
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
    private static readonly TimeSpan LongestWait = TimeSpan.FromMilliseconds(2);
    private readonly List<(int Top, int Height, int Used)> rows = [];
    private readonly ConcurrentQueue<GlyphDrawing> waiting = new();
    private int undrawn;

    public AtlasPage(int width, int height)
        : base(width, height) => (Name, IsPremultiplied) = ("Glyphs", true);

    /// <summary>All glyphs that were added, however long that takes.</summary>
    public override byte[]? Pixels
    {
        get
        {
            StartDrawing();
            Draw(TimeSpan.MaxValue);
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

    /// <summary>Lets other threads draw what is worth their start.</summary>
    public void StartDrawing()
    {
        if (waiting.IsEmpty) return;
        base.Pixels ??= new byte[Width * Height * 4];
        var threads = Math.Min(waiting.Count / GlyphsOfThread, MostThreads);
        for (var i = 0; i < threads; i++) Task.Run(DrawWaiting);
    }

    public override void Destroy()
    {
        while (waiting.TryDequeue(out _)) Interlocked.Decrement(ref undrawn);
        // The fonts may be closed next, which other threads still read.
        Draw(TimeSpan.MaxValue);
        base.Destroy();
    }

    /// <summary>A text that changes in every frame would never be seen if its new glyphs always came a frame later.</summary>
    internal override bool Prepare()
    {
        StartDrawing();
        return Draw(LongestWait);
    }

    /// <summary>Draws until nothing is left, also in other threads, or the time is over; true for the former.</summary>
    private bool Draw(TimeSpan longest)
    {
        for (var start = Stopwatch.GetTimestamp(); Volatile.Read(ref undrawn) > 0;)
        {
            if (Stopwatch.GetElapsedTime(start) > longest) return false;
            if (!DrawNext()) Thread.Yield();
        }

        return true;
    }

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
