/*
 * Blinks an image between two alphas until it is reset. The stored tween doubles as the running
 * flag.
 */
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Lets an image blink.</summary>
public sealed class FlickerEffect : Component
{
    private Motion? flickerTween;

    public Image FlickerImage = null!;
    public float StartAlpha = 0.4f;
    public float EndAlpha = 0.8f;

    /// <summary>Seconds from one alpha to the other.</summary>
    public float FlickerTime = 0.2f;
    public Ease EaseType = Ease.InQuad;
    public float DelayTime = 0.3f;

    public bool IsFlickering => flickerTween is not null;

    /// <summary>Does nothing while a blink runs.</summary>
    public void StartFlicker(Vector2 size)
    {
        // HeldPiece calls this on every frame while a piece fits; without the check the blink
        // would restart each time and stay in its delay. A new size is ignored until Reset.
        if (IsFlickering) return;
        FlickerImage.Rect!.Size = size;
        FlickerImage.Enabled = true;
        FlickerImage.Alpha = StartAlpha;
        flickerTween = Animate.Fade(FlickerImage, EndAlpha, FlickerTime).Ease(EaseType).Delay(DelayTime).Loops(-1, backAndForth: true);
    }

    public void Reset()
    {
        FlickerImage.Enabled = false;
        flickerTween?.Kill();
        // IsFlickering tests for null, so a killed tween must be dropped too.
        flickerTween = null;
    }

    protected override void OnCreated() => Reset();
}
