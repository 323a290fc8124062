using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>While its screen is shown, moves the finished model up in the picture so that a card below does not cover it.</summary>
public sealed class ModelLift : Component
{
    private const float HeightBesideCard = 0.1f;

    /// <summary>By how much the camera aims lower, in units of the scene.</summary>
    public float Height = 0.55f;

    private SceneObject? target;
    private float restingHeight;

    protected override void OnEnabled()
    {
        target = PuzzleManager.Instance.CameraControl.OrNone()?.Target;
        if (target == null) return;
        restingHeight = target.LocalPosition.Y;
        var height = Get<CloserInWideWindow>()?.IsWide == true ? HeightBesideCard : Height;
        Animate.LocalY(target, restingHeight - height, 0.8f).Ease(Ease.InOutSine);
    }

    protected override void OnDisabled()
    {
        if (target == null) return;
        Animate.Kill(target);
        target.LocalPosition = target.LocalPosition with { Y = restingHeight };
    }
}
