using System.Numerics;

namespace Brenvale.ContentBuilder.Models.Studio;

/// <summary>The surfaces of the game's materials by name, as data/Mat describes them.</summary>
internal static class Surfaces
{
    private static readonly Dictionary<string, Surface> Known = new()
    {
        ["Glass"] = new Surface(0.9f, 0.8f, Vector3.Zero),
        ["Metal"] = new Surface(0.7f, 0.6f, Vector3.Zero),
        ["Glow"] = new Surface(0.1f, 0.2f, new Vector3(0.85f, 0.78f, 0.65f)),
    };

    public static Surface Find(string material) => Known.GetValueOrDefault(material, Surface.Paint);
}
