using System.Runtime.InteropServices;
using SkiaSharp;

namespace Brenvale.Engine;

/// <summary>
/// The frames of a film that is running. The next one is decoded in the background while the one before is shown. Where that takes too
/// long, frames are left out, so that the film stays in time with its sound.
/// </summary>
internal sealed class FilmFrames : IDisposable
{
    private readonly SKCodec codec;
    private readonly SKCodecFrameInfo[] frames;
    private readonly byte[] pixels;
    private readonly byte[] decoded;
    private readonly bool isShown = App.Current.Get<AssetStore>().IsShown;

    // The following belong to the background until the decoding has ended.
    private Task decoding = Task.CompletedTask;
    private bool isDamaged;
    private int next;
    private float decodedUntil;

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

    /// <summary>True when the last frame is shown.</summary>
    public bool IsOver { get; private set; }

    /// <summary>When the latest frame has been shown long enough, in seconds from the beginning.</summary>
    public float ShownUntil { get; private set; }

    /// <summary>True when the next frame is decoded.</summary>
    public bool IsReady => decoding.IsCompleted;

    /// <summary>Null when the file is damaged. Its first frame is shown by <see cref="TryAdvance"/>.</summary>
    public static FilmFrames? Open(Film film)
    {
        if (film.Open() is not { } codec) return null;
        var reel = new FilmFrames(codec);
        if (reel.frames.Length > 0)
        {
            reel.StartDecoding(0);
            return reel;
        }

        reel.Dispose();
        return null;
    }

    /// <summary>Turns to the next frame once it is decoded; false when it is damaged.</summary>
    /// <param name="time">The film's time, at which the frame after it should be seen.</param>
    public bool TryAdvance(float time)
    {
        if (!IsReady) return true;
        if (isDamaged) return false;
        if (isShown) decoded.CopyTo(pixels, 0);
        (ShownUntil, IsOver) = (decodedUntil, next >= frames.Length);
        Picture.MarkChanged();
        if (!IsOver) StartDecoding(time);
        return true;
    }

    public void Dispose()
    {
        decoding.ContinueWith(_ => codec.Dispose(), TaskScheduler.Default);
        Picture.Destroy();
    }

    private void StartDecoding(float time)
    {
        if (isShown) decoding = App.Current.Get<BackgroundWork>().Run(() => DecodeUntil(time));
        else DecodeUntil(time);
    }

    /// <summary>Each frame builds on the one before, so those that come too late are decoded, too.</summary>
    private void DecodeUntil(float time)
    {
        do
        {
            // Without a window the first frame stands for all of them.
            if (isShown || next == 0) Decode();
            decodedUntil += frames[next++].Duration / 1000f;
        }
        while (decodedUntil <= time && next < frames.Length && !isDamaged);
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
