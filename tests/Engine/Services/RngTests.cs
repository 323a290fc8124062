/*
 * Checks that Rng.Range returns its minimum when the maximum is no higher.
 */
namespace Brenvale.Engine.Tests.Services;

public sealed class RngTests
{
    [Theory]
    [InlineData(5, 5)]
    [InlineData(5, 3)]
    public void AnEmptyRangeGivesItsStart(int min, int max) => Assert.Equal(min, new Rng(7).Range(min, max));
}
