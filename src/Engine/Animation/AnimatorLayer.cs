namespace Brenvale.Engine;

/// <summary>One playhead of an animator.</summary>
internal sealed class AnimatorLayer(Animator animator)
{
    private readonly List<(ClipTrack Track, AnimatedValue Value)> moving = [];
    private AnimationClip clip = new();
    private double time;
    private float length;
    private bool isFresh;

    public AnimatorState? State { get; private set; }

    public AnimatorStateInfo Info => new(State?.Name ?? "", length, (float)(time / Math.Max(length, 0.0001)), clip.Loops);

    /// <summary>Enters a state at a part of its clip and shows its pose at once.</summary>
    public void Enter(AnimatorState state, float part)
    {
        if (State is { } before) Each(before, behaviour => behaviour.OnExit(animator));
        State = state;
        clip = state.Clip;
        length = Math.Max(clip.Seconds, 0.0001f);
        time = part * length;
        isFresh = true;
        FindValues();
        Pose();
        Each(state, behaviour => behaviour.OnEnter(animator));
    }

    public void Advance(float seconds)
    {
        if (State is not { } state) return;
        var before = time;
        time += seconds * state.Speed;
        Pose();
        for (var i = 0; i < state.Behaviours.Count; i++) state.Behaviours[i].OnStep(animator);
        if (ReferenceEquals(State, state)) RaiseEvents(state, before);
        if (!ReferenceEquals(State, state) || state.Next == "" || time < length) return;
        animator.Play(state.Next, layer: state.Layer);
    }

    private void Pose()
    {
        var at = clip.Loops ? (float)(time % length) : (float)Math.Min(time, length);
        foreach (var (track, value) in moving) value.Write(track.At(at));
    }

    private void FindValues()
    {
        moving.Clear();
        foreach (var track in clip.Tracks)
        {
            var target = track.Target == ""
                ? animator.Owner
                : animator.Owner.FindChild(track.Target) ?? animator.Owner.FindDeep(track.Target);
            if (target is not null && AnimatedValue.Find(target, track.What) is { } value) moving.Add((track, value));
            else Log.Warning($"{animator.Name}: the clip of {State!.Name} finds no {track.What} of \"{track.Target}\".");
        }
    }

    // Every event between the two times is raised, however long the frame was.
    private void RaiseEvents(AnimatorState state, double before)
    {
        var includesStart = isFresh;
        isFresh = false;
        if (clip.Events.Count == 0) return;
        var firstLoop = clip.Loops ? (int)(before / length) : 0;
        var lastLoop = clip.Loops ? (int)(time / length) : 0;
        for (var loop = firstLoop; loop <= lastLoop; loop++)
        {
            for (var i = 0; i < clip.Events.Count; i++)
            {
                var item = clip.Events[i];
                var due = loop * length + (item.Time < 0 ? length : Math.Min(item.Time, length));
                if (due > time || due < before || (due == before && !includesStart) || !ReferenceEquals(State, state)) continue;
                animator.Owner.Call(item.Method, item.Argument ?? item.Text);
            }
        }
    }

    private static void Each(AnimatorState state, Action<StateBehaviour> call)
    {
        foreach (var behaviour in state.Behaviours) call(behaviour);
    }
}
