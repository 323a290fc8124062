using System.Runtime.InteropServices;
using SkiaSharp;

namespace Brenvale.Engine;

/// <summary>
/// The frames of a film that is running, one after another. Each is decoded in the background while the one before is shown.
/// </summary>
internal sealed class FilmFrames : IDisposable
{
    private readonly SKCodec codec;
    private readonly SKCodecFrameInfo[] frames;
    private readonly byte[] pixels;
    private readonly byte[] decoded;
    private readonly bool isShown = App.Current.Get<AssetStore>().IsShown;
    private Task decoding = Task.CompletedTask;
    private bool isDamaged;
    private int next;

    private FilmFrames(SKCodec codec)
    {
        this.codec = codec;
        frames = codec.FrameInfo;
        var size = codec.Info.Size;
        pixels = new byte[size.Width * size.Height * 4];
        decoded = isShown ? new byte[pixels.Length] : pixels;
        Picture = new Texture(size.Width, size.Height, pixels) { IsPremultiplied = true };
    }

    /// <summary>Shows the latest frame.</summary>
    public Texture Picture { get; }

    public bool IsOver => next >= frames.Length;

    /// <summary>When the latest frame has been shown long enough, in seconds from the beginning.</summary>
    public float ShownUntil { get; private set; }

    /// <summary>True when the next frame can be shown without waiting for it.</summary>
    public bool IsReady => decoding.IsCompleted;

    /// <summary>Null when the file is damaged. Its first frame is shown by <see cref="TryAdvance"/>.</summary>
    public static FilmFrames? Open(Film film)
    {
        if (film.Open() is not { } codec) return null;
        var reel = new FilmFrames(codec);
        if (reel.frames.Length > 0)
        {
            reel.DecodeNext();
            return reel;
        }

        reel.Dispose();
        return null;
    }

    /// <summary>Turns to the next frame; false when it is damaged.</summary>
    public bool TryAdvance()
    {
        decoding.Wait();
        if (isDamaged) return false;
        if (isShown) decoded.CopyTo(pixels, 0);
        ShownUntil += frames[next++].Duration / 1000f;
        Picture.MarkChanged();
        if (isShown && !IsOver) DecodeNext();
        return true;
    }

    public void Dispose()
    {
        decoding.ContinueWith(_ => codec.Dispose(), TaskScheduler.Default);
        Picture.Destroy();
    }

    // Without a window the first frame stands for all of them.
    private void DecodeNext()
    {
        if (isShown) decoding = App.Current.Get<BackgroundWork>().Run(Decode);
        else Decode();
    }

    private void Decode()
    {
        var info = new SKImageInfo(Picture.Width, Picture.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        var pinned = GCHandle.Alloc(decoded, GCHandleType.Pinned);
        var result = codec.GetPixels(info, pinned.AddrOfPinnedObject(), new SKCodecOptions(next, next - 1));
        pinned.Free();
        isDamaged = result != SKCodecResult.Success;
    }
}
