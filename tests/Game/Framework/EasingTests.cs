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

    [Theory]
    [InlineData(EaseType.InOutCubic, 0.5f, 0.5f)]
    [InlineData(EaseType.InQuartic, 0.5f, 0.0625f)]
    [InlineData(EaseType.OutQuintic, 0.5f, 0.96875f)]
    [InlineData(EaseType.OutBackCubic, 0.75f, 1.125f)]
    [InlineData(EaseType.InElasticBig, 0.25f, -0.04296875f)]
    public void CurvesRunAsTheyAreNamed(EaseType curve, float time, float expected) =>
        Assert.Equal(expected, Easing.EasingFloat(time, 0, 1, 1, curve), 5);
}
