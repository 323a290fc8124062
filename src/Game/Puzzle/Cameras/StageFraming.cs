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
        var boxes = ModelBounds.Boxes(stage).ToList();
        if (boxes.Count == 0) return (pose, size);
        var seen = Enumerable.Range(0, 4).Select(quarter => pose.TurnedAround(stage.Position, quarter * 90))
            .SelectMany(side => boxes.Select(box => box.Transform(ViewOf(side))))
            .Aggregate((all, box) => all.Join(box));

        var halfWidth = Math.Max(-seen.Min.X, seen.Max.X);
        var fitting = Math.Max(halfWidth / (aspect * UsableWidth), seen.Extents.Y / (band.Y - band.X));
        fitting = Math.Max(fitting, size * SmallestShareOfSize);
        var bandMiddle = (band.X + band.Y - 1) * fitting;
        return (pose with { Position = pose.ToWorld(new Vector3(0, seen.Centre.Y - bandMiddle, 0)) }, fitting);
    }

    private static Matrix4x4 ViewOf(Pose pose) =>
        Matrix4x4.CreateTranslation(-pose.Position) * Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(pose.Rotation));
}
