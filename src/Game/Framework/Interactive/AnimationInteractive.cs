using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>Hides other objects while the animation of its own is playing.</summary>
public sealed class AnimationInteractive : Component
{
    private const string TestState = "DP_S50_Test";
    private Animator? m_Animator;
    private bool m_CachedPlayingState;

    public List<SceneObject> HidenList = [];

    protected override void OnStart()
    {
        m_Animator = Get<Animator>();
        m_CachedPlayingState = AnimationUtilities.IsPlaying(m_Animator);
        ListHiden();
    }

    protected override void OnFrame()
    {
        if (App.Current.Options.Debug && InputState.Current.IsKeyDown(Key.P)) m_Animator.OrNone()?.Play(TestState);

        var isPlaying = AnimationUtilities.IsPlaying(m_Animator);
        if (isPlaying != m_CachedPlayingState) Log.Info("Animation Playing State Changed: " + isPlaying);
        m_CachedPlayingState = isPlaying;
        ListHiden();
    }

    private void ListHiden()
    {
        foreach (var item in HidenList)
        {
            if (item != null) InteractiveManager.Instance.UpdateAnimationPlayingHidenList(item, !m_CachedPlayingState);
        }
    }
}
