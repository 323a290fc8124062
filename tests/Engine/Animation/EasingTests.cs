/*
 * Measures easing curves from outside, by moving an object over one unit in one second and reading
 * where it is after a single step.
 */
namespace Brenvale.Engine.Tests.Animation;

public sealed class EasingTests : IDisposable
{
    /// <summary>
    /// Wide enough for the expected values, which are rounded: Quint at half time is 0.03125 but
    /// written as 0.031.
    /// </summary>
    private const float Tolerance = 0.002f;
    private readonly App app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void EachBeginsAndEndsWithItsTime()
    {
        foreach (var ease in Enum.GetValues<Ease>())
        {
            Assert.Equal(0, At(ease, 0), Tolerance);
            Assert.Equal(1, At(ease, 1), Tolerance);
        }
    }

    /// <summary>Slowing down is speeding up backwards, and whoever does both is halfway at half the time.</summary>
    [Theory]
    [InlineData("Sine", 0.293f)]
    [InlineData("Quad", 0.25f)]
    [InlineData("Cubic", 0.125f)]
    [InlineData("Quart", 0.0625f)]
    [InlineData("Quint", 0.031f)]
    [InlineData("Expo", 0.031f)]
    [InlineData("Back", -0.088f)]
    public void AFamilySharesItsCurve(string family, float halfway)
    {
        Assert.Equal(halfway, At(Enum.Parse<Ease>($"In{family}"), 0.5f), Tolerance);
        Assert.Equal(1 - halfway, At(Enum.Parse<Ease>($"Out{family}"), 0.5f), Tolerance);
        // A family without an InOut member ends here, having passed its first two checks.
        if (!Enum.TryParse<Ease>($"InOut{family}", out var both)) return;
        // The first half of InOut is the In curve at half size: Quad gives 0.25 / 2 = 0.125 at a
        // quarter of the time.
        Assert.Equal(halfway / 2, At(both, 0.25f), Tolerance);
        Assert.Equal(1 - halfway / 2, At(both, 0.75f), Tolerance);
    }

    /// <summary>How far something has come that moves by one in a second.</summary>
    private float At(Ease ease, float time)
    {
        // A new object for each reading starts at 0, untouched by earlier motions.
        var piece = new SceneObject("Piece");
        Animate.LocalX(piece, 1, 1).Ease(ease);
        app.Step(time);
        return piece.LocalPosition.X;
    }
}
