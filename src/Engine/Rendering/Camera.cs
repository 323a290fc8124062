using System.Numerics;

namespace Brenvale.Engine;

/// <summary>
/// Looks at the scene along its object's forward axis. Screen points are pixels from the lower left; viewport points run
/// 0 to 1; both carry the distance in front of the camera as z.
/// </summary>
public sealed class Camera : Component
{
    public bool IsOrthographic;

    /// <summary>Vertical angle in degrees.</summary>
    public float FieldOfView = 60;

    /// <summary>Half the height of what an orthographic camera sees.</summary>
    public float OrthographicSize = 5;

    public float Near = 0.3f;
    public float Far = 1000;

    /// <summary>Cameras draw in this order.</summary>
    public float Depth;

    /// <summary>The part of the target that is drawn to, 0 to 1.</summary>
    public Box2 Viewport = new(0, 0, 1, 1);

    public ClearMode Clear = ClearMode.Sky;
    public Color Background = new(0.19f, 0.3f, 0.47f, 0);

    /// <summary>Bits of the layers that are drawn.</summary>
    public int Mask = Layers.All;

    /// <summary>False for a camera that shows nothing but canvases.</summary>
    public bool ShowsScene = true;

    /// <summary>Draws into this texture instead of the window.</summary>
    public RenderTexture? Target;

    /// <summary>The active camera of the object "Main Camera".</summary>
    public static Camera? Main => App.Current.World.Find("Main Camera")?.Get<Camera>();

    public float Aspect => PixelWidth / Math.Max(PixelHeight, 1);

    public float PixelWidth => (Target?.Width ?? App.Current.Screen.Width) * Viewport.Width;

    public float PixelHeight => (Target?.Height ?? App.Current.Screen.Height) * Viewport.Height;

    /// <summary>World to camera space: x right, y up, z forward.</summary>
    public Matrix4x4 View
    {
        get
        {
            var turn = Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(Owner.Rotation));
            return Matrix4x4.CreateTranslation(-Owner.Position) * turn;
        }
    }

    public Matrix4x4 Projection => IsOrthographic
        ? Matrix4x4.CreateOrthographicLeftHanded(OrthographicSize * 2 * Aspect, OrthographicSize * 2, Near, Far)
        : Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(FieldOfView * Angles.ToRadians, Aspect, Near, Far);

    public Vector3 WorldToViewport(Vector3 world)
    {
        var seen = Vector3.Transform(world, View);
        var half = HalfSizeAt(seen.Z);
        return new Vector3(0.5f + seen.X / (half.X * 2), 0.5f + seen.Y / (half.Y * 2), seen.Z);
    }

    public Vector3 ViewportToWorld(Vector3 point)
    {
        var half = HalfSizeAt(point.Z);
        var seen = new Vector3((point.X - 0.5f) * 2 * half.X, (point.Y - 0.5f) * 2 * half.Y, point.Z);
        return Owner.Position + Vector3.Transform(seen, Owner.Rotation);
    }

    public Vector3 WorldToScreen(Vector3 world) => ViewportToScreen(WorldToViewport(world));

    public Vector3 ScreenToWorld(Vector3 point) => ViewportToWorld(ScreenToViewport(point));

    public Vector3 ScreenToViewport(Vector3 point) => new(
        (point.X / TargetWidth - Viewport.Min.X) / Viewport.Width,
        (point.Y / TargetHeight - Viewport.Min.Y) / Viewport.Height,
        point.Z);

    public Vector3 ViewportToScreen(Vector3 point) => new(
        (Viewport.Min.X + point.X * Viewport.Width) * TargetWidth,
        (Viewport.Min.Y + point.Y * Viewport.Height) * TargetHeight,
        point.Z);

    /// <summary>The line of sight through a screen point, from the near plane on.</summary>
    public Ray ScreenRay(Vector2 point)
    {
        var viewport = ScreenToViewport(new Vector3(point, 0));
        var near = ViewportToWorld(viewport with { Z = Near });
        var far = ViewportToWorld(viewport with { Z = Near + 1 });
        return new Ray(near, Vector3.Normalize(far - near));
    }

    private float TargetWidth => Target?.Width ?? App.Current.Screen.Width;

    private float TargetHeight => Target?.Height ?? App.Current.Screen.Height;

    private Vector2 HalfSizeAt(float distance)
    {
        var height = IsOrthographic ? OrthographicSize : MathF.Tan(FieldOfView / 2 * Angles.ToRadians) * MathF.Abs(distance);
        if (height == 0) height = 1e-6f;
        return new Vector2(height * Aspect, height);
    }
}
