using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>Writes the opacity of a picture into a second one, for texture formats without alpha.</summary>
public sealed class TransparentSeparation : Component
{
    private const string Ending = "_ETC1_A.png";

    public Texture? Tex;

    /// <summary>The file of the picture; the new one gets its place beside it.</summary>
    public string OldPath = "";

    protected override void OnStart()
    {
        if (Tex?.Pixels is not { } pixels) return;

        var opacity = new byte[pixels.Length];
        for (var i = 0; i < pixels.Length; i += 4) opacity[i] = opacity[i + 3] = pixels[i + 3];
        new Texture(Tex.Width, Tex.Height, opacity).SavePng(Path.ChangeExtension(OldPath, null) + Ending);
    }
}
