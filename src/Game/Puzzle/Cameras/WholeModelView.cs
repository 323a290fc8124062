using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Keeps the whole model in the view of a show's camera, whatever the window's shape.</summary>
public sealed class WholeModelView : Component
{
    private Vector3[] corners = [];

    public void Init(SceneObject model) => corners = [.. ModelBounds.Corners(model)];

    protected override void OnLateFrame()
    {
        if (corners.Length > 0 && Get<Camera>() is { Enabled: true } camera) new ModelFit(camera, corners).Centre();
    }
}
