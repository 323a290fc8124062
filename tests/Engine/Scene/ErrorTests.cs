/*
 * Checks where exceptions from callbacks, listeners and delayed work end up. With ThrowsErrors off
 * they go to the log and the application runs on; with it on, as Table sets it, they reach the
 * caller. Breaker fails at each place named in Parts, or only at the one in Only, which lets a
 * test try them one by one. Two more tests cover the log itself: writing to it from its own
 * listener, and the limit on its lines.
 */
using Brenvale.Engine.Tests.Rendering;
using Brenvale.Engine.Tests.Ui;

namespace Brenvale.Engine.Tests.Scene;

public sealed class ErrorTests : IDisposable
{
    private readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>No single mistake may close the player's game.</summary>
    [Fact]
    public void WhateverFailsIsNamedInTheLogAndTheRestGoesOn()
    {
        stage.App.Log.ThrowsErrors = false;
        new SceneObject("Main Camera").Add<Camera>();
        var clicks = 0;
        stage.Add<Image>("Breaker").Owner.Add<Breaker>().Begin();
        // Added after Begin has added the listener that throws, so the count proves that later
        // listeners still get the click.
        stage.Canvas.Owner.FindChild("Breaker")!.Get<Button>()!.Clicked.Add(() => clicks++);
        // Half a second is enough for the call and the motion, which take 0.1 seconds each.
        stage.App.Run(0.5f);
        stage.Hand.Click("Breaker");
        Assert.Equal(1, clicks);
        var errors = stage.App.Log.Lines.Where(line => line.Level == LogLevel.Error).ToList();
        Assert.All(Breaker.Parts, part => Assert.Contains(errors, error => error.Text.Contains($"Broken {part}!")));
    }

    [Fact]
    public void ForADebuggerEveryErrorReachesTheCaller()
    {
        foreach (var part in Breaker.Parts)
        {
            // Each part gets an application of its own, because the exception breaks off the run.
            using var table = new Table();
            var breaker = table.AddPicture(Table.NewTexture(1), 0, 0).Owner.Add<Breaker>();
            breaker.Only = part;
            // The exception may come from Begin, from a frame or from the click, depending on the
            // part, so all three are inside.
            var error = Assert.ThrowsAny<Exception>(() =>
            {
                breaker.Begin();
                table.App.Run(0.5f);
                new Hand(table.App).Click("Picture");
            });
            // The full text includes inner exceptions, so a wrapped one is found too.
            Assert.Contains($"Broken {part}!", error.ToString());
        }
    }

    [Fact]
    public void AListenerOfTheLogMayWriteToIt()
    {
        stage.App.Log.ThrowsErrors = false;
        var heard = new List<string>();
        stage.App.Log.Written.Add(line =>
        {
            heard.Add(line.Text);
            // This line is logged but doesn't come back to the listener, or "heard" would be in
            // the list below.
            stage.App.Log.Info("heard");
            throw new InvalidOperationException("Broken listener!");
        });
        stage.App.Log.Info("first");
        stage.App.Log.Info("second");
        Assert.Equal(["first", "second"], heard);

        // Each of the two is followed by the listener's own line and its error.
        Assert.Equal(2 * 3, stage.App.Log.Lines.Count);
    }

    [Fact]
    public void TheLogKeepsItsLatestLines()
    {
        const int Written = 5000;
        for (var i = 1; i <= Written; i++) stage.App.Log.Info($"{i}");
        var kept = stage.App.Log.Lines.Select(line => line.Text).ToList();
        Assert.InRange(kept.Count, 100, Written - 1);
        // The kept lines are the last ones without a gap. If 1000 were kept, they would run from
        // 5000 - 1000 + 1 = 4001 to 5000.
        Assert.Equal(Enumerable.Range(Written - kept.Count + 1, kept.Count).Select(i => $"{i}"), kept);
    }

    private sealed class Breaker : Component, IPointerDown
    {
        public static readonly string[] Parts =
            ["start", "frame", "late frame", "picture", "call", "routine", "motion", "animation", "press", "click"];

        /// <summary>The only part that fails; null for all.</summary>
        public string? Only { get; set; }

        /// <summary>
        /// Prepares the failures that need a button, a timer, a routine, a motion or a clip. The
        /// others come from the callbacks below. Only has to be set before the frames run.
        /// </summary>
        public void Begin()
        {
            Owner.Add<Button>().Clicked.Add(() => Fail("click"));
            CallLater(() => Fail("call"), 0.1f);
            StartRoutine(Wait());
            Animate.LocalX(Owner, 5, 0.1f).OnDone(() => Fail("motion"));
            var animator = Owner.Add<Animator>();
            var clip = new AnimationClip { Events = [new ClipEvent { Method = "Turn" }] };
            animator.States = [new AnimatorState { Name = "Turn", Clip = clip }];
            animator.Play("Turn");
        }

        public void OnPointerDown(PointerEvent e) => Fail("press");

        protected override void OnStart() => Fail("start");

        protected override void OnFrame() => Fail("frame");

        protected override void OnLateFrame() => Fail("late frame");

        protected override void OnBeforeDrawn(Camera camera) => Fail("picture");

        private void Turn() => Fail("animation");

        private System.Collections.IEnumerator Wait()
        {
            // Lets the routine get past its first step before it fails.
            yield return null;
            Fail("routine");
        }

        /// <summary>
        /// Returns quietly when Only names another part, so that the chosen failure is the only
        /// one.
        /// </summary>
        private void Fail(string part)
        {
            if (Only is null || Only == part) throw new InvalidOperationException($"Broken {part}!");
        }
    }
}
