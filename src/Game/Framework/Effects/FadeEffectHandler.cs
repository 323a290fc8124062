using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>Fades its object, and all below it, out of the way of a camera that comes near.</summary>
public sealed class FadeEffectHandler : DistanceFade
{
    /// <summary>The distance beyond which it is opaque.</summary>
    public float FadeOutBegin = 50;

    /// <summary>The distance within which it has its lowest opacity.</summary>
    public float FadeOutEnd = 20;

    public float MinAlpha;

    internal override float? AlphaAt(float distance) =>
        MinAlpha + (1 - MinAlpha) * Math.Clamp((distance - FadeOutEnd) / (FadeOutBegin - FadeOutEnd), 0, 1);

    protected override List<MeshRenderer> FindRenderers() => Owner.GetAllBelow<MeshRenderer>();
}
