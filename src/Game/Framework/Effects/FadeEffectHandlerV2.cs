using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>Shows its object only while the camera is neither too near nor too far.</summary>
public sealed class FadeEffectHandlerV2 : DistanceFade
{
    private List<BoxCollider>? colliders;

    /// <summary>The place whose distance counts; the object's own unless it is set.</summary>
    public SceneObject? TargetTransform;

    /// <summary>Where it begins to show for a camera that comes from afar; 0 shows it at any distance.</summary>
    public float FadeInBeginDistance = 50;

    public float FadeInRange = 10;

    /// <summary>Where it begins to vanish for a camera that comes near; 0 keeps it.</summary>
    public float FadeOutBeginDistance = 30;

    public float FadeOutRange = 10;
    public float FadeOutMinAlpha;

    /// <summary>What can't be seen can't be tapped either.</summary>
    public bool DisableCollidersFadeOutCompleted = true;

    protected override SceneObject Target => TargetTransform.OrNone() ?? Owner;

    internal override float? AlphaAt(float distance)
    {
        var (fadesIn, fadesOut) = (FadeInBeginDistance > 0, FadeOutBeginDistance > 0);
        if (!fadesIn && !fadesOut) return null;
        if (!fadesIn || (fadesOut && distance <= FadeOutBeginDistance)) return FadeOut(distance);
        return Math.Clamp((FadeInBeginDistance - distance) / FadeInRange, 0, 1);
    }

    protected override List<MeshRenderer> FindRenderers() => [.. Owner.GetAll<MeshRenderer>()];

    protected override void OnFaded(float alpha)
    {
        foreach (var collider in colliders ??= [.. Owner.GetAll<BoxCollider>()])
        {
            if (collider != null) collider.Enabled = alpha > 0 || !DisableCollidersFadeOutCompleted;
        }
    }

    private float FadeOut(float distance)
    {
        var part = Math.Clamp((distance - (FadeOutBeginDistance - FadeOutRange)) / FadeOutRange, 0, 1);
        return FadeOutMinAlpha + (1 - FadeOutMinAlpha) * part;
    }
}
