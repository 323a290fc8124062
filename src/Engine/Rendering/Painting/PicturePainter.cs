/*
 * Draws one quad that covers the whole viewport for backgrounds, copies and effects, and clears
 * targets. Start remembers the camera's target and viewport; a Copy without a destination, and
 * Finish, rely on them, so Start comes first for each camera. Finish then passes the camera's
 * picture through its running effects, using borrowed textures in between.
 */
using System.Numerics;

namespace Brenvale.Engine;

/// <summary>Full-screen passes: clears, backgrounds, blits through materials and screen effects.</summary>
internal sealed class PicturePainter
{
    /// <summary>
    /// The identity matrix: the quad's corners are already in clip space, from -1 to 1.
    /// </summary>
    private static readonly Vector4[] NoCamera = [Vector4.UnitX, Vector4.UnitY, Vector4.UnitZ, Vector4.UnitW];
    private readonly Painter painter;
    private readonly GpuStore gpu;
    private readonly Material sky = new("Hidden/Sky");
    private readonly List<ScreenEffect> effects = [];
    private readonly uint quad;
    /// <summary>
    /// Null stands for the window, which is target 0.
    /// </summary>
    private RenderTexture? cameraTarget;
    private PixelBox cameraViewport;

    public PicturePainter(Painter painter, GpuStore gpu)
    {
        (this.painter, this.gpu) = (painter, gpu);
        // Four corners and six indices, written once and used for every pass. The top edge has v =
        // 0.
        quad = gpu.Device.CreateStream(4, 6);
        ReadOnlySpan<FlatVertex> corners =
        [
            new(new Vector3(-1, -1, 0), new Vector2(0, 1), uint.MaxValue),
            new(new Vector3(-1, 1, 0), new Vector2(0, 0), uint.MaxValue),
            new(new Vector3(1, 1, 0), new Vector2(1, 0), uint.MaxValue),
            new(new Vector3(1, -1, 0), new Vector2(1, 1), uint.MaxValue),
        ];
        gpu.Device.UpdateStream(quad, corners, [0, 1, 2, 0, 2, 3]);
    }

    /// <summary>Turns to a camera's target and clears it as the camera wants. With a part, only that is cleared and drawn to.</summary>
    public void Start(in CameraView view, PixelBox? part = null)
    {
        var camera = view.Camera;
        (cameraTarget, cameraViewport) = (camera.Target.OrNone(), view.Viewport);
        // The viewport is narrowed to the part for clearing, then set back to the whole, so that
        // what is drawn keeps its place and size; the clip alone holds drawing to the part. The
        // sky comes after the clip for the same reason.
        UseCameraTarget(part);
        if (camera.Clear != ClearMode.Nothing) Clear(camera);
        if (part is not null) UseCameraTarget();
        gpu.Device.Clip(part);
        if (camera.Clear is ClearMode.Sky or ClearMode.Table) DrawSky(view);
    }

    /// <summary>Turns to a camera's target and fills it with a picture of what the camera sees.</summary>
    public void Start(in CameraView view, Texture picture)
    {
        (cameraTarget, cameraViewport) = (view.Camera.Target.OrNone(), view.Viewport);
        // The null destination leads to the target remembered just above, so the fields must be
        // set first.
        painter.Copy(picture, null);
    }

    /// <summary>Runs the camera's screen effects, each on what the one before it made.</summary>
    public void Finish(in CameraView view)
    {
        effects.Clear();
        foreach (var component in view.Camera.Owner.ComponentList)
        {
            if (component is ScreenEffect { IsRunning: true } effect) effects.Add(effect);
        }

        // Without effects the picture is already where it belongs, and no copy is made.
        if (effects.Count == 0) return;
        // Effects can't read the target they draw to, so the first one reads a copy of the
        // viewport.
        var source = RenderTexture.Borrow(cameraViewport.Width, cameraViewport.Height);
        gpu.CopyTarget(cameraTarget is null ? 0 : gpu.FindTarget(cameraTarget), cameraViewport, gpu.FindTarget(source));
        for (var i = 0; i < effects.Count; i++)
        {
            // The last effect gets null, which Copy takes as the camera's target. With two
            // effects, the first draws from the copy to a second texture, and the second from
            // there to the camera.
            var destination = i + 1 < effects.Count ? RenderTexture.Borrow(source.Width, source.Height) : null;
            effects[i].Draw(source, destination);
            // Each source goes back as soon as it has been read. After the last effect the source
            // becomes null, but the loop ends there.
            source.GiveBack();
            source = destination!;
        }
    }

