/*
 * Checks how long the three kinds of singleton live and when each is set up. A plain one belongs
 * to the current App, a scene component serves until it is destroyed, and a kept one survives
 * scene loads.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Framework;

public sealed class SingletonTests : IDisposable
{
    private readonly App app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void APlainManagerIsMadeOnceInEachApplication()
    {
        var first = Plain.Instance;
        Assert.Same(first, Plain.Instance);
        Assert.Equal(1, first.SetUps);
        // The instance has to be known before InitSingleton runs, or asking for it there would
        // start another.
        Assert.Same(first, first.SeenInSetUp);

        // The new App becomes current, so the first one must be made current again below.
        using (var other = new App()) Assert.NotSame(first, Plain.Instance);
        app.MakeCurrent();
        Assert.Same(first, Plain.Instance);
    }

    [Fact]
    public void AComponentOfTheSceneServesUntilItIsDestroyed()
    {
        var first = new SceneObject("First").Add<Mono>();
        new SceneObject("Second").Add<Mono>();
        Assert.Same(first, Mono.Instance);
        Assert.Equal(1, first.SetUps);

        first.Owner.DestroyNow();
        Assert.Equal("Second", Mono.Instance.Name);
        Mono.Instance.Owner.DestroyNow();
        // With no component left in the scene, Instance makes an object of its own, named after
        // the type.
        Assert.Equal("[Singleton]Mono", Mono.Instance.Name);
        Assert.Equal(1, Mono.Instance.SetUps);
    }

    [Fact]
    public void AKeptComponentOutlivesScenesAndIsNotMadeAgainWhenTheGameEnds()
    {
        var one = Kept.Instance!;
        app.Get<Scenes>().Load("Elsewhere");
        app.Step(0.1f);
        Assert.Same(one, Kept.Instance);

        one.Owner.DestroyNow();
        // Once destroyed, a kept component is not replaced, so callers must expect null.
        Assert.Null(Kept.Instance);
    }

    private sealed class Plain : InnerSingleton<Plain>
    {
        public int SetUps { get; private set; }

        public Plain? SeenInSetUp { get; private set; }

        protected override void InitSingleton()
        {
            SetUps++;
            SeenInSetUp = Instance;
        }
    }

    private sealed class Mono : InnerMonoSingleton<Mono>
    {
        public int SetUps { get; private set; }

        protected override void InitSingleton() => SetUps++;
    }

    private sealed class Kept : Singleton<Kept>;
}
