using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Fits the assembly view to the window: the stage is as large as it can be between tray and bars, from every side.</summary>
internal static class StageFraming
{
    private const float UsableWidth = 0.92f;

    // Beyond this the tray pictures, which are drawn for the stage's own size, would blur in the hand.
    private const float SmallestShareOfSize = 0.6f;

    /// <param name="pose">The stage's camera pose as its scene gives it.</param>
    /// <param name="band">The lower and upper end of the free part of the window, 0 to 1.</param>
    public static (Pose Pose, float Size) Fit(Pose pose, float size, SceneObject stage, float aspect, Vector2 band)
    {
        if (SeenFromAllSides(stage, pose) is not { } seen) return (pose, size);
        var halfWidth = Math.Max(-seen.Min.X, seen.Max.X);
        var fitting = Math.Max(halfWidth / (aspect * UsableWidth), seen.Extents.Y / (band.Y - band.X));
        fitting = Math.Max(fitting, size * SmallestShareOfSize);
        var bandMiddle = (band.X + band.Y - 1) * fitting;
        return (pose with { Position = pose.ToWorld(new Vector3(0, seen.Centre.Y - bandMiddle, 0)) }, fitting);
    }

    /// <summary>The box around the stage in the camera's own space, after each quarter turn; null for a stage without meshes.</summary>
    private static Box3? SeenFromAllSides(SceneObject stage, Pose pose)
    {
        var views = new Matrix4x4[4];
        for (var quarter = 0; quarter < views.Length; quarter++) views[quarter] = ViewOf(pose.TurnedAround(stage.Position, quarter * 90));

        Box3? seen = null;
        foreach (var box in ModelBounds.Boxes(stage))
        {
            foreach (ref readonly var view in views.AsSpan())
            {
                var turned = box.Transform(view);
                seen = seen?.Join(turned) ?? turned;
            }
        }

        return seen;
    }

    private static Matrix4x4 ViewOf(Pose pose) =>
        Matrix4x4.CreateTranslation(-pose.Position) * Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(pose.Rotation));
}
