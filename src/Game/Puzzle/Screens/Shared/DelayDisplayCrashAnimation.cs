using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Animates a text in, from another size and colour to its own.</summary>
public sealed class DelayDisplayCrashAnimation : Component
{
    private Motion? tweenScale;
    private Motion? tweenAlpha;

    /// <summary>The text on the same object unless another is given.</summary>
    public Text? target;

    /// <summary>Seconds until it shows itself.</summary>
    public float delayActivityOnShow = 1.5f;
    public float smashTime = 0.2f;
    public float startScale = 1;
    public Color startColor = Color.White;
    public Color endColor = Color.White;

    /// <summary>Waits for <see cref="ShowGameObject"/> instead of showing itself.</summary>
    public bool delayShowThisOnStart;

    /// <summary>Each call starts the effect again.</summary>
    public void ShowGameObject()
    {
        if (IsDestroyed || target == null) return;
        tweenScale?.Kill();
        tweenAlpha?.Kill();
        target.Color = startColor;
        Owner.LocalScale = new Vector3(startScale);
        Owner.SetActive(true);
        tweenAlpha = Animate.Color(target, endColor, smashTime);
        tweenScale = Animate.Scale(Owner, 1, smashTime);
    }

    protected override void OnCreated()
    {
        if (target == null) target = Get<Text>();
        if (delayShowThisOnStart) return;
        CallLater(ShowGameObject, delayActivityOnShow);
        Owner.SetActive(false);
    }
}
