/*
 * Keeps an object's local position, rotation and scale, and derives its world values from them and
 * from the chain of parents. The local setters end in MarkMoved, which marks the object and its
 * descendants as out of date; the matrix is rebuilt only when ToWorld is next read, parents first.
 * World setters convert their value into the parent's space and then go through the local setters.
 * With a Rect, X and Y belong to the rectangle, which is settled before they are read.
 */
using System.Numerics;

namespace Brenvale.Engine;

/// <summary>
/// Where an object stands: x right, y up, z away from the viewer. World values are computed on demand.
/// </summary>
public sealed partial class SceneObject
{
    private Vector3 localPosition;
    private Quaternion localRotation = Quaternion.Identity;
    private Vector3 localScale = Vector3.One;
    private Matrix4x4 toWorld = Matrix4x4.Identity;
    /// <summary>
    /// Starts as true so that the identity matrix above is not taken for a computed one. While an
    /// object is clean, its parents are clean too, because UpdateToWorld reads the parent's matrix
    /// first.
    /// </summary>
    private bool isMoved = true;

    public Vector3 LocalPosition
    {
        get
        {
            Rect?.Settle();
            return localPosition;
        }

        set
        {
            if (Rect is { } rect)
            {
                // Only Z is written directly here; X and Y go to the rectangle, which hands its
                // result back through SetPlaceInCanvas.
                rect.PlaceAt(new Vector2(value.X, value.Y));
                localPosition.Z = value.Z;
            }
            else
            {
                localPosition = value;
            }

            MarkMoved();
        }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            // Repeated products, as in Turn, would otherwise drift away from unit length through
            // rounding.
            localRotation = Angles.Normalized(value);
            MarkMoved();
        }
    }

    /// <summary>Pitch, yaw and roll in degrees, 0 to 360.</summary>
    [NotStored]
    public Vector3 LocalAngles
    {
        get => Angles.Of(localRotation);
        set => LocalRotation = Angles.ToRotation(value);
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            localScale = value;
            MarkMoved();
        }
    }

    public Vector3 Position
    {
        get => ToWorld.Translation;
        // With an unturned parent at (10, 0, 0) and scale 2, the world point (14, 0, 0) is stored
        // as (2, 0, 0).
        set => LocalPosition = parent is null ? value : parent.PointToLocal(value);
    }

    public Quaternion Rotation
    {
        // A quaternion product applies its right side first, so the parent stands on the left; the
        // matrices in UpdateToWorld multiply the other way round.
        get => parent is null ? localRotation : parent.Rotation * localRotation;
        set => LocalRotation = parent is null ? value : Quaternion.Inverse(parent.Rotation) * value;
    }

    [NotStored]
    public Vector3 WorldAngles
    {
        get => Angles.Of(Rotation);
        set => Rotation = Angles.ToRotation(value);
    }

    public Vector3 WorldScale => parent is null ? localScale : parent.WorldScale * localScale;

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    /// <summary>Is incremented whenever <see cref="ToWorld"/> is recomputed; caches compare it to detect changes.</summary>
    internal int PlacementVersion { get; private set; }

    /// <summary>Turns local points into world points.</summary>
    public Matrix4x4 ToWorld
    {
        get
        {
            if (isMoved) UpdateToWorld();
            return toWorld;
        }
    }

    public Vector3 PointToWorld(Vector3 local) => Vector3.Transform(local, ToWorld);

    /// <summary>An axis scaled to nothing gives 0 on that axis.</summary>
    public Vector3 PointToLocal(Vector3 world)
    {
        // Undoes the placement from the outside in: parents, then position, rotation and scale,
        // the reverse of UpdateToWorld.
        if (parent is not null) world = parent.PointToLocal(world);
        var turned = Vector3.Transform(world - LocalPosition, Quaternion.Inverse(localRotation));
        return new Vector3(Part(turned.X, localScale.X), Part(turned.Y, localScale.Y), Part(turned.Z, localScale.Z));

        static float Part(float value, float scale) => scale == 0 ? 0 : value / scale;
    }

    public Vector3 DirectionToWorld(Vector3 local) => Vector3.Transform(local, Rotation);

    /// <summary>Moves along the object's own axes.</summary>
    public void Advance(Vector3 way) => Position += DirectionToWorld(way);

    /// <summary>
    /// The new turn stands on the right, so it goes around the object's own axes; TurnAround puts
    /// it on the left for a world axis.
    /// </summary>
    public void Turn(Vector3 angles) => LocalRotation *= Angles.ToRotation(angles);

    public void TurnAround(Vector3 point, Vector3 axis, float degrees)
    {
        // The axis may have any length except zero, which cannot be normalized.
        var turn = Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), degrees * Angles.ToRadians);
        Position = point + Vector3.Transform(Position - point, turn);
        Rotation = turn * Rotation;
    }

    public void LookAt(Vector3 target) => LookAt(target, Vector3.UnitY);

    public void LookAt(Vector3 target, Vector3 up) => Rotation = Angles.Looking(target - Position, up);

    /// <summary>The descendants of a dirty object are dirty too, so they are not visited again.</summary>
    internal void MarkMoved()
    {
        if (isMoved) return;
        isMoved = true;
        for (var i = 0; i < children.Count; i++) children[i].MarkMoved();
    }

    /// <summary>Set by the rectangle, which knows where its anchors lie.</summary>
    internal void SetPlaceInCanvas(Vector2 place) => (localPosition.X, localPosition.Y) = (place.X, place.Y);

    private void UpdateToWorld()
    {
        Rect?.Settle();
        // Row vectors pass through the left matrix first: a point is scaled, turned, moved and
        // then handed to the parent. With scale 2 and position (5, 0, 0), the local point (1, 0,
        // 0) lands at (7, 0, 0).
        var local = Matrix4x4.CreateScale(localScale) * Matrix4x4.CreateFromQuaternion(localRotation);
        local.Translation = localPosition;
        toWorld = parent is null ? local : local * parent.ToWorld;
        isMoved = false;
        // Counts rebuilds, not moves: a cache must read ToWorld before comparing, or it misses a
        // move that is still pending.
        PlacementVersion++;
    }
}
