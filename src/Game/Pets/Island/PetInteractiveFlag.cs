using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Pets;

/// <summary>The heart over a pet that has something for the player. It grows with every tap, and sparkles when it is full.</summary>
public sealed class PetInteractiveFlag : Component
{
    private const float EmptySize = 0.35f;
    private const float Seconds = 0.25f;

    public SceneObject Heart = null!;
    public SceneObject EffectObj = null!;

    /// <param name="share">How full the heart is, from 0 to 1.</param>
    public void ChangeFillVal(float share)
    {
        Animate.Scale(Heart, new Vector3(EmptySize + (1 - EmptySize) * share), Seconds).Ease(Ease.OutBack);
        EffectObj.SetActive(share >= 1);
    }

    public void ResetShowTex()
    {
        Animate.Kill(Heart);
        Heart.LocalScale = new Vector3(EmptySize);
        EffectObj.SetActive(false);
    }
}
