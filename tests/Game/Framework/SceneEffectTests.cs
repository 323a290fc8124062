/*
 * Checks components that react to the camera, the clock or another object: two kinds of fading,
 * billboards, clock hands, followers and the end of particle effects. Each test puts one component
 * on the shared item, sets the scene and lets frames pass before it reads the result. The camera
 * stands at z -10, and errors in the log are thrown, so a complaint fails the test.
 */
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Framework;

public sealed class SceneEffectTests : IDisposable
{
    /// <summary>
    /// For a player eight hours ahead this is 13:59:30, the time the clock test expects.
    /// </summary>
    private readonly App app = new(new AppOptions { Calendar = new PlayerCalendar(new DateTime(2026, 1, 1, 5, 59, 30)) });
    private readonly SceneObject eye = new("Main Camera") { LocalPosition = new Vector3(0, 0, -10) };
    private readonly SceneObject item = new("Item");

    public SceneEffectTests()
    {
        app.Log.ThrowsErrors = true;
        eye.Add<Camera>();
    }

    public void Dispose() => app.Dispose();

    /// <summary>
    /// With 50 and 30 the object is invisible at 15, half visible at 25, full at 35, half again at
    /// 45 and gone at 60. A zero switches off the fading on its side, and two zeros leave the
    /// material's own alpha of 0.8. Colliders go off only where alpha reaches 0.
    /// </summary>
    [Theory]
    [InlineData(50, 30, 15, 0, false)]
    [InlineData(50, 30, 25, 0.5f, true)]
    [InlineData(50, 30, 35, 1, true)]
    [InlineData(50, 30, 45, 0.5f, true)]
    [InlineData(50, 30, 60, 0, false)]
    [InlineData(50, 0, 10, 1, true)]
    [InlineData(0, 30, 25, 0.5f, true)]
    [InlineData(0, 30, 50, 1, true)]
    [InlineData(0, 0, 25, 0.8f, true)]
    public void AnObjectIsSeenAndTouchedBetweenTwoDistances(float fadeIn, float fadeOut, float distance, float alpha, bool isTouched)
    {
        var own = new Material("Lit") { Color = new Color(0.1f, 0.2f, 0.3f, 0.8f) };
        var renderer = item.Add<MeshRenderer>();
        renderer.SharedMaterial = own;
        var collider = item.Add<BoxCollider>();
        var fade = item.Add<FadeEffectHandlerV2>();
        (fade.FadeInBeginDistance, fade.FadeOutBeginDistance) = (fadeIn, fadeOut);
        item.Position = eye.Position + new Vector3(0, 0, distance);

        app.Frames();
        Assert.Equal(new Color(0.1f, 0.2f, 0.3f, alpha), renderer.Material!.Color);
        Assert.Equal(isTouched, collider.Enabled);
        // The fade works on the renderer's own material; changing the shared one would fade
        // whatever else uses it.
        Assert.Equal(0.8f, own.Color.A);

        fade.DisableCollidersFadeOutCompleted = false;
        app.Frames();
        Assert.True(collider.Enabled);
    }

    [Theory]
    [InlineData(15, 0.2f)]
    [InlineData(35, 0.6f)]
    [InlineData(60, 1)]
    public void AnObjectMakesRoomForACameraThatComesNear(float distance, float alpha)
    {
        var fade = item.Add<FadeEffectHandler>();
        fade.MinAlpha = 0.2f;
        // At 35 the alpha is 0.6, halfway between MinAlpha 0.2 and 1; nearer than the fade it
        // stays at MinAlpha.
        Assert.Equal(alpha, fade.AlphaAt(distance)!.Value, 5);
    }

    [Fact]
    public void ABillboardFacesTheCameraThatCounts()
    {
        var billboard = item.Add<Billboard>();
        eye.LocalPosition = new Vector3(-10, 10, 0);
        eye.LookAt(Vector3.Zero);
        app.Frames();
        Assert.Equal(45, item.LocalAngles.X, 2);

        // The lock takes away the tilt of 45 degrees and keeps the turn of 90.
        billboard.LockYAxis = true;
        app.Frames();
        Assert.Equal(new Vector3(0, 90, 0), Vector3.Round(item.LocalAngles));

        // This camera was never turned, so the 180 degrees come from where it stands and not from
        // its rotation.
        billboard.OverrideTargetCamera = new SceneObject("Other") { LocalPosition = new Vector3(0, 0, 5) }.Add<Camera>();
        app.Frames();
        Assert.Equal(180, item.LocalAngles.Y, 2);
    }

    [Fact]
    public void TheHandsOfAClockShowThePlayersTime()
    {
        // Hands turn towards negative angles. 30 seconds are -180, read as 180; 59 minutes at 6
        // degrees are -354, read as 6. The hour hand stands about 59 degrees past twelve, 30 for
        // the hour and the rest for the minutes, read as 301.
        var clock = item.Add<Time_clock>();
        (clock.Miao, clock.Fen, clock.Shi) = (new SceneObject("Seconds"), new SceneObject("Minutes"), new SceneObject("Hours"));
        app.Frames();
        // 13:59:30, and angles are read back between 0 and 360.
        Assert.Equal([180, 6, 301], new[] { clock.Miao, clock.Fen, clock.Shi }.Select(hand => MathF.Round(hand.LocalAngles.Z)));
    }

    [Fact]
    public void AMarkerFollowsForItsTimeAndAsOftenAsItMay()
    {
        var tab = new SceneObject("Tab") { LocalPosition = Vector3.One };
        var marker = item.Add<FollowTarget>();
        marker.BeginFollow(tab, 0.5f);
        app.Run(0.4f);
        tab.LocalPosition = new Vector3(2);
        app.Run(0.2f);
        Assert.Equal(new Vector3(2), item.Position);

        tab.LocalPosition = new Vector3(3);
        // One follow is allowed by default and it is used up, so this call does nothing and the
        // marker stays at 2.
        marker.BeginFollow(tab, 0.5f);
        app.Run(0.2f);
        Assert.Equal(new Vector3(2), item.Position);

        // -1 lifts the limit on the number of follows; as a duration, further down, it means
        // without end.
        marker.FollowTimes = -1;
        marker.BeginFollow(tab, 0.5f);
        app.Run(0.2f);
        tab.LocalPosition = new Vector3(4);
        app.Run(0.2f);
        Assert.Equal(new Vector3(4), item.Position);

        marker.BeginFollow(tab, -1);
        app.Run(5);
        tab.LocalPosition = new Vector3(5);
        app.Frames(2);
        Assert.Equal(new Vector3(5), item.Position);
    }

    [Fact]
    public void TheEndOfAnEffectIsToldOnce()
    {
        var count = 0;
        item.Add<ParticleSystemCallBack>().OnParticleSystemStoppedAction += () => count++;
        item.Call("OnParticleSystemStopped");
        item.Call("OnParticleSystemStopped");
        Assert.Equal(1, count);
    }
}