    public void Copy(Texture? source, RenderTexture? destination, Material material, int pass)
    {
        if (destination is null) UseCameraTarget();
        else gpu.Device.UseTarget(gpu.FindTarget(destination), AllOf(destination));
        DrawQuad(painter.LookOf(material), source, pass);
    }

    /// <summary>
    /// Leaves the device turned to this picture, so later drawing elsewhere must choose its target
    /// again.
    /// </summary>
    public void Clear(RenderTexture picture, Color color)
    {
        gpu.Device.UseTarget(gpu.FindTarget(picture), AllOf(picture));
        gpu.Clear(color.ToVector());
    }

    public void ClearWindow()
    {
        var screen = App.Current.Screen;
        gpu.Device.UseTarget(0, new PixelBox(0, 0, screen.Width, screen.Height));
        // Opaque black: zero for the colours, one for alpha.
        gpu.Clear(Vector4.UnitW);
    }

    /// <summary>
    /// In real pixels: a picture 100 wide with a fineness of 2 gives a box 200 wide.
    /// </summary>
    private static PixelBox AllOf(RenderTexture picture) => new(0, 0, picture.Width * picture.Fineness, picture.Height * picture.Fineness);

    private void Clear(Camera camera)
    {
        var color = camera.Background;
        // Colours are multiplied by alpha, so red 1 at alpha 0.5 clears to 0.5. Other modes pass
        // no colour; for the sky and the table, DrawSky paints the background afterwards.
        gpu.Clear(camera.Clear == ClearMode.Color
            ? new Vector4(color.R * color.A, color.G * color.A, color.B * color.A, color.A)
            : null);
    }

    private void UseCameraTarget(PixelBox? part = null) =>
        gpu.Device.UseTarget(cameraTarget is null ? 0 : gpu.FindTarget(cameraTarget), part ?? cameraViewport);

    private void DrawSky(in CameraView view)
    {
        var around = Ambience.Current;
        var camera = view.Camera;
        // A camera without perspective looks one way only; it gets the background that a long lens would show.
        var half = camera.IsOrthographic ? 0.25f : MathF.Tan(camera.FieldOfView / 2 * Angles.ToRadians);
        sky.Set("_Forward", new Vector4(view.Forward, 0));
        // Right and Up are scaled to half the picture's size at distance 1. A field of view of 60
        // degrees gives an Up of about 0.577, and an aspect of 2 a Right of about 1.155.
        sky.Set("_Right", new Vector4(camera.Owner.Right * half * camera.Aspect, 0));
        sky.Set("_Up", new Vector4(camera.Owner.Up * half, 0));
        sky.Set("_Top", around.BackgroundTop);
        sky.Set("_Horizon", around.BackgroundHorizon);
        sky.Set("_Table", around.BackgroundTable);
        DrawQuad(painter.LookOf(sky), null, 0);
    }

    private void DrawQuad(UniformBlock look, Texture? source, int pass)
    {
        var program = gpu.Find(look.Source!, VertexKind.Flat, pass);
        gpu.Device.UseProgram(program.Id);
        gpu.Device.SetValues(program.Camera, NoCamera);
        look.Apply(gpu, program, source);
        // A look that isn't laid over replaces what is there instead of blending with it.
        gpu.Device.UseState(look.Source!.IsLaidOver ? DrawState.Blend : DrawState.None);
        gpu.Draw(quad, 0, 6);
    }
}
