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
        var clicks = 0;
        var button = stage.Add<Image>("Button").Owner.Add<Button>();
        button.Clicked.Add(() => throw new InvalidOperationException("Broken click!"));
        button.Clicked.Add(() => clicks++);
        var breaker = stage.Add<Image>("Breaker", 200).Owner.Add<Breaker>();
        breaker.CallLater(breaker.Call, 0.1f);
        breaker.StartRoutine(breaker.Wait());
        Animate.LocalX(breaker.Owner, 5, 0.1f).OnDone(() => throw new InvalidOperationException("Broken motion!"));
        var animator = breaker.Owner.Add<Animator>();
        animator.States = [new AnimatorState { Name = "Turn", Clip = new AnimationClip { Events = [new ClipEvent { Method = "Turn" }] } }];
        animator.Play("Turn");

        stage.App.Run(0.5f);
        stage.Hand.Click("Breaker");
        stage.Hand.Click("Button");
        Assert.Equal(1, clicks);
        var errors = stage.App.Log.Lines.Where(line => line.Level == LogLevel.Error).ToList();
        Assert.All(["call", "routine", "motion", "animation", "press", "click"],
            part => Assert.Single(errors, error => error.Text.Contains($"Broken {part}!")));
    }

    [Fact]
    public void TheLogKeepsItsLatestLines()
    {
        const int Written = 5000;
        for (var i = 1; i <= Written; i++) stage.App.Log.Info($"{i}");
        var kept = stage.App.Log.Lines.Select(line => line.Text).ToList();
        Assert.InRange(kept.Count, 100, Written - 1);
        Assert.Equal(Enumerable.Range(Written - kept.Count + 1, kept.Count).Select(i => $"{i}"), kept);
    }

    private sealed class Breaker : Component, IPointerDown
    {
        public void OnPointerDown(PointerEvent e) => throw new InvalidOperationException("Broken press!");

        public void Call() => throw new InvalidOperationException("Broken call!");

        public void Turn() => throw new InvalidOperationException("Broken animation!");

        public System.Collections.IEnumerator Wait()
        {
            yield return null;
            throw new InvalidOperationException("Broken routine!");
        }
    }
}
