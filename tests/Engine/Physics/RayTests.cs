/*
 * Sends a ray from z = -10 along the z axis at boxes of size one and checks what it meets and how
 * far away. Cast and CastAll search the colliders in the app, while MeshAt searches the meshes of
 * one model. No frame is run, so moving, turning or hiding an object must count at once.
 */
using System.Numerics;

namespace Brenvale.Engine.Tests.Physics;

public sealed class RayTests : IDisposable
{
    private readonly App app = new();
    private readonly Ray ahead = new(new Vector3(0, 0, -10), Vector3.UnitZ);

    public void Dispose() => app.Dispose();

    /// <summary>
    /// The front of a straight box is at -0.5, which gives 9.5. Turned by 45 degrees its corner is
    /// at -0.7071, giving 9.2929. At x = 0.6 a straight box is missed, but the turned one is met at
    /// -0.1071, giving 9.8929.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, 9.5f)]
    [InlineData(0, 45, 0, 9.2929f)]
    [InlineData(0.6f, 0, 0, -1)]
    [InlineData(0.6f, 45, 0, 9.8929f)]
    public void ATurnedBoxIsHitWhereItStands(float x, float yaw, float y, float distance)
    {
        Place("Slot", new Vector3(x, y, 0)).Owner.LocalAngles = new Vector3(0, yaw, 0);
        var hit = app.Get<Engine.Physics>().Cast(ahead);
        Assert.Equal(distance, hit?.Distance ?? -1, 3);
    }

    [Fact]
    public void ABoxIsHitWhereItsObjectHasGoneAndAModelOnItsNearestMesh()
    {
        var (physics, box) = (app.Get<Engine.Physics>(), Place("Box", Vector3.Zero));
        Assert.NotNull(physics.Cast(ahead));
        box.Owner.LocalPosition = new Vector3(5, 0, 0);
        Assert.Null(physics.Cast(ahead));
        // Around x = 5 a width of 12 reaches from -1 to 11 and so back over the ray.
        box.Size = new Vector3(12, 1, 1);
        Assert.NotNull(physics.Cast(ahead));

        var house = new SceneObject("House");
        foreach (var (name, z) in new[] { ("Door", 1), ("Wall", 4), ("Roof", 8) })
        {
            var part = new SceneObject(name, house) { LocalPosition = new Vector3(0.1f, 0.2f, z) }.Add<MeshRenderer>();
            part.Mesh = Shapes.Box(Vector3.One);
        }

        Assert.Equal(("Door", 10.5f), (house.MeshAt(ahead, out var distance)?.Name, distance));
        house.Children[0].SetActive(false);
        Assert.Equal("Wall", house.MeshAt(ahead, out _)?.Name);
        Assert.Null(house.MeshAt(new Ray(new Vector3(2, 0, -10), Vector3.UnitZ), out _));
    }

    [Fact]
    public void AModelIsNotHitWhereNothingOfItIsSeen()
    {
        var house = new SceneObject("House");
        var wall = house.Add<MeshRenderer>();
        Assert.Null(house.MeshAt(ahead, out _));
        wall.Mesh = Shapes.Box(Vector3.One);
        Assert.NotNull(house.MeshAt(ahead, out _));
        // The ray starts within the wall's outline but drifts outwards: at the wall's front it is
        // at 0.4 + 9.5 * 0.02 = 0.59, past the edge at 0.5.
        Assert.Null(house.MeshAt(new Ray(new Vector3(0.4f, 0.4f, -10), Vector3.Normalize(new Vector3(0.2f, 0.2f, 10))), out _));
        Assert.Null(house.MeshAt(new Ray(ahead.Origin, -ahead.Direction), out _));
        house.LocalScale = new Vector3(1, 0, 1);
        Assert.Null(house.MeshAt(ahead, out _));
        house.LocalScale = Vector3.One;
        wall.Enabled = false;
        Assert.Null(house.MeshAt(ahead, out _));
    }

    [Fact]
    public void TheNearestCountsAndHiddenOnesDoNot()
    {
        var near = Place("Near", new Vector3(0, 0, 1));
        var far = Place("Far", new Vector3(0, 0, 5));
        Place("Farther", new Vector3(0, 0, 8));
        var physics = app.Get<Engine.Physics>();
        Assert.Equal("Near", physics.Cast(ahead)?.Object.Name);

        var hits = new RayHit[2];
        // Three boxes lie on the ray, but the array holds two: it gets the nearest, in order.
        Assert.Equal(2, physics.CastAll(ahead, hits));
        Assert.Equal(["Near", "Far"], hits.Select(hit => hit.Object.Name));

        near.Enabled = false;
        far.Owner.Layer = Layers.Find("AssemblyLayer");
        Assert.Equal("Far", physics.Cast(ahead, mask: Layers.Mask("AssemblyLayer"))?.Object.Name);
        far.Owner.SetActive(false);
        Assert.Equal("Farther", physics.Cast(ahead)?.Object.Name);
        // The front of Farther is 17.5 away, beyond the length of 10.
        Assert.Null(physics.Cast(ahead, length: 10));
    }

    private static BoxCollider Place(string name, Vector3 position)
    {
        var collider = new SceneObject(name) { LocalPosition = position }.Add<BoxCollider>();
        collider.Size = Vector3.One;
        return collider;
    }
}
