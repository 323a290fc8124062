using System.Numerics;

namespace Brenvale.Engine.Tests.Physics;

public sealed class RayTests : IDisposable
{
    private readonly App app = new();
    private readonly Ray ahead = new(new Vector3(0, 0, -10), Vector3.UnitZ);

    public void Dispose() => app.Dispose();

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
    public void TheNearestCountsAndHiddenOnesDoNot()
    {
        var near = Place("Near", new Vector3(0, 0, 1));
        var far = Place("Far", new Vector3(0, 0, 5));
        Place("Farther", new Vector3(0, 0, 8));
        var physics = app.Get<Engine.Physics>();
        Assert.Equal("Near", physics.Cast(ahead)?.Object.Name);

        var hits = new RayHit[2];
        Assert.Equal(2, physics.CastAll(ahead, hits));
        Assert.Equal(["Near", "Far"], hits.Select(hit => hit.Object.Name));

        near.Enabled = false;
        far.Owner.Layer = Layers.Find("AssemblyLayer");
        Assert.Equal("Far", physics.Cast(ahead, mask: Layers.Mask("AssemblyLayer"))?.Object.Name);
        far.Owner.SetActive(false);
        Assert.Equal("Farther", physics.Cast(ahead)?.Object.Name);
        Assert.Null(physics.Cast(ahead, length: 10));
    }

    private static BoxCollider Place(string name, Vector3 position)
    {
        var collider = new SceneObject(name) { LocalPosition = position }.Add<BoxCollider>();
        collider.Size = Vector3.One;
        return collider;
    }
}
