namespace Brenvale.Engine;

/// <summary>Updates all tweens once a frame.</summary>
public sealed class MotionRunner : AppPart
{
    private readonly List<Motion> running = [];

    public T Add<T>(T motion) where T : Motion
    {
        if (!running.Contains(motion)) running.Add(motion);
        return motion;
    }

    /// <summary>Stops every motion of a target, or of a tag.</summary>
    public void Kill(object targetOrTag)
    {
        var target = PlaceOf(targetOrTag);
        foreach (var motion in running)
        {
            if (ReferenceEquals(PlaceOf(motion.Target), target) || Equals(motion.Tag, targetOrTag)) motion.Kill();
        }
    }

    protected override void OnStart() => App.Each(FramePhase.Animation, Step);

    // An object and its rectangle count as the same target.
    private static object? PlaceOf(object? target) => target is UiRect rect ? rect.Owner : target;

    private void Step()
    {
        var count = running.Count;
        for (var i = 0; i < count; i++)
        {
            var motion = running[i];
            if (motion.IsInSequence) continue;
            try
            {
                motion.Advance(motion.IsUnscaled ? App.Clock.UnscaledFrameTime : App.Clock.FrameTime);
            }
            catch (Exception error) when (!App.Log.ThrowsErrors)
            {
                motion.Kill();
                App.Log.Error($"{motion.Target?.Name}: {error}");
            }
        }

        running.RemoveAll(static motion => motion.IsDone || motion.IsInSequence);
    }
}
