using Brenvale.Engine;

namespace Brenvale.Game.Tests.Records;

/// <summary>What has begun to move since the last look: animations that end by themselves, and bursts of particles, each once.</summary>
internal sealed class MotionView
{
    /// <summary>Looking at every frame would take as long as the game.</summary>
    private const float SecondsBetweenLooks = 0.09f;

    private readonly App app;
    private readonly SortedSet<string> begun = new(StringComparer.Ordinal);
    private HashSet<(Component Part, string Motion)> running = [];
    private float lastLook;

    public MotionView(App app)
    {
        this.app = app;
        app.Each(FramePhase.End, Look);
    }

    /// <summary>What has begun since the last call.</summary>
    public List<string> Update()
    {
        List<string> motions = [.. begun];
        begun.Clear();
        return motions;
    }

    /// <summary>Nothing for what stands still or goes on for ever. The effects below another one are part of it.</summary>
    private static string MotionOf(Component part) => part switch
    {
        Animator { Current: { Loops: false, Time: < 1, Length: > 0 } state } => $"{SceneThing.NameOf(part.Owner)} plays {state.Name}",
        ParticleEffect { IsLooping: false, IsPlaying: true } when part.Owner.Parent?.Get<ParticleEffect>() is null =>
            SceneThing.NameOf(part.Owner),
        _ => "",
    };

    private void Look()
    {
        if (app.Clock.RealTime < lastLook + SecondsBetweenLooks) return;
        lastLook = app.Clock.RealTime;
        var now = app.World.FindComponents<Component>().Where(part => part.IsRunning)
            .Select(part => (Part: part, Motion: MotionOf(part))).Where(moving => moving.Motion != "").ToHashSet();
        begun.UnionWith(now.Except(running).Select(moving => moving.Motion));
        running = now;
    }
}
