using System.Numerics;

namespace Brenvale.ContentBuilder.Models.Studio;

/// <summary>How a material takes the light; the same numbers as those of the game's own materials.</summary>
internal readonly record struct Surface(float Gloss, float Rim, Vector3 Glow)
{
    public static readonly Surface Paint = new(0.12f, 0.35f, Vector3.Zero);
}
