/*
 * Checks InteractiveHandler, which turns taps on registered objects into numbered states, and the
 * helpers that hide objects during a clip or wait for its end. AddToy, AddHider and AddAnimator
 * build the objects, Hand taps them, and App runs the frames or seconds in between.
 * StateActionMapping writes changes as from>to, so "2>0 0>3" means that state 2 was left for idle
 * and then state 3 was entered.
 */
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Framework;

public sealed class InteractiveTests : IDisposable
{
    private readonly App app = new();
    private readonly Hand hand;
    private readonly InteractiveHandler scene;
    private readonly List<string> changes = [];

    public InteractiveTests()
    {
        app.Log.ThrowsErrors = true;
        hand = new Hand(app);
        // Stands at depth -10, so a thing at -2 lies between the camera and the objects at 0, and
        // one at 5 lies behind them.
        new SceneObject("Main Camera") { LocalPosition = new Vector3(0, 0, -10) }.Add<Camera>();
        scene = new SceneObject("Scene").Add<InteractiveHandler>();
        scene.StateActionMapping = (from, to) => changes.Add($"{from}>{to}");
    }

    private string Changes => string.Join(' ', changes);

    public void Dispose() => app.Dispose();

    [Fact]
    public void TapsLeadFromOneObjectToTheNextThroughTheIdleState()
    {
        // States follow the order of adding: idle is 0, Door gets 2 and Lamp gets 3.
        var (door, lamp) = (AddToy("Door", -2), AddToy("Lamp", 2));
        app.Frames();
        Assert.False(door.Enabled);

        hand.Click("Door");
        Assert.Equal(("0>2", 2), (Changes, scene.State));
        Assert.True(AnimationUtilities.IsPlaying(door));

        hand.Click("Lamp");
        Assert.Equal("0>2 2>0 0>3", Changes);
        Assert.True(door.Enabled && lamp.Enabled);

        // Outlasts the one-second clip. The state is still 3 then, so the next tap goes back to
        // idle before entering 3 again.
        app.Run(1.5f);
        Assert.False(AnimationUtilities.IsPlaying(lamp));
        hand.Click("Lamp");
        Assert.Equal("0>2 2>0 0>3 3>0 0>3", Changes);
        Assert.True(AnimationUtilities.IsPlaying(lamp));
    }

    [Fact]
    public void ATapThatADialogTakesIsNoneForTheScene()
    {
        AddToy("Door", 0);
        var dialog = new SceneObject("Dialog", new SceneObject("Canvas").Add<Canvas>().Owner).Add<TouchArea>();
        var middle = new Vector2(app.Screen.Width, app.Screen.Height) / 2;
        app.Frames(2);
        hand.Click(middle);
        Assert.Equal("", Changes);

        dialog.Owner.SetActive(false);
        hand.Click(middle);
        Assert.Equal("0>2", Changes);
    }

    [Fact]
    public void ATapOnWhatStandsBeforeAnObjectIsNoneForIt()
    {
        AddToy("Door", 0);
        var shape = new MeshBuilder();
        // The face reaches from x 0 to 1 and its model is moved by 0.02, so the left edge lies
        // just right of the middle: a tap 8 pixels to the right hits it, one 8 pixels to the left
        // passes it and reaches the door.
        shape.AddFace(new(0, -1, 0), new(0, 1, 0), new(1, 1, 0), new(1, -1, 0));
        var model = new SceneObject("Model") { LocalPosition = new Vector3(0.02f, 0, -2) };
        model.Add<MeshRenderer>().Mesh = shape.ToMesh();
        scene.Foreground = model;
        app.Frames(2);
        var middle = new Vector2(app.Screen.Width, app.Screen.Height) / 2;
        hand.Click(middle + new Vector2(8, 0));
        Assert.Equal("", Changes);

        hand.Click(middle - new Vector2(8, 0));
        Assert.Equal("0>2", Changes);

        model.LocalPosition = model.LocalPosition with { Z = 5 };
        app.Frames(2);
        hand.Click(middle + new Vector2(8, 0));
        app.Frames(2);
        Assert.Equal("0>2 2>0 0>2", Changes);
    }

