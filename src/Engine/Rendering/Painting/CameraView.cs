/*
 * Works out, in the constructor, what painters ask about one camera: where it stands, its matrix
 * to clip space, its viewport in pixels and the six planes that bound its view. Layer and box
 * tests then decide what is drawn, and AreaOf turns a box into the pixels it may cover. The struct
 * is a snapshot: apart from members that read Camera again, it doesn't follow a camera that moves
 * later.
 */
using System.Numerics;

namespace Brenvale.Engine;

/// <summary>A camera's view and projection, computed once for each render.</summary>
internal readonly struct CameraView
{
    /// <summary>
    /// The six planes face inwards: a point p is on the inner side when the dot product of the
    /// plane and (p, 1) is at least 0.
    /// </summary>
    private readonly Vector4 left;
    private readonly Vector4 right;
    private readonly Vector4 bottom;
    private readonly Vector4 top;
    private readonly Vector4 near;
    private readonly Vector4 far;

    public CameraView(Camera camera)
    {
        Camera = camera;
        Eye = camera.Owner.Position;
        Forward = camera.Owner.Forward;
        Fineness = camera.Target.OrNone()?.Fineness ?? 1;
        var size = camera.TargetSize * Fineness;
        Viewport = PixelBox.Around(new Box2(camera.Viewport.Min * size, camera.Viewport.Size * size));

        var clip = ToClip = GpuSpace.ToClip(camera.View, camera.Projection);
        // Vectors multiply from the left here, so a column of the matrix yields one clip
        // coordinate. Inside means -w <= x <= w, hence w + x >= 0 and w - x >= 0; z obeys the same
        // range because GpuSpace.ToClip stretches depth to -1..1.
        var x = new Vector4(clip.M11, clip.M21, clip.M31, clip.M41);
        var y = new Vector4(clip.M12, clip.M22, clip.M32, clip.M42);
        var z = new Vector4(clip.M13, clip.M23, clip.M33, clip.M43);
        var w = new Vector4(clip.M14, clip.M24, clip.M34, clip.M44);
        left = w + x;
        right = w - x;
        bottom = w + y;
        top = w - y;
        near = w + z;
        far = w - z;
    }

    public Camera Camera { get; }

    public Vector3 Eye { get; }

    public Vector3 Forward { get; }

    /// <summary>World to clip space.</summary>
    public Matrix4x4 ToClip { get; }

    public PixelBox Viewport { get; }

    /// <summary>Pixels drawn for each pixel of the target's width or height.</summary>
    public int Fineness { get; }

    /// <summary>Looks straight along z, so that x and y alone tell whether two things overlap.</summary>
    public bool IsUpright => Camera.IsOrthographic && Forward.Z > 0.9999f;

    /// <summary>
    /// The shift binds before the &amp;, so layer 3 tests the mask's bit of value 8.
    /// </summary>
    public bool Sees(SceneObject item) => (Camera.Mask >> item.Layer & 1) != 0;

    public bool Sees(Box3 box)
    {
        // The 1 and the 0 make a plane's offset count once, for the centre only.
        var (centre, half) = (new Vector4(box.Centre, 1), new Vector4(box.Extents, 0));
        return Reaches(left, centre, half) && Reaches(right, centre, half) && Reaches(bottom, centre, half)
            && Reaches(top, centre, half) && Reaches(near, centre, half) && Reaches(far, centre, half);
    }

    /// <summary>The pixels that a box may cover; all of them when it reaches behind the camera.</summary>
    public PixelBox AreaOf(Box3 box)
    {
        // Starts with the range inside out, so that the first corner sets both ends.
        var (min, max) = (Vector2.One, -Vector2.One);
        for (var corner = 0; corner < 8; corner++)
        {
            // The bits of the number choose the corner: 5 gives (1, 0, 1), which becomes the side
            // (1, -1, 1).
            var side = new Vector3(corner % 2, corner / 2 % 2, corner / 4) * 2 - Vector3.One;
            var seen = Vector4.Transform(box.Centre + box.Extents * side, ToClip);
            if (seen.W <= 0) return Viewport;
            var point = Vector2.Clamp(new Vector2(seen.X, seen.Y) / seen.W, -Vector2.One, Vector2.One);
            (min, max) = (Vector2.Min(min, point), Vector2.Max(max, point));
        }

        var half = new Vector2(Viewport.Width, Viewport.Height) / 2;
        return PixelBox.Around(new Box2(new Vector2(Viewport.X, Viewport.Y) + (min + Vector2.One) * half, (max - min) * half));
    }

    public float DistanceTo(Vector3 point) => Vector3.Dot(point - Eye, Forward);

    /// <summary>
    /// The absolute direction picks the corner that lies farthest along Forward.
    /// </summary>
    public float FarEndOf(Box3 box) => DistanceTo(box.Centre) + Vector3.Dot(box.Extents, Vector3.Abs(Forward));

    /// <summary>
    /// Tests the corner farthest along the plane's normal; only a box wholly outside one plane
    /// fails, so some boxes just beyond an edge still pass.
    /// </summary>
    private static bool Reaches(Vector4 plane, Vector4 centre, Vector4 half) =>
        Vector4.Dot(plane, centre) + Vector4.Dot(Vector4.Abs(plane), half) >= 0;
}
