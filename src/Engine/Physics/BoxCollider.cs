using System.Numerics;

namespace Brenvale.Engine;

/// <summary>A box that rays can hit; it follows its object. Without a size it fits the object's mesh.</summary>
public sealed class BoxCollider : Component
{
    private OrientedBox box;
    private int builtFor = -1;
    private Vector3 centre;
    private Vector3 size;

    public Vector3 Centre
    {
        get => centre;
        set => (centre, builtFor) = (value, -1);
    }

    public Vector3 Size
    {
        get => size;
        set => (size, builtFor) = (value, -1);
    }

    /// <summary>Marks a trigger volume; rays hit it too.</summary>
    public bool IsTrigger { get; set; }

    public Box3 WorldBounds => new Box3(centre, size / 2).Transform(Owner.ToWorld);

    protected internal override void OnCreated()
    {
        if (size == Vector3.Zero) Fit();
        App.Current.Get<Physics>().Add(this);
    }

    protected internal override void OnDestroyed() => App.Current.Get<Physics>().Remove(this);

    /// <summary>Takes the size of the mesh beside it.</summary>
    public void Fit()
    {
        var bounds = Owner.Get<IHasBounds>()?.LocalBounds ?? new Box3(Vector3.Zero, new Vector3(0.5f));
        (Centre, Size) = (bounds.Centre, bounds.Size);
    }

    internal bool Hits(in Ray ray, float length, out float distance) => Place().Hits(ray, length, out distance);

    internal bool Touches(BoxCollider other) => Place().Touches(other.Place());

    private ref readonly OrientedBox Place()
    {
        var toWorld = Owner.ToWorld;
        if (builtFor != Owner.PlacementVersion)
        {
            box = OrientedBox.Of(toWorld, centre, size / 2);
            builtFor = Owner.PlacementVersion;
        }

        return ref box;
    }
}
