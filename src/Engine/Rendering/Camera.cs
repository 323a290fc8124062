using System.Numerics;

namespace Brenvale.Engine;

/// <summary>
/// Looks at the scene along its object's forward axis. Screen points are pixels from the lower left; viewport points run
/// 0 to 1; both carry the distance in front of the camera as z.
/// </summary>
public sealed class Camera : Component
{
    private const string MainName = "Main Camera";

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

    /// <summary>False for a camera that shows canvases alone, with the models and effects in them.</summary>
    public bool SeesScene = true;

    /// <summary>
    /// Shows a copy of the last picture while the scene stands still. Only for a camera that clears the whole window, and whose
    /// meshes keep their vertices.
    /// </summary>
    public bool CachesStillScene;

    /// <summary>Draws into this texture instead of the window.</summary>
    public RenderTexture? Target;

    /// <summary>The camera of the object "Main Camera".</summary>
    public static Camera? Main
    {
        get
        {
            foreach (var camera in Painter.Current.Cameras)
            {
                if (camera.Name == MainName) return camera;
            }

            return App.Current.World.Find(MainName)?.Get<Camera>();
        }
    }

    public float Aspect => PixelWidth / Math.Max(PixelHeight, 1);

    public float PixelWidth => TargetSize.X * Viewport.Width;

    public float PixelHeight => TargetSize.Y * Viewport.Height;

    /// <summary>Width and height in pixels of what it draws into.</summary>
    public Vector2 TargetSize => Target.OrNone() is { } target
        ? new Vector2(target.Width, target.Height)
        : new Vector2(App.Current.Screen.Width, App.Current.Screen.Height);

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
        (point.X / TargetSize.X - Viewport.Min.X) / Viewport.Width,
        (point.Y / TargetSize.Y - Viewport.Min.Y) / Viewport.Height,
        point.Z);

    public Vector3 ViewportToScreen(Vector3 point) => new(
        (Viewport.Min.X + point.X * Viewport.Width) * TargetSize.X,
        (Viewport.Min.Y + point.Y * Viewport.Height) * TargetSize.Y,
        point.Z);

    /// <summary>The line of sight through a screen point, from the near plane on.</summary>
    public Ray ScreenRay(Vector2 point)
    {
        var viewport = ScreenToViewport(new Vector3(point, 0));
        var near = ViewportToWorld(viewport with { Z = Near });
        var far = ViewportToWorld(viewport with { Z = Near + 1 });
        return new Ray(near, Vector3.Normalize(far - near));
    }

    /// <summary>Draws once now, wherever in the frame that is, and whether the camera is enabled or not.</summary>
    public void Draw() => Painter.Current.Draw(this);

    /// <summary>
    /// Draws once into a picture of its own: the background is left out, and everything stays as it was. The window shows
    /// nothing of it.
    /// </summary>
    public Texture TakePicture(int width, int height)
    {
        var (target, clear, background) = (Target, Clear, Background);
        var picture = new RenderTexture(width, height) { IsSmooth = Quality.Current.AntiAliasing > 1 };
        (Target, Clear, Background) = (picture, ClearMode.Color, Color.Clear);
        try
        {
            Draw();
            return picture.Read();
        }
        finally
        {
            (Target, Clear, Background) = (target, clear, background);
            picture.Destroy();
        }
    }

    protected internal override void OnEnabled() => Painter.Current.Cameras.Add(this);

    protected internal override void OnDisabled() => Painter.Current.Cameras.Remove(this);

    /// <summary>How many pixels one unit of the world covers at this place.</summary>
    internal float PixelsAt(Vector3 world)
    {
        var distance = Vector3.Dot(world - Owner.Position, Owner.Forward);
        return PixelHeight / (HalfSizeAt(MathF.Max(distance, Near)).Y * 2);
    }

    private Vector2 HalfSizeAt(float distance)
    {
        var height = IsOrthographic ? OrthographicSize : MathF.Tan(FieldOfView / 2 * Angles.ToRadians) * MathF.Abs(distance);
        if (height == 0) height = 1e-6f;
        return new Vector2(height * Aspect, height);
    }
}
