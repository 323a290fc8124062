/*
 * Checks when routines run, wait and end, by stepping the app by hand and reading what a Diary
 * component has noted. A routine runs up to its first yield inside StartRoutine, and later steps
 * resume it. Its life hangs on the scene object: switching the object off ends it for good,
 * suspending the object only pauses it, and disabling the component does neither.
 */
using System.Collections;

namespace Brenvale.Engine.Tests.Scene;

public sealed class RoutineTests : IDisposable
{
    private const float Frame = 1f / 60;
    private readonly App app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void WhatARoutineOpensIsWholeWhenItIsDrawn()
    {
        new SceneObject("Teller").Add<Diary>().StartRoutine(Open());
        // One step has to do everything: the routine resumes and adds the Shelf, the Shelf starts,
        // its late frame makes the row, and the row's Diary starts as well.
        app.Step(Frame);
        Assert.Equal("created enabled started", app.World.Find("Row")!.Get<Diary>()!.Lines);

        static IEnumerator Open()
        {
            yield return null;
            new SceneObject("Panel").Add<Shelf>();
        }
    }

    [Fact]
    public void ARoutineWaitsExactlyAsLongAsItSays()
    {
        var diary = new SceneObject("Teller").Add<Diary>();
        diary.StartRoutine(Tell());
        Assert.EndsWith("first", diary.Lines);
        app.Step(0.1f);
        Assert.EndsWith("next frame", diary.Lines);
        // The wait of 0.5 is still open after 0.3 and is over after 0.6.
        app.Step(0.3f);
        Assert.EndsWith("next frame", diary.Lines);
        app.Step(0.3f);
        Assert.EndsWith("half a second", diary.Lines);

        // Switching off drops the routine at its last yield, and switching on again does not bring
        // it back.
        diary.Owner.SetActive(false);
        diary.Owner.SetActive(true);
        app.Step(1);
        Assert.DoesNotContain("never", diary.Shared);

        IEnumerator Tell()
        {
            diary.Note("first");
            yield return null;
            diary.Note("next frame");
            yield return Wait.Seconds(0.5f);
            diary.Note("half a second");
            yield return null;
            diary.Note("never");
        }
    }

    [Fact]
    public void ARoutineWaitsForWorkInTheBackground()
    {
        var (diary, work) = (new SceneObject("Teller").Add<Diary>(), new TaskCompletionSource());
        diary.StartRoutine(Tell());
        app.Frames(3);
        Assert.DoesNotContain("done", diary.Shared);
        // Completing the task does not resume the routine by itself; the frames that follow do.
        work.SetResult();
        app.Frames();
        Assert.Contains("done", diary.Shared);

        IEnumerator Tell()
        {
            yield return work.Task;
            diary.Note("done");
        }
    }

    [Fact]
    public void ARoutineOfASwitchedOffComponentEndsWithItsObject()
    {
        var diary = new SceneObject("Teller").Add<Diary>();
        var routine = diary.StartRoutine(Wait());
        diary.Enabled = false;
        app.Step(Frame);
        Assert.False(routine.IsDone);
        diary.Owner.SetActive(false);
        Assert.True(routine.IsDone);

        // It never finishes by itself, so IsDone can only become true because the routine was
        // ended.
        static IEnumerator Wait()
        {
            while (true) yield return null;
        }
    }

    /// <summary>
    /// Suspending notes "disabled", and the two steps after it add nothing, not even "started".
    /// Switching off a suspended object adds no second "disabled" but ends the routine, so "done"
    /// is missing from that course.
    /// </summary>
    [Theory]
    [InlineData(false, "created enabled disabled enabled started done")]
    [InlineData(true, "created enabled disabled enabled started")]
    public void ARoutineOfASuspendedObjectGoesOnUnlessTheObjectIsSwitchedOff(bool isSwitchedOff, string course)
    {
        var diary = new SceneObject("Teller").Add<Diary>();
        diary.StartRoutine(Tell());
        diary.Owner.Suspend();
        app.Step(Frame);
        app.Step(Frame);
        if (isSwitchedOff) diary.Owner.SetActive(false);
        diary.Owner.SetActive(true);
        app.Step(Frame);
        Assert.Equal(course, diary.Lines);

        IEnumerator Tell()
        {
            yield return null;
            diary.Note("done");
        }
    }

    [Fact]
    public void ARoutineBelowASuspendedObjectEndsWithItAndNoneBeginsWhileItIsHidden()
    {
        var (panel, other) = (new SceneObject("Panel"), new SceneObject("Other").Add<Diary>());
        var diary = new SceneObject("Row", panel).Add<Diary>();
        var routine = diary.StartRoutine(Tell(diary));
        var others = other.StartRoutine(Tell(other));
        // The panel is suspended first, so switching it off must still reach the paused routine of
        // its child. The unrelated object's routine goes on.
        panel.Suspend();
        panel.SetActive(false);
        Assert.Equal((true, false), (routine.IsDone, others.IsDone));
        // Starting on a hidden object returns a routine that is already done and logs one line
        // naming the object.
        Assert.True(diary.StartRoutine(Tell(diary)).IsDone);
        Assert.Contains("Row", Assert.Single(app.Log.Lines).Text);
        panel.SetActive(true);
        app.Frames(2);
        Assert.DoesNotContain("told", diary.Shared);

        static IEnumerator Tell(Diary diary)
        {
            yield return null;
            diary.Note("told");
            while (true) yield return null;
        }
    }

    /// <summary>Makes its row as lists do, when everything else has found its place.</summary>
    private sealed class Shelf : Component
    {
        /// <summary>
        /// Set at the start, so that no late frame before it can make the row.
        /// </summary>
        private bool isOpen;

        protected override void OnStart() => isOpen = true;

        protected override void OnLateFrame()
        {
            // The count of children keeps later frames from adding a second row.
            if (isOpen && Owner.Children.Count == 0) new SceneObject("Row", Owner).Add<Diary>();
        }
    }
}
