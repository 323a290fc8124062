/*
 * Builds the measured scene from engine objects and runs it frame by frame in a window, as the
 * counterpart of the bare loop. Models, places, colours and pictures come from MeasuredScene, so a
 * change to the scene belongs there. The constructor makes the application, then its window, then
 * the scene; Dispose closes the window before the application.
 */
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Benchmarks.Window;

/// <summary>The measured scene as the game would have it: objects, a camera, light with shadows, images in a canvas.</summary>
internal sealed class EngineLoop : IDisposable
{
    private readonly App app;
    private readonly WindowHost window;

    public EngineLoop(int width, int height)
    {
        app = new App(new AppOptions { Width = width, Height = height });
        // A target of 10,000 frames a second allows a tenth of a millisecond a frame, so that
        // waiting hardly counts in the clock time.
        app.Clock.TargetFrameRate = 10_000;
        window = new WindowHost(app);
        var eye = new SceneObject("Main Camera") { LocalPosition = new Vector3(0, 14, -24) }.Add<Camera>();
        eye.Owner.LookAt(Vector3.Zero);
        eye.FieldOfView = 40;
        new SceneObject("Sun") { LocalAngles = new Vector3(50, 30, 0) }.Add<Light>();
        for (var i = 0; i < MeasuredScene.Models; i++) AddModel(i);
        AddPictures();
    }

    public void RunFrame() => window.RunFrame();

    public void Dispose()
    {
        window.Dispose();
        app.Dispose();
    }

    private static void AddModel(int index)
    {
        var renderer = new SceneObject("Model") { LocalPosition = MeasuredScene.PlaceOfModel(index) }.Add<MeshRenderer>();
        renderer.Mesh = MeasuredScene.Model(index);
        renderer.SharedMaterial = new Material("Lit") { Color = MeasuredScene.ColorOf(index) };
    }

    private static void AddPictures()
    {
        var canvas = new SceneObject("Canvas").Add<Canvas>();
        var sprite = new Sprite(new Texture(64, 64, MeasuredScene.Checkers(64)));
        for (var i = 0; i < MeasuredScene.Pictures; i++)
        {
            var image = new SceneObject("Picture", canvas.Owner).Add<Image>();
            image.Sprite = sprite;
            var area = MeasuredScene.PlaceOfPicture(i);
            // With both anchors at zero the position counts from one corner of the canvas and not
            // from its middle.
            image.Rect!.AnchorMin = image.Rect.AnchorMax = Vector2.Zero;
            image.Rect.Size = area.Size;
            image.Rect.AnchoredPosition = area.Centre;
        }
    }
}
