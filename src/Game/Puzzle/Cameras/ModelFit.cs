using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>
/// Fits the view of a finished big kit to the window: all of it lies between the description at the top and the buttons at the foot.
/// </summary>
internal sealed class ModelFit
{
    // Shares of half the window, from its middle.
    private const float Side = 0.95f;
    private const float Above = 0.66f;
    private const float Below = 0.78f;
    private readonly Camera camera;
    private readonly float side;
    private readonly float above;
    private readonly float below;

    // How far the camera would have to step back for what reaches farthest to each side.
    private float right = float.MinValue;
    private float left = float.MinValue;
    private float up = float.MinValue;
    private float down = float.MinValue;

    public ModelFit(Camera camera, IEnumerable<Vector3> corners)
    {
        var height = MathF.Tan(camera.FieldOfView / 2 * Angles.ToRadians);
        this.camera = camera;
        side = height * camera.Aspect * Side;
        above = height * Above;
        below = height * Below;
        var toCamera = camera.View;
        foreach (var corner in corners) Add(Vector3.Transform(corner, toCamera));
    }

    /// <summary>Moves the camera back along its line of sight, if the model does not fit.</summary>
    public void StepBack() => Move(default, MathF.Max(MathF.Max(right, left), MathF.Max(up, down)));

    /// <summary>Also moves it sideways, so that the model is in the middle.</summary>
    public void Centre()
    {
        var across = (right - left) / 2 * side;
        var upward = (up - down) * above * below / (above + below);
        Move(new Vector3(across, upward, 0), MathF.Max(right - across / side, up - upward / above));
    }

    private void Add(Vector3 seen)
    {
        right = MathF.Max(right, seen.X / side - seen.Z);
        left = MathF.Max(left, -seen.X / side - seen.Z);
        up = MathF.Max(up, seen.Y / above - seen.Z);
        down = MathF.Max(down, -seen.Y / below - seen.Z);
    }

    private void Move(Vector3 aside, float back) => camera.Owner.Advance(aside with { Z = -MathF.Max(back, 0) });
}
