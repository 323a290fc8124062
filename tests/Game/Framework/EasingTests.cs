/*
 * Checks the curves of Easing at their ends and between them, and what happens when the time runs
 * past the duration. The arguments are time, start, end, duration and curve.
 */
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Framework;

public sealed class EasingTests
{
    [Fact]
    public void EveryCurveBeginsAndEndsWhereItShould()
    {
        foreach (var curve in Enum.GetValues<EaseType>())
        {
            Assert.Equal(10, Easing.EasingFloat(0, 10, 20, 2, curve));
            Assert.Equal(20, Easing.EasingFloat(2, 10, 20, 2, curve));
        }
    }

    /// <summary>
    /// The powers can be worked out by hand: 0.5 to the fourth is 0.0625, and 1 - 0.5 to the fifth
    /// is 0.96875. Back and elastic curves leave the range from 0 to 1.
    /// </summary>
    [Theory]
    [InlineData(EaseType.InOutCubic, 0.5f, 0.5f)]
    [InlineData(EaseType.InQuartic, 0.5f, 0.0625f)]
    [InlineData(EaseType.OutQuintic, 0.5f, 0.96875f)]
    [InlineData(EaseType.OutBackCubic, 0.75f, 1.125f)]
    [InlineData(EaseType.InElasticBig, 0.25f, -0.04296875f)]
    public void CurvesRunAsTheyAreNamed(EaseType curve, float time, float expected) =>
        Assert.Equal(expected, Easing.EasingFloat(time, 0, 1, 1, curve), 5);

    [Fact]
    public void NumbersRunPastTheEndWhereColoursAndPointsInSpaceStop()
    {
        // Twice the duration gives 10 + 2 * 10 = 30 for numbers and flat vectors; the others stop
        // at their end.
        Assert.Equal(30, Easing.EasingFloat(2, 10, 20, 1));
        Assert.Equal(new Vector2(30), Easing.EasingVector2(2, new Vector2(10), new Vector2(20), 1));
        Assert.Equal(new Vector3(20), Easing.EasingVector3(2, new Vector3(10), new Vector3(20), 1));
        Assert.Equal(Color.White, Easing.EasingColor(2, Color.Black, Color.White, 1));

        // This curve swings back beyond the start first.
        Assert.Equal(new Vector3(10), Easing.EasingVector3(0.25f, new Vector3(10), new Vector3(20), 1, EaseType.InElasticBig));

        var turned = Easing.EasingQuaternion(0.5f, Vector3.Zero, new Vector3(0, 90, 0), 1);
        Assert.Equal(45, Angles.Of(turned).Y, 3);
    }
}
