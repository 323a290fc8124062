using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Animates a text in, from another size and colour to its own.</summary>
public sealed class DelayDisplayCrashAnimation : Component
{
    private Motion? tweenScale;
    private Motion? tweenAlpha;

    /// <summary>The text on the same object unless another is given.</summary>
    public Text? Target;

    /// <summary>Seconds until it shows itself.</summary>
    public float DelayActivityOnShow = 1.5f;
    public float SmashTime = 0.2f;
    public float StartScale = 1;
    public Color StartColor = Color.White;
    public Color EndColor = Color.White;

    /// <summary>Waits for <see cref="ShowGameObject"/> instead of showing itself.</summary>
    public bool DelayShowThisOnStart;

    /// <summary>Each call starts the effect again.</summary>
    public void ShowGameObject()
    {
        if (IsDestroyed || Target == null) return;
        tweenScale?.Kill();
        tweenAlpha?.Kill();
        Target.Color = StartColor;
        Owner.LocalScale = new Vector3(StartScale);
        Owner.SetActive(true);
        tweenAlpha = Animate.Color(Target, EndColor, SmashTime);
        tweenScale = Animate.Scale(Owner, 1, SmashTime);
    }

    protected override void OnCreated()
    {
        if (Target == null) Target = Get<Text>();
        if (DelayShowThisOnStart) return;
        CallLater(ShowGameObject, DelayActivityOnShow);
        Owner.SetActive(false);
    }
}
