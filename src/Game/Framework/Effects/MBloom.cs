using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>The bloom screen effect.</summary>
public sealed class MBloom : ScreenEffect
{
    private const int BoxDownPrefilterPass = 0;
    private const int BoxDownPass = 1;
    private const int BoxUpPass = 2;
    private const int ApplyBloomPass = 3;
    private const int DebugBloomPass = 4;
    private const int MostLevels = 16;
    private const int SmallestHeight = 4;
    private readonly List<RenderTexture> textures = new(MostLevels);
    private Material? bloom;

    public string bloomShader = "Hidden/Bloom";
    public float intensity = 1;

    /// <summary>How often the picture is halved; each time the light reaches twice as far.</summary>
    public int iterations = 4;

    /// <summary>The brightness threshold of the bloom.</summary>
    public float threshold = 1;

    /// <summary>How far below the threshold colours begin to shine a little, as a part of it.</summary>
    public float softThreshold = 0.5f;

    /// <summary>Shows the light without the picture.</summary>
    public bool debug;

    public override void Draw(RenderTexture source, RenderTexture? destination)
    {
        var look = bloom ??= new Material(bloomShader);
        var knee = threshold * softThreshold;
        look.Set("_Filter", new Vector4(threshold, threshold - knee, 2 * knee, 0.25f / (knee + 0.00001f)));
        look.Set("_Intensity", intensity);

        Halve(source, look, BoxDownPrefilterPass);
        while (textures.Count < Math.Min(iterations, MostLevels) && textures[^1].Height >= SmallestHeight)
            Halve(textures[^1], look, BoxDownPass);
        while (textures.Count > 1) Painter.Current.Copy(TakeLast(), textures[^1], look, BoxUpPass);

        if (!debug) Painter.Current.Copy(source, destination);
        Painter.Current.Copy(TakeLast(), destination, look, debug ? DebugBloomPass : ApplyBloomPass);
    }

    private void Halve(RenderTexture source, Material look, int pass)
    {
        var half = RenderTexture.Borrow(Math.Max(source.Width / 2, 1), Math.Max(source.Height / 2, 1));
        Painter.Current.Copy(source, half, look, pass);
        textures.Add(half);
    }

    /// <summary>The smallest picture; it may be used until somebody borrows the next one.</summary>
    private RenderTexture TakeLast()
    {
        var last = textures[^1];
        textures.RemoveAt(textures.Count - 1);
        last.GiveBack();
        return last;
    }
}
