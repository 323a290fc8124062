/*
 * Polls the animator beside it and asks InteractiveManager to hide the listed objects while a clip
 * plays; the requests take effect when InteractiveHandler's late frame applies them.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>Hides other objects while the animation of its own is playing.</summary>
public sealed class AnimationInteractive : Component
{
    private const string TestState = "DP_S50_Test";
    private Animator? animator;
    private bool cachedPlayingState;

    public List<SceneObject> HiddenList = [];

    protected override void OnStart()
    {
        // Without an animator, IsPlaying answers false, so the listed objects are requested
        // visible.
        animator = Get<Animator>();
        cachedPlayingState = AnimationUtilities.IsPlaying(animator);
        ListHidden();
    }

    protected override void OnFrame()
    {
        if (App.Current.Options.Debug && InputState.Current.IsKeyDown(Key.P)) animator.OrNone()?.Play(TestState);

        var isPlaying = AnimationUtilities.IsPlaying(animator);
        if (isPlaying != cachedPlayingState) Log.Info("Animation Playing State Changed: " + isPlaying);
        cachedPlayingState = isPlaying;
        // Repeated even without a change, because ApplyHiddenList clears the requests once
        // applied.
        ListHidden();
    }

    private void ListHidden()
    {
        foreach (var item in HiddenList)
        {
            if (item != null) InteractiveManager.Instance.UpdateAnimationPlayingHiddenList(item, !cachedPlayingState);
        }
    }
}
