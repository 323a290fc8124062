/*
 * Checks when components are created, enabled, started and ended, and what still reaches them
 * afterwards. The tests build objects, drive the application by hand with Step or Run, and in many
 * cases read the order of callbacks from a Diary. Destroy takes effect with the next frame and
 * DestroyNow at once, so tests that use the former run a frame before they look. The private
 * components at the end each provoke one case, such as destroying an object again while it ends or
 * throwing in a callback.
 */
namespace Brenvale.Engine.Tests.Scene;

public sealed class LifecycleTests : IDisposable
{
    private const float Frame = 1f / 60;
    private readonly App app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void APanelIsUsableBeforeItStartsAndWholeUntilTheFrameEnds()
    {
        var template = new SceneObject("Panel");
        template.SetActive(false);
        template.Add<Diary>();

        var panel = template.Copy();
        // Activation brings OnCreated and OnEnabled at once, while OnStart waits for the next
        // frame. That leaves time to set Word.
        panel.SetActive(true);
        var diary = panel.Get<Diary>()!;
        Assert.Equal("Panel(Clone)", panel.Name);
        Assert.Equal("created enabled", diary.Lines);

        diary.Word = "!";
        app.Step(Frame);
        Assert.Equal("created enabled started!", diary.Lines);

        panel.Destroy();
        // Destroy only marks the panel, which doesn't equal null until the frame has run.
        Assert.True(panel != null);
        app.Step(Frame);
        // The variable still holds its reference; it is the comparison that treats a destroyed
        // object as null. Assert.Null wouldn't show this.
        Assert.True(panel == null);
        Assert.Equal("created enabled started! disabled destroyed", diary.Lines);
        // Calling by name does nothing on a component that is gone.
        diary.Call("Ring");
        Assert.DoesNotContain("ring", diary.Shared);
    }

    [Fact]
    public void APanelClosedBeforeItsFirstFrameNeverStarts()
    {
        var diary = new SceneObject("Panel").Add<Diary>();
        var row = new SceneObject("Row", diary.Owner).Add<Diary>();
        diary.Owner.Destroy();
        app.Step(Frame);
        // The row is a child of the panel and ends with it, so neither may have started.
        Assert.DoesNotContain("started", diary.Shared.Concat(row.Shared));
    }

    [Fact]
    public void ReferencesIntoACopiedObjectPointIntoTheCopy()
    {
        var root = new SceneObject("Row");
        var child = new SceneObject("Icon", root);
        var outside = new SceneObject("Elsewhere");
        root.Add<Diary>().Friend = child;
        child.Add<Diary>().Friend = outside;

        // The root's Friend lies inside the copied tree and is turned to the copy's own child. The
        // child's Friend lies outside and stays the same object.
        var copy = root.Copy();
        Assert.Same(copy.Children[0], copy.Get<Diary>()!.Friend);
        Assert.Same(outside, copy.Children[0].Get<Diary>()!.Friend);
        Assert.NotSame(root.Get<Diary>()!.Shared, copy.Get<Diary>()!.Shared);
    }

    [Fact]
    public void DelayedCallsComeOnInactiveObjectsAndStopWhenCancelled()
    {
        var diary = new SceneObject("Clock").Add<Diary>();
        diary.CallLater(diary.Ring, 0.5f, every: 1);
        diary.Owner.SetActive(false);
        // The calls are due after 0.5, 1.5 and 2.5 seconds, and 26 steps of 0.1 make 2.6 seconds,
        // hence three.
        for (var i = 0; i < 26; i++) app.Step(0.1f);
        Assert.Equal(3, diary.Shared.Count(line => line == "ring"));

        diary.CancelCalls(diary.Ring);
        // Without the cancelling, these two seconds would bring the calls due at 3.5 and 4.5.
        for (var i = 0; i < 20; i++) app.Step(0.1f);
        Assert.Equal(3, diary.Shared.Count(line => line == "ring"));
    }

    [Fact]
    public void ACallThatIsOverdueComesWithTheNextFrameAndNoneAtAllOnWhatIsGone()
    {
        var diary = new SceneObject("Clock").Add<Diary>();
        // A negative delay is simply due already, and the call waits for the next frame.
        diary.CallLater(diary.Ring, -5);
        app.Step(Frame);
        Assert.EndsWith("ring", diary.Lines);
        diary.Owner.DestroyNow();
        // Asking a destroyed component for a call raises no error, and the call doesn't come.
        diary.CallLater(diary.Ring, 0);
        app.Step(Frame);
        Assert.EndsWith("destroyed", diary.Lines);
    }

