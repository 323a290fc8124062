/*
 * Checks how ScenesManager queues scenes, reports on them and copes with missing scenes and
 * failing listeners. Requests wait until OnUpdate runs, which the constructor hooks into the Steps
 * phase of each frame. The tests then pass frames and compare what the callbacks wrote into the
 * diary.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Framework;

public sealed class ScenesManagerTests : IDisposable
{
    private readonly App app = new();
    private readonly ScenesManager scenes;
    private readonly List<string> diary = [];

    public ScenesManagerTests()
    {
        // The holder is kept, so that the manager outlives a scene load that clears the world.
        var holder = new SceneObject("Scenes") { IsKept = true };
        scenes = holder.Add<ScenesManager>();
        app.Each(FramePhase.Steps, scenes.OnUpdate);
    }

    public void Dispose() => app.Dispose();

    [Fact]
    public void ThreeScenesLoadAtOnceAndTheFourthFollows()
    {
        foreach (var name in new[] { "A", "B", "C", "D" })
            scenes.LoadAsync(name, true, name => diary.Add($"{name} is there"), begin: name => diary.Add($"{name} begins"));
        Assert.Empty(diary);
        app.Frames();
        Assert.Equal(["A begins", "B begins", "C begins"], diary);
        diary.Clear();
        app.Frames(4);
        // D begins only after an earlier scene is done, since three at most load together.
        Assert.Equal(["A is there", "B is there", "C is there", "D begins", "D is there"], diary);
    }

    [Fact]
    public void ASceneThatNobodyHasOpensEmptyInsteadOfKeepingThePlayerWaiting()
    {
        var progress = new List<float>();
        scenes.LoadAsync("Nowhere", complete: diary.Add, progress: (_, part) => progress.Add(part));
        app.Frames(4);
        Assert.Equal(["Nowhere"], diary);
        Assert.Equal(1, progress[^1]);
        // The empty scene still has a main camera.
        Assert.NotNull(Camera.Main);
        Assert.Contains(app.Log.Lines, line => line.Text.Contains("Nowhere"));
    }

    [Fact]
    public void AListenerThatFailsLeavesTheNextScenesLoading()
    {
        // Three failing listeners fill all three places. If a throw kept its place taken, Good
        // would never begin.
        for (var i = 0; i < 3; i++) scenes.LoadAsync("Bad", true, _ => throw new InvalidOperationException("on purpose"));
        scenes.LoadAsync("Good", true, diary.Add);
        app.Frames(10);
        Assert.Equal(["Good"], diary);
    }
}
