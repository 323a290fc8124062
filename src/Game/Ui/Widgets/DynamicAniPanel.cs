/*
 * Plays one notice through steps chained by delays: wait, copy the template into Container and
 * show it, hide it, wait again, close the panel. Each step reads the data that Init stores and
 * schedules the next one through After.
 */
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Shows an animated notice for a while and closes itself.</summary>
public sealed class DynamicAniPanel : Component
{
    private DynamicAnimationData data = new();
    private DynamicAniItemController? currentAnimation;

    public SceneObject Container = null!;

    public void Init(DynamicAnimationData data)
    {
        this.data = data;
        // A delay of zero or less runs its step at once, so with no delays at all the whole chain,
        // closing included, ends before Init returns.
        After(data.StartDelayTime, InitAnimationItem);
    }

    private void InitAnimationItem()
    {
        currentAnimation = Resources.Load<SceneObject>(data.AnimationPrefabPath)?.Copy(Container).Get<DynamicAniItemController>();
        if (currentAnimation == null)
        {
            Log.Warning($"There is no notice {data.AnimationPrefabPath}.");
            // Skips StartAction and DurationTime, but still raises EndAction and closes the panel.
            StopAnimation();
            return;
        }

        currentAnimation.Owner.LocalScale = Vector3.One;
        currentAnimation.Owner.LocalPosition = data.StartPosition;
        currentAnimation.Init(data);
        data.StartAction.Raise();
        After(data.DurationTime, StopAnimation);
    }

    private void StopAnimation()
    {
        currentAnimation.OrNone()?.Stop();
        data.EndAction.Raise();
        After(data.CloseDelayTime, Close);
    }

    private void Close() => UIManager.Instance.HideOwn(GameState.DynamicAniPanel, this);

    // Goes on while the panel is put aside.
    private void After(float seconds, Action step)
    {
        if (seconds > 0) Animate.Call(seconds, step, this, isScaled: true);
        else step();
    }
}
