namespace Brenvale.Engine;

/// <summary>Updates all running animators once a frame.</summary>
public sealed class AnimatorRunner : AppPart
{
    private readonly List<Animator> running = [];

    public void Add(Animator animator)
    {
        if (!running.Contains(animator)) running.Add(animator);
    }

    protected override void OnStart() => App.Each(FramePhase.Animation, Step);

    private void Step()
    {
        for (var i = 0; i < running.Count; i++)
        {
            var animator = running[i];
            if (!animator.IsRunning) continue;
            try
            {
                animator.Advance(animator.IsUnscaled ? App.Clock.UnscaledFrameTime : App.Clock.FrameTime);
            }
            catch (Exception error) when (!App.Log.ThrowsErrors)
            {
                App.Log.Error($"{animator.Name}: {error}");
            }
        }

        running.RemoveAll(static animator => !animator.IsRunning);
    }
}
