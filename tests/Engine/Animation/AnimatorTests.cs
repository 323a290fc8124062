/*
 * Drives an Animator by hand through app.Step and app.Run and checks its states, layers, clip
 * events and behaviours. Every test starts from the same card with an Idle state that has no clip
 * and an Open state whose clip lasts one second. What the animator reports reaches the Relay on
 * the same card, whose Heard list is compared in order. Tests that need more change the states
 * before they call Play.
 */
using System.Numerics;

namespace Brenvale.Engine.Tests.Animation;

public sealed class AnimatorTests : IDisposable
{
    private readonly App app = new();
    private readonly SceneObject card;
    private readonly Animator animator;
    private readonly Relay relay;

    public AnimatorTests()
    {
        card = new SceneObject("Card");
        relay = card.Add<Relay>();
        animator = card.Add<Animator>();
        // Tests reach these by index: 0 is Idle, 1 is Open. OpenFinished is given no time and
        // comes at the end of the clip, while OpenBegan has time 0, so they are heard in the
        // reverse of the order written here.
        animator.States =
        [
            new AnimatorState { Name = "Idle" },
            new AnimatorState
            {
                Name = "Open",
                Clip = new AnimationClip
                {
                    Name = "OpenClip",
                    Tracks = [new ClipTrack { What = "scale", Keys = "0: 0; 1: 2 Linear" }],
                    Events = [new ClipEvent { Text = "OpenFinished" }, new ClipEvent { Time = 0, Text = "OpenBegan" }],
                },
            },
        ];
    }

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData(5)]
    [InlineData(60)]
    public void TimeRunsOnPastTheEndAndEachEventComesOnce(int framesPerSecond)
    {
        animator.Play("Open");
        var seconds = 0f;
        // The clip ends at 1 but Time must run on to pass 1.5. The limit of 5 seconds ends the
        // loop if it does not.
        while (animator.Current is { Name: "Open", Time: <= 1.5f } && seconds < 5)
        {
            app.Step(1f / framesPerSecond);
            seconds += 1f / framesPerSecond;
        }

        // At 5 frames a second the first time beyond 1.5 is 1.6; the range leaves room for one
        // such long frame and for rounding.
        Assert.InRange(seconds, 1.49f, 1.75f);
        Assert.Equal(["OpenBegan", "OpenFinished"], relay.Heard);
        Assert.Equal(new Vector3(2), card.LocalScale);
    }

    [Fact]
    public void ThePoseIsThereInsideTheCallAndStaysWhenTheAnimatorIsSwitchedOff()
    {
        // Begins at 1, the time of the last key, so the scale is 2 before any step is made.
        animator.Play("Open", 1);
        animator.Enabled = false;
        Assert.Equal(new Vector3(2), card.LocalScale);

        // Another scale is set so that the step would show if the animator still wrote its pose.
        card.LocalScale = Vector3.One;
        app.Step(1);
        Assert.Equal(Vector3.One, card.LocalScale);
        Assert.Empty(relay.Heard);
    }

    [Fact]
    public void ShownAgainItBeginsWithItsFirstState()
    {
        animator.Play("Open");
        // Switching only the component off and on keeps the state; hiding and showing the whole
        // object goes back to the first one.
        animator.Enabled = false;
        animator.Enabled = true;
        Assert.Equal("Open", animator.Current.Name);
        card.SetActive(false);
        card.SetActive(true);
        Assert.Equal("Idle", animator.Current.Name);
    }

    [Fact]
    public void AnUnknownStateReportsItsEndAfterAMoment()
    {
        // No state is called Close, so the name heard at the end is built from the one asked for.
        // The end comes later than 0.2 seconds and by 0.6, and only once.
        animator.Play("Close");
        app.Step(0.2f);
        Assert.Empty(relay.Heard);
        app.Step(0.2f);
        app.Step(0.2f);
        Assert.Equal(["CloseFinished"], relay.Heard);
    }

    [Fact]
    public void AnUnknownStateOfAnotherLayerLeavesTheFirstOneAlone()
    {
        animator.Play("Open");
        animator.Play("Glow", layer: 1);
        Assert.Equal(("Open", "Glow"), (animator.Current.Name, animator.CurrentOf(1).Name));
        app.Run(1.1f);
        // Glow is unknown and ends after its short moment, well before the one second of Open, so
        // its report falls between the two of Open.
        Assert.Equal(["OpenBegan", "GlowFinished", "OpenFinished"], relay.Heard);
    }

    [Fact]
    public void AStateOfTheSameNameOnAnotherLayerIsPlayedThere()
    {
        // The length of 3 tells this state from the Open of the first layer, whose clip lasts 1.
        animator.States.Add(new AnimatorState { Name = "Open", Layer = 1, Clip = new AnimationClip { Length = 3 } });
        animator.Play("Idle");
        animator.Play("Open", layer: 1);
        Assert.Equal(("Idle", 3f), (animator.Current.Name, animator.CurrentOf(1).Length));
    }

    [Fact]
    public void TheNextStateFollowsAtTheVeryEndOfTheClip()
    {
        animator.States[1].Next = "Idle";
        animator.Play("Open");
        app.Step(0.5f);
        Assert.Equal("Open", animator.Current.Name);
        // The two halves add up to exactly the length of the clip, so the change must happen in
        // this very step and not in the one after.
        app.Step(0.5f);
        Assert.Equal("Idle", animator.Current.Name);
    }

    [Fact]
    public void AClipMovesWhatItFindsAndSaysWhatItMisses()
    {
        // The two tracks that cannot work go in front of the good one. A scale of 2 then proves
        // that they do not stop the tracks behind them.
        animator.States[1].Clip.Tracks.Insert(0, new ClipTrack { Target = "Lid", What = "x", Keys = "0: 1" });
        animator.States[1].Clip.Tracks.Insert(1, new ClipTrack { What = "glow", Keys = "0: 1" });
        animator.Play("Open", 1);
        Assert.Equal(new Vector3(2), card.LocalScale);
        Assert.Collection(
            app.Log.Lines.Where(line => line.Level == LogLevel.Warning),
            line => Assert.Contains("Lid", line.Text), line => Assert.Contains("glow", line.Text));
    }

    [Fact]
    public void AStateThatIsLeftInItsLastStepDoesNotReportItsEnd()
    {
        animator.States[1].Behaviours = [new Leaver()];
        animator.Play("Open");
        // One step covers the whole clip. The behaviour leaves the state within it, and then
        // neither OpenBegan nor OpenFinished is heard.
        app.Step(1);
        Assert.Equal("Idle", animator.Current.Name);
        Assert.Empty(relay.Heard);
    }

    [Fact]
    public void AnEventThatPlaysAnotherStateIsTheLastOfItsOwn()
    {
        card.Add<Skipper>();
        animator.States[1].Clip.Events = [new ClipEvent { Time = 0.2f, Method = "Skip" }, new ClipEvent { Time = 0.3f, Text = "Late" }];
        animator.States[0].Clip = new AnimationClip
        {
            Length = 1,
            Events = [new ClipEvent { Time = 0.1f, Text = "1" }, new ClipEvent { Time = 0, Text = "0" }],
        };
        animator.Play("Open");
        // This step passes both 0.2 and 0.3. The first event calls Skip, which plays Idle, so Late
        // is dropped, and the events of Idle wait for the next step.
        app.Step(0.5f);
        Assert.Equal("Idle", animator.Current.Name);
        Assert.Empty(relay.Heard);
        app.Step(0.5f);
        // Both events fall into one step and are heard as they are listed, not by their times of
        // 0.1 and 0.
        Assert.Equal(["1", "0"], relay.Heard);
    }

    [Fact]
    public void TheBehavioursOfAStateAreToldWhenItBeginsAndEnds()
    {
        animator.States[1].Behaviours = [new Reporter(relay.Heard)];
        animator.Play("Open");
        animator.Play("Idle");
        Assert.Equal(["entered", "left"], relay.Heard);
    }

    [Fact]
    public void AnAnimatorAtWorkMakesNoGarbage()
    {
        // A loop keeps the clip and its event at work however often the step is repeated.
        animator.States[1].Clip.Loops = true;
        animator.States[1].Clip.Events = [new ClipEvent { Time = 0.5f, Method = "Nobody" }];
        animator.States[1].Behaviours = [new Silent()];
        animator.Play("Open");
        Memory.AssertCostsNone(() => app.Step(0.01f));
    }

    private sealed class Leaver : StateBehaviour
    {
        public override void OnStep(Animator animator) => animator.Play("Idle");
    }

    private sealed class Silent : StateBehaviour;

    private sealed class Skipper : Component
    {
        /// <summary>
        /// Called by its name, from the Method of a clip event, so renaming it breaks the test
        /// without a compile error.
        /// </summary>
        private void Skip() => Owner.Get<Animator>()!.Play("Idle");
    }

    private sealed class Reporter(List<string> heard) : StateBehaviour
    {
        public override void OnEnter(Animator animator) => heard.Add("entered");

        public override void OnExit(Animator animator) => heard.Add("left");
    }

    private sealed class Relay : Component
    {
        public readonly List<string> Heard = [];

        /// <summary>
        /// Receives the Text of each event, and also the end reports of states that have no clip.
        /// </summary>
        private void AnimationEvent(string text) => Heard.Add(text);
    }
}
