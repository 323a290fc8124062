using System.Runtime.InteropServices;
using SkiaSharp;

namespace Brenvale.Engine;

/// <summary>The frames of a film that is running, one after another.</summary>
internal sealed class FilmFrames : IDisposable
{
    private readonly SKCodec codec;
    private readonly SKCodecFrameInfo[] frames;
    private readonly byte[] pixels;
    private readonly bool isShown = App.Current.Get<AssetStore>().IsShown;
    private int next;

    private FilmFrames(SKCodec codec)
    {
        this.codec = codec;
        frames = codec.FrameInfo;
        var size = codec.Info.Size;
        pixels = new byte[size.Width * size.Height * 4];
        Picture = new Texture(size.Width, size.Height, pixels) { IsPremultiplied = true };
    }

    /// <summary>Shows the latest frame.</summary>
    public Texture Picture { get; }

    public bool IsOver => next >= frames.Length;

    /// <summary>When the latest frame has been shown long enough, in seconds from the beginning.</summary>
    public float ShownUntil { get; private set; }

    /// <summary>Null when the film is damaged.</summary>
    public static FilmFrames? Open(Film film)
    {
        if (film.Open() is not { } codec) return null;
        var reel = new FilmFrames(codec);
        if (reel.frames.Length > 0 && reel.TryAdvance()) return reel;
        reel.Dispose();
        return null;
    }

    /// <summary>Turns to the next frame; false when it is damaged.</summary>
    public bool TryAdvance()
    {
        // Without a window the first frame stands for all of them.
        if ((isShown || next == 0) && !TryDecode()) return false;
        ShownUntil += frames[next++].Duration / 1000f;
        Picture.MarkChanged();
        return true;
    }

    public void Dispose()
    {
        codec.Dispose();
        Picture.Destroy();
    }

    private bool TryDecode()
    {
        var info = new SKImageInfo(Picture.Width, Picture.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        var pinned = GCHandle.Alloc(pixels, GCHandleType.Pinned);
        var result = codec.GetPixels(info, pinned.AddrOfPinnedObject(), new SKCodecOptions(next, next - 1));
        pinned.Free();
        return result == SKCodecResult.Success;
    }
}
