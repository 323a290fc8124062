using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>Sets the opacity of models by their distance from the main camera.</summary>
public abstract class DistanceFade : Component
{
    private Camera? mainCamera;
    private List<MeshRenderer>? meshRenderers;

    /// <summary>The place whose distance counts.</summary>
    protected virtual SceneObject Target => Owner;

    /// <summary>How solid the models are at a distance, 0 to 1; null leaves them as they are.</summary>
    internal abstract float? AlphaAt(float distance);

    /// <summary>The models that fade.</summary>
    protected abstract List<MeshRenderer> FindRenderers();

    protected virtual void OnFaded(float alpha)
    {
    }

    protected override void OnBeforeDrawn(Camera camera)
    {
        if (mainCamera == null) mainCamera = Camera.Main;
        if (mainCamera == null || AlphaAt(Vector3.Distance(mainCamera.Owner.Position, Target.Position)) is not { } alpha) return;

        OnFaded(alpha);
        foreach (var renderer in meshRenderers ??= FindRenderers())
        {
            if (renderer != null && renderer.Material is { } material) material.Color = material.Color.WithAlpha(alpha);
        }
    }
}
