using System.Numerics;

namespace Brenvale.Engine.Tests.Rendering;

/// <summary>An application with a noting graphics card, a camera over an empty table and a canvas.</summary>
public sealed class Table : IDisposable
{
    public Table()
    {
        App = new App(new AppOptions { Width = 720, Height = 1280, Debug = true });
        App.Log.ThrowsErrors = true;
        Painter.Current.UseDevice(Device);
        Camera = new SceneObject("Main Camera") { LocalPosition = new Vector3(0, 0, -10) }.Add<Camera>();
        Camera.Clear = ClearMode.Color;
        Canvas = new SceneObject("Canvas").Add<Canvas>();
    }

    public App App { get; }

    public SketchDevice Device { get; } = new();

    public Camera Camera { get; }

    public Canvas Canvas { get; }

    /// <summary>Puts a cube into the scene, or into a canvas.</summary>
    public static MeshRenderer AddCube(float x, float z = 0, SceneObject? parent = null, Material? material = null)
    {
        var renderer = new SceneObject("Cube", parent) { LocalPosition = new Vector3(x, 0, z) }.Add<MeshRenderer>();
        renderer.Mesh = Shapes.Box(Vector3.One);
        renderer.SharedMaterial = material ?? new Material("Lit");
        return renderer;
    }

    /// <summary>Puts a picture into the canvas whose texture begins with this byte.</summary>
    public Image AddPicture(Texture texture, float x, float y, float size = 50, SceneObject? parent = null)
    {
        var image = new SceneObject("Picture", parent ?? Canvas.Owner).Add<Image>();
        image.Sprite = new Sprite(texture);
        image.Rect!.Size = new Vector2(size);
        image.Rect.AnchoredPosition = new Vector2(x, y);
        return image;
    }

    public static Texture NewTexture(byte first) => new(1, 1, [first, 0, 0, 255]);

    /// <summary>Runs a frame and tells what it drew into the window.</summary>
    public string Draw()
    {
        App.Step(1f / 60);
        return Device.Summary;
    }

    public void Dispose() => App.Dispose();
}