    [Fact]
    public void AChangeThatIsBeingToldCanNotBeReplacedAndAGoneObjectDoesNoHarm()
    {
        var door = AddToy("Door", 0);
        // Asks for state 7 while the change to 2 is still being reported. The request is dropped
        // with a log line and the state stays 2.
        scene.StateActionMapping += (_, _) => scene.ChangeState(7);
        app.Frames();
        scene.ChangeState(2);
        door.Owner.DestroyNow();
        app.Frames(3);
        Assert.Equal(("0>2", 2), (Changes, scene.State));
        Assert.Contains(app.Log.Lines, line => line.Text.Contains("still changing"));
    }

    [Fact]
    public void AnObjectIsHiddenWhileAnyOfItsAnimationsPlays()
    {
        var hidden = new SceneObject("Sign");
        // Both animators exist before the loop starts, so the one at rest must not bring the sign
        // back while the other plays.
        foreach (var animator in new[] { AddHider("First", hidden), AddHider("Second", hidden) })
        {
            app.Frames(2);
            Assert.True(hidden.ActiveSelf);
            animator.Play("Go");
            app.Run(0.2f);
            Assert.False(hidden.ActiveSelf);
            app.Run(1);
        }

        Assert.True(hidden.ActiveSelf);
    }

    /// <summary>
    /// The clip lasts one second. With part 0.5 nothing has been called at 0.4 seconds, and by 1.4
    /// the callback has run once. Part 1.5 waits past the clip's own length, and a state the
    /// animator lacks ends the wait too, between 0.2 and 1.2 seconds.
    /// </summary>
    [Theory]
    [InlineData("Go", 0.5f, 0.6f)]
    [InlineData("Go", 1.5f, 1.6f)]
    [InlineData("Missing", 1, 0.4f)]
    public void AWaitEndsPastItsPartOfTheClip(string state, float part, float seconds)
    {
        var animator = AddAnimator(new SceneObject("Card"));
        var count = 0;
        animator.Play(state);
        animator.StartRoutine(AnimationUtilities.YieldAniFinish(animator, state, () => count++, part));
        app.Run(seconds - 0.2f);
        Assert.Equal(0, count);
        app.Run(1);
        Assert.Equal(1, count);
    }

    [Fact]
    public void AWaitDoesNotEndWithAnotherClip()
    {
        var animator = AddAnimator(new SceneObject("Card"));
        var count = 0;
        animator.Play("Go");
        // The wait names a state that is not playing, so Go running out does not end it; it ends
        // after Play is called with "Later".
        animator.StartRoutine(AnimationUtilities.YieldAniFinish(animator, "Later", () => count++, 0.5f));
        app.Run(2);
        Assert.Equal(0, count);
        animator.Play("Later");
        app.Run(1);
        Assert.Equal(1, count);
    }

    private static Animator AddAnimator(SceneObject item)
    {
        var animator = item.Add<Animator>();
        animator.States = [new AnimatorState { Name = "Go", Clip = new AnimationClip { Name = "Go", Length = 1 } }];
        return animator;
    }

    private static Animator AddHider(string name, SceneObject hidden)
    {
        var animator = AddAnimator(new SceneObject(name));
        animator.Owner.Add<AnimationInteractive>().HiddenList = [hidden];
        return animator;
    }

    private static Animator AddToy(string name, float x)
    {
        var item = new SceneObject(name) { LocalPosition = new Vector3(x, 0, 0) };
        var animator = AddAnimator(item);
        var toy = item.Add<InteractiveStateRegister>();
        toy.TargetTrigger = item.Add<BoxCollider>();
        toy.Animations = [new InteractiveAnimations { TargetAnimation = animator, StateName = "Go" }];
        return animator;
    }
}
