namespace Brenvale.Engine;

/// <summary>
/// Draws every frame: each camera in the order of its depth, and with it the canvases that are seen through it. Works the same
/// without a window, where nothing comes of it.
/// </summary>
public sealed class Painter : AppPart
{
    private const int DotSize = 32;
    private readonly List<Camera> order = [];
    private readonly LightRig rig = new();
    private readonly Material plainSolid = new(Shaders.Lit);
    private readonly Material plainFlat = new(Shaders.Flat);
    private GpuStore gpu = null!;
    private ScenePainter scene = null!;
    private StillScenePainter stillScene = null!;
    private CanvasPainter canvases = null!;
    private PicturePainter pictures = null!;
    private Sprite? softDot;
    private bool isDrawingFrame;
    private int framesToHide;

    public static Painter Current => App.Current.Get<Painter>();

    /// <summary>Draws only every n-th frame, for hosts whose pictures cost more than they are worth.</summary>
    public int FrameInterval { get; set; } = 1;

    /// <summary>False in the frames that <see cref="FrameInterval"/> leaves out.</summary>
    public bool DrawsThisFrame => App.Clock.Frame % FrameInterval == 0;

    /// <summary>
    /// Doesn't wait for pictures and models that are still being read. A frame that needs one is then <see cref="IsIncomplete"/>, and the
    /// window keeps the frame before for that long, so that the game goes on meanwhile and nothing is seen half drawn.
    /// </summary>
    public bool SkipsIncompleteFrames { get; set; }

    /// <summary>True when the latest frame lacks a picture or a model, or is hidden, and should not be shown.</summary>
    public bool IsIncomplete => gpu.HasGaps;

    /// <summary>What particles look like that have no picture.</summary>
    internal Sprite SoftDot => softDot ??= new Sprite(new Texture(DotSize, DotSize, PixelMath.SoftDot(DotSize)));

    internal Shaders Shaders { get; private set; } = null!;

    internal RendererList Renderers { get; } = new();

    internal List<Light> Lights { get; } = [];

    internal List<Camera> Cameras { get; } = [];

    /// <summary>Draws with this device from now on, and ends with it.</summary>
    public void UseDevice(IGraphicsDevice device)
    {
        gpu?.Dispose();
        gpu = new GpuStore(device);
        App.Get<AssetStore>().IsShown = device is not NullDevice { TakesPixels: false };
        var solids = new SolidPainter(gpu);
        var flats = new FlatPainter(gpu, solids);
        pictures = new PicturePainter(this, gpu);
        scene = new ScenePainter(this, gpu, solids, flats, pictures);
        stillScene = new StillScenePainter(scene, pictures, gpu);
        canvases = new CanvasPainter(this, flats);
    }

    /// <summary>Keeps the frame before in the window for some frames, in which something takes the place of something else.</summary>
    public void HideFrames(int count) => framesToHide = Math.Max(framesToHide, count);

    /// <summary>
    /// Draws a picture over the whole of another one, through a material if one is given; null is the target of the camera
    /// that is being drawn, or the window.
    /// </summary>
    public void Copy(Texture? source, RenderTexture? destination, Material? material = null, int pass = 0) =>
        pictures.Copy(source, destination, material ?? plainFlat, pass);

    /// <summary>Makes a picture empty and transparent.</summary>
    public void Clear(RenderTexture picture) => pictures.Clear(picture, Color.Clear);

    /// <summary>What is in the window now.</summary>
    public Texture ReadWindow()
    {
        var (width, height) = (App.Screen.Width, App.Screen.Height);
        return new Texture(width, height, gpu.Device.ReadWindow(width, height));
    }

    internal void Draw(Camera camera)
    {
        if (!isDrawingFrame) Begin();
        var view = new CameraView(camera);
        if (view.Viewport.Width <= 0 || view.Viewport.Height <= 0) return;
        App.World.TellWatchers(camera);
        var screen = App.Get<ScreenOrder>();
        var isOnScreen = isDrawingFrame && camera.Target == null;
        if (isOnScreen && camera.SeesScene && screen.HidesScene) return;

        // Cameras may keep what they draw into a picture.
        gpu.AllowsGaps = SkipsIncompleteFrames && isOnScreen;
        rig.Begin(view, Ambience.Current, App.Clock.GameTime);
        if (camera.SeesScene) DrawScene(view);
        else pictures.Start(view);
        canvases.Draw(view, camera == UiCamera.Current ? screen.SeenItems : screen.Items);
        pictures.Finish(view);
        gpu.AllowsGaps = false;
    }

    internal Texture Read(RenderTexture picture)
    {
        var scale = picture.Fineness;
        var (width, height) = (picture.Width * scale, picture.Height * scale);
        var pixels = new byte[width * height * 4];
        gpu.Device.ReadTexture(gpu.Find(picture), width, height, pixels);
        if (scale > 1) pixels = PixelMath.Halve(pixels, width, height);
        PixelMath.Flip(pixels, picture.Width);
        PixelMath.Unpremultiply(pixels);
        return new Texture(picture.Width, picture.Height, pixels);
    }

    internal UniformBlock LookOf(Renderer renderer, int part)
    {
        var isSolid = renderer is SolidRenderer;
        var material = renderer.MaterialOf(part) ?? (isSolid ? plainSolid : plainFlat);
        var look = renderer.Values is null ? material.Block : renderer.OwnBlock(part);
        look.Refresh(Shaders, material, renderer.Values, isSolid);
        return look;
    }

    internal UniformBlock LookOf(Material? material)
    {
        var used = material.OrNone() ?? plainFlat;
        used.Block.Refresh(Shaders, used, null, isSolid: false);
        return used.Block;
    }

    protected override void OnStart()
    {
        Shaders = App.Get<Shaders>();
        App.Get<ScreenOrder>();
        UseDevice(new NullDevice());
        App.Each(FramePhase.Draw, DrawFrame);
    }

    protected override void OnStop() => gpu.Dispose();

    private void DrawScene(in CameraView view)
    {
        scene.Prepare(view, rig);
        if (view.Camera.CachesStillScene && view.Camera.Target == null) stillScene.Draw(view, rig);
        else scene.Draw(view, rig);
    }

    private void Begin()
    {
        gpu.DeleteDiscarded();
        gpu.Device.BeginFrame();
    }

    private void DrawFrame()
    {
        if (!DrawsThisFrame) return;
        Begin();
        isDrawingFrame = true;
        gpu.BeginFrame(isHidden: SkipsIncompleteFrames && framesToHide > 0);
        framesToHide = Math.Max(framesToHide - 1, 0);
        order.Clear();
        foreach (var camera in Cameras) Insert(camera);
        // Not every camera paints a background, and nothing of the frame before may shine through.
        if (!IsIncomplete) pictures.ClearWindow();
        foreach (var camera in order) Draw(camera);
        isDrawingFrame = false;
    }

    // Cameras of the same depth draw in the order in which they were switched on.
    private void Insert(Camera camera)
    {
        var at = order.Count;
        while (at > 0 && order[at - 1].Depth > camera.Depth) at--;
        order.Insert(at, camera);
    }
}
