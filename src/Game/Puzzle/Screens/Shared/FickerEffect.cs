/*
 * Blinks an image between two alphas until it is reset. The stored tween is also the running flag,
 * so starting and resetting must keep it in step with the image.
 */
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Lets an image blink.</summary>
public sealed class FickerEffect : Component
{
    private Motion? fickerTween;

    public Image fickerImage = null!;
    public float startAlpha = 0.4f;
    public float endAlpha = 0.8f;

    /// <summary>Seconds from one alpha to the other.</summary>
    public float fickerTime = 0.2f;
    public Ease easeType = Ease.InQuad;
    public float delayTime = 0.3f;

    public bool isFickering => fickerTween is not null;

    /// <summary>Does nothing while a blink runs.</summary>
    public void StartFicker(Vector2 size)
    {
        if (isFickering) return;
        fickerImage.Rect!.Size = size;
        fickerImage.Enabled = true;
        fickerImage.Alpha = startAlpha;
        // Fades from the alpha set above and back without end, 0.2 seconds each way by default.
        fickerTween = Animate.Fade(fickerImage, endAlpha, fickerTime).Ease(easeType).Delay(delayTime).Loops(-1, backAndForth: true);
    }

    public void Reset()
    {
        fickerImage.Enabled = false;
        fickerTween?.Kill();
        // Killing alone would leave isFickering true and block the next start.
        fickerTween = null;
    }

    protected override void OnCreated() => Reset();
}
