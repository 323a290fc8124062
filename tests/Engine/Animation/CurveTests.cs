/*
 * Checks that a curve written as text is parsed, or refused as a whole when any key is malformed,
 * and gives the right value between and beyond its keys.
 */
namespace Brenvale.Engine.Tests.Animation;

public sealed class CurveTests
{
    /// <param name="keys">Each is a time and a value, and may have the slopes before and after it.</param>
    [Theory]
    [InlineData("0 0, 1 2", 0.5f, 1)]
    [InlineData("0 0 1 1, 1 1 1 1", 0.25f, 0.25f)]
    [InlineData("0 0 0 4, 1 0 0 0", 0.5f, 0.5f)]
    [InlineData("1 2, 0 0", 3, 2)]
    [InlineData("0.5 3", 0, 3)]
    public void AWrittenCurveLeadsThroughItsKeys(string keys, float time, float value)
    {
        Assert.True(Curve.TryParse(keys, out var curve));
        // In the third row the curve leaves 0 with slope 4 and arrives flat at 0, so halfway it is
        // 4 * 0.125 = 0.5. The fourth lists its keys backwards and asks beyond the last, which
        // holds its value of 2.
        Assert.Equal(value, curve.At(time), 4);
    }

    [Theory]
    [InlineData("")]
    [InlineData("0 0, x 1")]
    [InlineData("0 0, 1")]
    [InlineData("0 0 1, 1 1")]
    [InlineData("0 0, 1 1,")]
    public void AMistakeInACurveIsNoticed(string keys) => Assert.False(Curve.TryParse(keys, out _));

    [Fact]
    public void ACurveWithoutKeysIsFlat() => Assert.Equal((0, 0), (new Curve().Length, new Curve().At(1)));
}
