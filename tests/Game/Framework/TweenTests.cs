/*
 * Runs a Tween on an object's scale twice and compares the value at the start and after one
 * second, for absolute and relative targets, with and without a given start.
 */
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Framework;

public sealed class TweenTests
{
    /// <summary>
    /// Without From the motion starts at the object's scale of 1. A relative To is added to the
    /// start: 1 + 3 = 4 and 2 + 3 = 5.
    /// </summary>
    [Theory]
    [InlineData(null, false, 1, 3)]
    [InlineData(null, true, 1, 4)]
    [InlineData(2f, false, 2, 3)]
    [InlineData(2f, true, 2, 5)]
    public void AMotionRunsFromItsStartToItsEndEachTime(float? from, bool isRelative, float first, float last)
    {
        using var app = new App(new AppOptions());
        var moved = new SceneObject("moved");
        var tween = moved.Add<Tween>();
        tween.Stop();
        moved.LocalScale = Vector3.One;
        (tween.From, tween.To, tween.IsRelative) = (from is { } start ? new Vector4(start) : null, new Vector4(3), isRelative);
        // The second round must begin at the first start again, not where the first round ended.
        for (var time = 0; time < 2; time++)
        {
            tween.Restart();
            Assert.Equal(first, moved.LocalScale.X, 0.001f);
            app.Run(1);
            Assert.Equal(last, moved.LocalScale.X, 0.001f);
        }
    }
}
