/*
 * Checks when a frame counts as complete while pictures, models or letters are still on their way,
 * and what is drawn until then. Tests that set SkipsIncompleteFrames expect an empty summary as
 * long as IsIncomplete holds. ShowBrick brings a picture from a packed sheet to the screen,
 * DrawUntilShown gathers the model strokes up to the first complete frame, and DrawLetters returns
 * the pixels of a text. Loading may take several frames, so these helpers draw repeatedly instead
 * of expecting a result at once.
 */
using System.IO.Compression;
using System.Numerics;

namespace Brenvale.Engine.Tests.Rendering;

public sealed class IncompleteFrameTests : IDisposable
{
    /// <summary>
    /// Fills the whole sheet, and the summary names a texture by it: "7x2" is the brick, while
    /// "1x2" would be the texture that the picture had at first.
    /// </summary>
    private const byte FirstByte = 7;
    private const int Side = 400;
    private readonly Table table = new();

    public void Dispose() => table.Dispose();

    /// <summary>The window would otherwise show a white area until the picture is there.</summary>
    [Fact]
    public void AFrameCountsAsCompleteOnlyWithAllItsPictures()
    {
        ShowBrick();
        Assert.Equal($"{FirstByte}x2", table.Device.Summary);
    }

    /// <summary>Beside an upright column, a wide window shows nothing larger.</summary>
    [Fact]
    public void PicturesAreAsFineAsTheWindowNeedsThem()
    {
        ShowBrick();
        // The height limits the column: 2560x1280 is as high as 720x1280 and gets the same scale,
        // although it is much wider.
        foreach (var (width, height, scale) in new[] { (720, 1280, 1), (1440, 2560, 2), (2560, 1280, 1), (480, 800, 0.75) })
        {
            table.App.Screen.Resize(width, height);
            table.App.RunUntil(() => table.Draw() != "" && !Painter.Current.IsIncomplete);
            // Four bytes for each pixel: 640,000 at scale 1, 2,560,000 at scale 2 and 360,000 at
            // 0.75, where a side has 300 pixels.
            Assert.Equal(Side * scale * Side * scale * 4, table.Device.LastPixels.Length);
        }
    }

    /// <summary>Where the processor draws, the next frame would have to wait for it.</summary>
    [Fact]
    public void NothingIsDrawnThatNobodySees()
    {
        Painter.Current.SkipsIncompleteFrames = true;
        table.AddPicture(Table.NewTexture(1), 0, 0);
        Painter.Current.HideFrames(1);
        // The parts of a tuple are worked out from left to right, so the flag is read after the
        // frame was drawn.
        Assert.Equal(("", true), (table.Draw(), Painter.Current.IsIncomplete));
        Assert.Equal(("1x2", false), (table.Draw(), Painter.Current.IsIncomplete));
    }

    /// <summary>A still scene is kept as a picture, and so are its shadows.</summary>
    [Fact]
    public void AModelThatIsReadLaterIsNotMissingFromWhatTheSceneKeeps()
    {
        using var gate = new ManualResetEventSlim();
        var cube = Table.AddCube(0);
        // Reading waits for the gate, which keeps the model missing for as long as the test wants.
        // The limit of a minute ends the wait even if a check fails before the gate is opened.
        var data = new MeshData(1, () => gate.Wait(TimeSpan.FromMinutes(1)) ? [default] : []);
        cube.Mesh = new Mesh(data, 0, cube.Mesh!.Parts, cube.Mesh.Bounds);
        new SceneObject("Sun").Add<Light>().ForcesShadows = true;
        table.Camera.CachesStillScene = true;
        Painter.Current.SkipsIncompleteFrames = true;
        table.AddPicture(Table.NewTexture(1), 0, 0);
        for (var frame = 0; frame < 4; frame++)
        {
            Assert.Empty(table.Draw());
            Assert.True(Painter.Current.IsIncomplete);
        }

        gate.Set();
        var strokes = DrawUntilShown().SelectMany(frame => frame).ToList();
        // Exactly one stroke of the model may go into a picture. None would mean that the picture
        // was kept without the model, and more that it was drawn again.
        Assert.Single(strokes, stroke => stroke.Target != 0);
        Assert.Contains(strokes, stroke => stroke.Target == 0);
    }