    [Fact]
    public void WhatIsKeptOfAnAddedSceneStaysWhenThatGoes()
    {
        var template = new SceneObject("Fair");
        template.SetActive(false);
        foreach (var name in (string[])["Tent", "Prize"]) new SceneObject(name, template);
        var scenes = app.Get<Scenes>();
        scenes.Open("Fair", template);
        scenes.Load("Fair", isAdditive: true);
        app.Step(Frame);
        // Set after loading and before unloading, this is what separates the prize from the tent.
        app.World.Find("Prize")!.IsKept = true;
        scenes.Unload("Fair");
        Assert.Null(app.World.Find("Tent"));
        Assert.NotNull(app.World.Find("Prize"));
    }

    [Fact]
    public void AnObjectThatIsSuspendedBehindItsParentStaysHiddenWhenThatIsBack()
    {
        var canvas = new SceneObject("Canvas");
        var panel = new SceneObject("Panel", canvas);
        canvas.SetActive(false);
        // The panel is suspended while its parent already hides it, so its own state has to be
        // kept apart from the parent's.
        panel.Suspend();
        canvas.SetActive(true);
        Assert.False(panel.IsActive);
        Assert.Null(app.World.Find("Panel"));

        // The panel is a child of the canvas, so this would close a circle. The canvas stays
        // without a parent.
        canvas.SetParent(panel);
        Assert.Null(canvas.Parent);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void NothingReachesAComponentThatIsGone(bool leavesItsObject)
    {
        // Three ways lead to the diary: a delayed call, a signal and a routine. None may get
        // through after the end.
        var (diary, signal) = (new SceneObject("Clock").Add<Diary>(), new Signal());
        diary.CallLater(diary.Ring, 0.1f);
        diary.Listen(signal, diary.Ring);
        diary.StartRoutine(RingLater());
        // The first case ends only the component and leaves its object alive.
        if (leavesItsObject) diary.Destroy();
        else diary.Owner.Destroy();
        app.Step(Frame);
        signal.Raise();
        // Goes well past the 0.1 seconds of the call and the routine, so both would have rung by
        // now.
        app.Run(0.5f);
        Assert.DoesNotContain("ring", diary.Shared);

        System.Collections.IEnumerator RingLater()
        {
            yield return Wait.Seconds(0.1f);
            diary.Ring();
        }
    }

    [Fact]
    public void ASubscriptionThatEndsInTheMiddleHearsNoMore()
    {
        var diary = new SceneObject("Clock").Add<Diary>();
        var (none, two, three) = (new Signal(), new Signal<int, int>(), new Signal<int, int, int>());
        var one = new Signal<int>();
        var later = new List<Subscription>();
        // Looks up the list when it runs, not now, so each pass ends the subscriptions made in
        // that same pass.
        Action end = () => later.ForEach(subscription => subscription.End());
        // Added to each signal before the diary listens, so it runs first and the diary's listener
        // is ended while the signal is still being raised.
        none.Add(end);
        one.Add(_ => end());
        two.Add((_, _) => end());
        three.Add((_, _, _) => end());
        Action[] raises = [none.Raise, () => one.Raise(1), () => two.Raise(1, 2), () => three.Raise(1, 2, 3)];
        foreach (var raise in raises)
        {
            // The diary listens to all four signals in each pass, and raising one of them ends all
            // four, so none is left over for the next.
            later =
            [
                diary.Listen(none, diary.Ring), diary.Listen(one, _ => diary.Ring()), diary.Listen(two, (_, _) => diary.Ring()),
                diary.Listen(three, (_, _, _) => diary.Ring()),
            ];
            raise();
        }

        Assert.DoesNotContain("ring", diary.Shared);
    }

    [Fact]
    public void AnObjectMayDestroyItselfOnceMoreWhileItEnds()
    {
        var panel = new SceneObject("Panel", new SceneObject("Canvas"));
        // Destroys the panel again from OnDisabled and from OnDestroyed. A repeated ending would
        // show as a doubled word in the diary.
        panel.Add<Stubborn>();
        var diary = panel.Add<Diary>();
        panel.DestroyNow();
        Assert.Equal("created enabled disabled destroyed", diary.Lines);

        // The ended panel still knows its parent, but moving it must not put it back among the
        // children.
        panel.MoveToFront();
        Assert.Empty(panel.Parent!.Children);
    }

    [Fact]
    public void WhatAnEndingObjectDestroysEndsInTheSameFrame()
    {
        var (panel, glow, sound) = (new SceneObject("Panel"), new SceneObject("Glow"), new SceneObject("Sound"));
        // The panel destroys the glow in its OnDestroyed, and the glow the sound, so one frame has
        // to follow the chain to its end.
        panel.Add<Leader>().Follower = glow;
        glow.Add<Leader>().Follower = sound;
        panel.Destroy();
        app.Step(Frame);
        Assert.Equal([true, true, true], new[] { panel, glow, sound }.Select(item => item.IsDestroyed));
    }

    [Fact]
    public void EachComponentHearsWhatItListensTo()
    {
        var item = new SceneObject("Level");
        // The lists are picked up while still empty, and the events below fill them.
        var heard = new[] { item.Add<PauseListener>().Heard, item.Add<FocusListener>().Heard, item.Add<QuitListener>().Heard };
        app.SetPaused(true);
        app.SetFocus(false);
        app.SetFocus(true);
        app.Quit();
        Assert.Equal([["True"], ["False", "True"], ["quit"]], heard);
    }

    [Fact]
    public void ASceneIsWholeBeforeItsFirstCallback()
    {
        var template = new SceneObject("Park");
        template.SetActive(false);
        // The gate stands before the fountain, so its Seeker looks for an object that comes later
        // in the scene.
        new SceneObject("Gate", template).Add<Seeker>();
        new SceneObject("Fountain", template).Add<Diary>();
        var scenes = app.Get<Scenes>();
        scenes.Open("Park", template);
        // The template serves again for "Fair" below, so it has to outlast the loading of "Park".
        template.IsKept = true;

        var load = scenes.Load("Park");
        app.Step(Frame);
        Assert.True(load.IsDone);
        Assert.Equal("Fountain", app.World.FindComponent<Seeker>()!.Found?.Name);
        Assert.Equal("created enabled started", app.World.FindComponent<Diary>()!.Lines);

        scenes.Open("Fair", template);
        scenes.Load("Fair", isAdditive: true);
        app.Step(Frame);
        // Created after "Fair" was added but not a part of it, so the visitor must stay when that
        // goes.
        new SceneObject("Visitor");
        scenes.Unload("Fair");
        Assert.NotNull(app.World.Find("Visitor"));
        // Only the Seeker of "Park" is left.
        Assert.Single(app.World.FindComponents<Seeker>());
    }

    [Fact]
    public void ComponentsMayComeAndGoWhileTheyAreListed()
    {
        var item = new SceneObject("Shelf");
        item.Add<Diary>();
        // Adds a component while the result of GetAll is being walked. Walking a List directly
        // would throw as soon as it grew.
        foreach (var diary in item.GetAll<Diary>()) diary.Owner.Add<Tween>();
        Assert.Equal(2, item.Components.Count);
    }

    [Fact]
    public void AnErrorInOneCallbackIsLoggedAndTheOthersGoOn()
    {
        new SceneObject("Bad").Add<Thrower>();
        var diary = new SceneObject("Good").Add<Diary>();
        app.Step(Frame);
        Assert.Contains("started", diary.Shared);
        var errors = app.Log.Lines.Where(line => line.Level == LogLevel.Error && line.Text.Contains("Bad")).ToList();
        // One step gives exactly one error for each of the three moments, so a component that
        // failed at its start still gets its frame callbacks.
        Assert.All(["at start", "in a frame", "late in a frame"],
            moment => Assert.Single(errors, error => error.Text.Contains($"broken {moment}!")));
    }

    private sealed class Stubborn : Component
    {
        protected override void OnDisabled() => Owner.DestroyNow();

        protected override void OnDestroyed() => Owner.DestroyNow();
    }

    private sealed class Leader : Component
    {
        public SceneObject? Follower;

        protected override void OnDestroyed() => Follower!.Destroy();
    }

    private abstract class Listener : Component
    {
        public List<string> Heard { get; } = [];
    }

    private sealed class PauseListener : Listener
    {
        protected override void OnPause(bool isPaused) => Heard.Add($"{isPaused}");
    }

    private sealed class FocusListener : Listener
    {
        protected override void OnFocus(bool hasFocus) => Heard.Add($"{hasFocus}");
    }

    private sealed class QuitListener : Listener
    {
        protected override void OnQuit() => Heard.Add("quit");
    }

    private sealed class Seeker : Component
    {
        [NotStored]
        public SceneObject? Found;

        /// <summary>
        /// Looks for the fountain as early as a component can, so Found stays null if the scene
        /// isn't whole by then.
        /// </summary>
        protected override void OnCreated() => Found = Owner.World.Find("Fountain");
    }

    private sealed class Thrower : Component
    {
        protected override void OnStart() => throw new InvalidOperationException("broken at start!");

        protected override void OnFrame() => throw new InvalidOperationException("broken in a frame!");

        protected override void OnLateFrame() => throw new InvalidOperationException("broken late in a frame!");
    }
}
