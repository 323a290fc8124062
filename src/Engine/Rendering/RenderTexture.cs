namespace Brenvale.Engine;

/// <summary>A texture that cameras draw into.</summary>
public sealed class RenderTexture(int width, int height) : Texture(width, height)
{
    /// <summary>Supersamples twice, for anti-aliasing.</summary>
    public bool IsSmooth { get; init; }

    /// <summary>False spares the memory for depth, for pictures that are only copied into.</summary>
    public bool HasDepth { get; init; } = true;

    internal TextureFormat Format { get; init; }

    internal GpuItem? Target { get; set; }

    /// <summary>Pixels drawn for each pixel of width or height.</summary>
    internal int Fineness => IsSmooth ? 2 : 1;

    internal override int PixelWidth => Width * Fineness;

    internal override int PixelHeight => Height * Fineness;

    /// <summary>A temporary texture without a depth buffer; return it with <see cref="GiveBack"/>.</summary>
    public static RenderTexture Borrow(int width, int height) => App.Current.Get<RenderTexturePool>().Borrow(width, height);

    public void GiveBack() => App.Current.Get<RenderTexturePool>().GiveBack(this);

    /// <summary>A copy of what was drawn, with pixels to read, crop or save.</summary>
    public Texture Read() => App.Current.Get<Painter>().Read(this);

    public override void Destroy()
    {
        Target?.Release();
        base.Destroy();
    }
}
