using System.Collections;
using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Draws;

/// <summary>The animation before the prizes: the machine works, and a capsule rolls out, shakes and bursts. A tap skips it.</summary>
public sealed class DrawOpening : Component
{
    /// <summary>The length of the clip "Open" at its usual speed.</summary>
    private const float ClipSeconds = 5;

    /// <summary>Shown when a prize is rare.</summary>
    public SceneObject RedPs = null!;

    public SceneObject WhitePs = null!;
    public SceneObject GoldCapsule = null!;

    private bool isOver;

    public IEnumerator Play(bool isRare, float seconds)
    {
        RedPs.SetActive(isRare);
        GoldCapsule.SetActive(isRare);
        WhitePs.SetActive(!isRare);
        Get<Animator>()!.Speed = ClipSeconds / seconds;
        Owner.SetActive(true);
        yield return Wait.Until(() => isOver);
        Owner.SetActive(false);
        HomeUi.PlaySound(isRare ? "capsule_rare" : "capsule_open");
    }

    /// <summary>The clip calls this with the name of a sound.</summary>
    public void PlaySound(string name) => HomeUi.PlaySound(name);

    /// <summary>The clip calls this at its end.</summary>
    public void AnimationEvent(string message) => isOver = true;

    private void OnSkip() => isOver = true;
}
