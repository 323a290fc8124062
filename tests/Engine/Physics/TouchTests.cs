/*
 * Places two boxes of size one and checks whether a search from the first finds the second.
 */
using System.Numerics;

namespace Brenvale.Engine.Tests.Physics;

public sealed class TouchTests : IDisposable
{
    private readonly App app = new();

    public void Dispose() => app.Dispose();

    /// <summary>
    /// Straight boxes touch up to a distance of 1. A turned corner reaches 0.7071, which makes it
    /// 1.2071.
    /// </summary>
    [Theory]
    [InlineData(0.9f, 0, true)]
    [InlineData(1.1f, 0, false)]
    [InlineData(1.1f, 45, true)]
    [InlineData(1.25f, 45, false)]
    public void ATurnedBoxTouchesWithItsCorner(float x, float yaw, bool touches)
    {
        var (own, other) = (Place(Vector3.Zero), Place(new Vector3(x, 0, 0)));
        other.Owner.LocalAngles = new Vector3(0, yaw, 0);
        Assert.Equal(touches ? [other] : [], app.Get<Engine.Physics>().Touching(own));
    }

    [Fact]
    public void BoxesAtAnglesCanBeApartThoughTheirBoundsOverlap()
    {
        // The bounds reach 0.7071 each and overlap at 0.95. Along the diagonal the centres are
        // 1.34 apart, but the boxes fill only 0.5 + 0.5 of it.
        var (own, other) = (Place(Vector3.Zero), Place(new Vector3(0.95f, 0, 0.95f)));
        (own.Owner.LocalAngles, other.Owner.LocalAngles) = (new Vector3(0, 45, 0), new Vector3(0, 45, 0));
        Assert.Empty(app.Get<Engine.Physics>().Touching(own));
        // Switched off, the box is not found even in the same place.
        other.Owner.SetActive(false);
        other.Owner.LocalPosition = Vector3.Zero;
        Assert.Empty(app.Get<Engine.Physics>().Touching(own));
    }

    private static BoxCollider Place(Vector3 position)
    {
        var collider = new SceneObject("Box") { LocalPosition = position }.Add<BoxCollider>();
        collider.Size = Vector3.One;
        return collider;
    }
}