    /// <summary>All at once, a large model would stop the game where the processor draws.</summary>
    [Fact]
    public void TheFirstPictureOfASceneIsDrawnOverSeveralFramesBeforeItIsSeen()
    {
        const int cubes = 12;
        // The cubes stand in a column, with their places from -5.5 to 5.5.
        for (var i = 0; i < cubes; i++) Table.AddCube(0).Owner.LocalPosition = new Vector3(0, i - cubes / 2f + 0.5f, 0);
        table.Camera.CachesStillScene = Painter.Current.SkipsIncompleteFrames = true;
        Painter.Current.HideFrames(1);
        table.Draw();

        var frames = DrawUntilShown();
        // No frame may draw more than six of the twelve cubes. Together the frames draw at least
        // twelve and at most twenty-four, so the work is spread out but not repeated without end.
        Assert.InRange(frames.Max(frame => frame.Count), 1, cubes / 2);
        Assert.InRange(frames.Sum(frame => frame.Count), cubes, cubes * 2);
        // The frame that is shown draws no model, since it uses the picture that the frames before
        // it have filled.
        Assert.Empty(frames[^1]);
    }

    [Fact]
    public void ASceneInWhichSomethingMovesIsSeenAtOnce()
    {
        var cube = Table.AddCube(0);
        table.Camera.CachesStillScene = Painter.Current.SkipsIncompleteFrames = true;
        Painter.Current.HideFrames(1);
        for (var frame = 0; frame < 3; frame++)
        {
            // The cube moves before each frame, so the scene is never still and waiting for a kept
            // picture would hide it for good.
            cube.Owner.LocalPosition += new Vector3(0.1f, 0, 0);
            table.Draw();
        }

        Assert.Equal(("m", false), (table.Device.Summary, Painter.Current.IsIncomplete));
    }

    /// <summary>Several threads draw them into one texture.</summary>
    [Fact]
    public void ManyNewLettersAreShownOnceAllAreDrawn()
    {
        var atOnce = DrawLetters(skipsIncompleteFrames: false);
        // Without this, two empty textures would pass as equal.
        Assert.Contains(byte.MaxValue, atOnce);
        Assert.Equal(atOnce, DrawLetters(skipsIncompleteFrames: true));
    }

    private void ShowBrick()
    {
        var bundle = new MemoryStream();
        BundleFile.Write(bundle, [("walls.sheet", WriteSheet())]);
        Bundle.Open(bundle.ToArray(), "walls");
        Painter.Current.SkipsIncompleteFrames = true;
        table.AddPicture(Table.NewTexture(1), 0, 0).Sprite = Resources.Load<Sprite>("walls/Brick");
        table.App.RunUntil(() => table.Draw() != "" && !Painter.Current.IsIncomplete);
    }

    /// <summary>The models that each frame drew, up to the first one that is shown.</summary>
    private List<List<Stroke>> DrawUntilShown()
    {
        var frames = new List<List<Stroke>>();
        SpinWait.SpinUntil(
            () =>
            {
                table.Draw();
                // The strokes are added before the flag is checked, so the last list belongs to
                // the frame that is shown. If the minute runs out, the last frame is still an
                // incomplete one.
                frames.Add([.. table.Device.Strokes.Where(stroke => stroke.IsModel)]);
                return !Painter.Current.IsIncomplete;
            },
            TimeSpan.FromMinutes(1));
        return frames;
    }

    private static byte[] DrawLetters(bool skipsIncompleteFrames)
    {
        // Each call has a table of its own, so the second run can't find letters that the first
        // has drawn.
        using var table = new Table();
        Painter.Current.SkipsIncompleteFrames = skipsIncompleteFrames;
        var text = new SceneObject("Text", table.Canvas.Owner).Add<Text>();
        (text.Text, text.FontSize) = (string.Concat(Enumerable.Range('!', '~' - '!').Select(letter => (char)letter)), 60);
        (text.Rect!.Size, text.Outline) = (new Vector2(700, 1200), new TextOutline { Width = 6 });
        table.App.RunUntil(() => table.Draw() != "" && !Painter.Current.IsIncomplete);
        return table.Device.LastPixels;
    }

    private static byte[] WriteSheet()
    {
        // One block for each scale, while the index below keeps the size at scale 1.
        var blocks = PictureScales.All.Select(scale => Deflate((int)(Side * scale))).ToArray();
        var file = new MemoryStream();
        SheetIndex.Write(file, [new("Brick", 0, new Box2(0, 0, Side, Side), Vector2.Zero, Vector4.Zero)], [(Side, Side, blocks)]);
        return file.ToArray();
    }

    private static byte[] Deflate(int side)
    {
        var packed = new MemoryStream();
        // The stream has to be closed before the bytes are taken, because it writes its last block
        // only then.
        using (var deflate = new DeflateStream(packed, CompressionLevel.Fastest))
            deflate.Write([.. Enumerable.Repeat(FirstByte, side * side * 4)]);
        return packed.ToArray();
    }
}
