using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Lets what moves in a finished model answer a tap: it hurries for a moment.</summary>
public sealed class ModelTaps : Component
{
    private const float TopSpeed = 8;
    private const float Seconds = 4;

    /// <summary>Shows the model while none of its own cameras does.</summary>
    internal Camera? MainCamera { get; set; }

    /// <summary>The camera through which the player sees the model.</summary>
    internal Camera? View => Owner.GetAllBelow<Camera>().Find(camera => camera.IsRunning).OrNone() ?? MainCamera;

    protected override void OnFrame()
    {
        if (!InputState.Current.IsDown() || PointerEvents.Current.IsOverUi() || View.OrNone() is not { } view) return;
        var movements = Owner.MeshAt(view.ScreenRay(InputState.Current.Pointer), out _)?.Owner.GetAll<Tween>().ToList() ?? [];
        if (movements.Count > 0) LevelSounds.Play("jump");
        movements.ForEach(Hurry);
    }

    /// <summary>A windmill's sails are several pieces, which would come apart if only one of them hurried.</summary>
    private void Hurry(Tween tapped)
    {
        var inStep = Owner.GetAllBelow<Tween>(withInactive: true).FindAll(tween => (tween.What, tween.Time) == (tapped.What, tapped.Time));
        Animate.Kill(inStep[0]);
        Animate.Float(inStep[0], () => TopSpeed, speed => inStep.ForEach(tween => tween.Speed = speed), 1, Seconds).Ease(Ease.InOutSine);
    }
}
