/*
 * Checks what cameras draw of a scene by reading the strokes that a SketchDevice noted. Each test
 * has its own Table, changes objects, materials or the camera, and runs a frame through
 * Table.Draw. The text it returns has an "m" for each model drawn into the window, and a texture
 * byte with a triangle count for anything else. The device drops its strokes when a frame begins,
 * so assertions see only the latest one, and Shown narrows them to target 0, the window.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Brenvale.Engine.Tests.Rendering;

public sealed class SceneDrawingTests : IDisposable
{
    private readonly Table table = new();

    /// <summary>
    /// The query is lazy and runs again at each use, so it follows the device's list as frames
    /// empty and refill it.
    /// </summary>
    private IEnumerable<Stroke> Shown => table.Device.Strokes.Where(stroke => stroke.Target == 0);

    public void Dispose() => table.Dispose();

    [Fact]
    public void ACameraDrawsWhatItsMaskAndItsViewHold()
    {
        Table.AddCube(0);
        Table.AddCube(0).Owner.Layer = Layers.Find("Logo");
        Table.AddCube(0, -30);
        Table.AddCube(0).Enabled = false;
        // Left are the first cube and the one on the "Logo" layer. The camera stands at z -10 and
        // looks towards greater z, so the cube at z -30 is behind it, and the fourth is switched
        // off.
        Assert.Equal("m m", table.Draw());

        table.Camera.Mask &= ~Layers.Mask("Logo");
        Assert.Equal("m", table.Draw());
    }

    [Fact]
    public void AStillSceneIsCopiedUntilSomethingInItChanges()
    {
        table.Camera.CachesStillScene = true;
        var (cube, other) = (Table.AddCube(0), Table.AddCube(1));
        Action[] changes =
        [
            () => cube.Owner.LocalPosition = Vector3.UnitY,
            () => cube.Material!.Color = new Color(1, 0, 0),
            () => table.Camera.Owner.LocalPosition = new Vector3(0, 0, -12),
            () => table.Camera.Background = new Color(0, 1, 0),
            () => other.Mesh = Shapes.Box(new Vector3(2)),
            () => other.TakesShadows = false,
            () => table.App.Screen.Resize(900, 1280),
        ];
        // Each pass ends with a scene that is only copied, so the next change has to bring the
        // models back.
        foreach (var change in changes)
        {
            change();
            // The tuple runs two frames from left to right, and both draw the two models. The
            // third frame then has no model strokes at all.
            Assert.Equal(("m m", "m m"), (table.Draw(), table.Draw()));
            Assert.DoesNotContain("m", table.Draw());
        }

        // After a texture is set by its name the scene doesn't settle: both models are drawn in
        // four frames running, where the changes above allowed only two.
        other.Material!.Set("_MainTex", Table.NewTexture(1));
        for (var frame = 0; frame < 4; frame++) Assert.Equal("m m", table.Draw());
    }

    [Fact]
    public void OfAStillSceneOnlyWhatLiesAroundAPulsingMarkIsDrawnAgain()
    {
        table.Camera.CachesStillScene = true;
        Table.AddCube(-3);
        Table.AddCube(3, 2);
        Table.AddCube(3, 0, null, new Material("Mark"));
        // The first two frames still draw all three models in full, and only then can the still
        // part be copied.
        Assert.Equal(("m m m", "m m m"), (table.Draw(), table.Draw()));
        for (var frame = 0; frame < 2; frame++)
        {
            table.Draw();
            var models = Shown.Where(stroke => stroke.IsModel).ToList();
            // The cube at x -3 stays in the copied part. The mark at (3, 0) and the cube behind it
            // at (3, 2) are drawn again, each with a clip no wider than 720 / 2 = 360 pixels.
            Assert.Equal(2, models.Count);
            Assert.All(models, model => Assert.InRange(model.Clip!.Value.Width, 1, table.App.Screen.Width / 2));
        }
    }

    [Fact]
    public void ACameraWithoutPerspectiveDrawsNothingBehindItself()
    {
        table.Camera.IsOrthographic = true;
        Table.AddCube(0);
        // This cube lies on the camera's axis, so only its place behind z -10 can keep it out.
        Table.AddCube(0, -30);
        Assert.Equal("m", table.Draw());
    }

    [Fact]
    public void EachEffectOfACameraDrawsWhatTheOneBeforeItHasMade()
    {
        Table.AddCube(0);
        // The three reds tell the effects apart in the strokes.
        foreach (var red in new[] { 0.25f, 0.5f, 0.75f }) table.Camera.Owner.Add<Tint>().Look.Color = new Color(red, 0, 0);
        table.Camera.Owner.GetAll<Tint>().First().Enabled = false;
        table.Draw();
        // Shown would miss the effect that draws into a texture, so the strokes of all targets are
        // taken.
        var effects = table.Device.Strokes.Where(stroke => !stroke.IsModel).ToList();
        // The disabled 0.25 leaves no stroke. 0.5 draws into a texture, and 0.75, the last in the
        // chain, draws into the window.
        Assert.Equal([(0.5f, false), (0.75f, true)], effects.Select(stroke => (stroke.Color.X, stroke.Target == 0)));
        Assert.True(table.Device.Strokes[0].IsModel);
    }

    [Fact]
    public void ChangingOneRenderersMaterialLeavesTheOthersAlone()
    {
        var shared = new Material("Lit") { Name = "Paint" };
        var first = Table.AddCube(-1, 0, null, shared);
        Table.AddCube(1, 1, null, shared);
        // Reading Material gives this renderer a copy of its own, so the red doesn't reach the
        // second cube. From then on SharedMaterial holds that copy, which keeps the name "Paint".
        first.Material!.Color = new Color(1, 0, 0);
        table.Draw();
        Assert.Equal([new Vector4(1, 0, 0, 1), Vector4.One], Shown.Select(stroke => stroke.Color));
        Assert.Equal("Paint", first.SharedMaterial!.Name);

        // Setting the shared material again drops the red copy. Values then colours this one
        // renderer and leaves the material white.
        first.SharedMaterial = shared;
        first.Values = new ShaderValues { Color = new Color(0, 1, 0) };
        table.Draw();
        Assert.Equal([new Vector4(0, 1, 0, 1), Vector4.One], Shown.Select(stroke => stroke.Color));
        Assert.Equal(Color.White, shared.Color);
    }

    /// <summary>Pictures can't wear the shaders of models.</summary>
    [Fact]
    public void WhatHasNoFitShaderIsDrawnWithThePlainOne()
    {
        Table.AddCube(-1);
        var cube = Table.AddCube(1, 0, null, new Material("Nowhere"));
        table.AddPicture(Table.NewTexture(1), 0, 0);
        table.AddPicture(Table.NewTexture(2), 0, 100).Material = new Material("Lit");
        // The unknown shader "Nowhere" ends up with the same program as the "Lit" cube, and the
        // picture that asks for "Lit" with the same one as the plain picture.
        Assert.Equal([0, 0, 1, 1], Drawn());
        cube.Material!.Shader = "Flat";
        // "Flat" is a shader that models can use, so the second cube now has its own and the
        // pictures move on to number 2.
        Assert.Equal([0, 1, 2, 2], Drawn());

        // Renumbers the shaders by their first appearance in the frame, because the device's own
        // numbers depend on the order in which programs were created. For example 5, 5, 2, 2
        // becomes 0, 0, 1, 1.
        IEnumerable<int> Drawn()
        {
            table.Draw();
            var shaders = Shown.Select(stroke => stroke.Shader).ToList();
            return shaders.Select(shader => shaders.Distinct().ToList().IndexOf(shader));
        }
    }

    [Fact]
    public void TheLastMaterialServesAllFurtherPartsOfAModel()
    {
        var cube = Shapes.Box(Vector3.One);
        // The mesh data takes raw bytes, so the corners and indices of the box are viewed as bytes
        // and copied.
        var data = new MeshData([new MeshBytes(
            MemoryMarshal.AsBytes(cube.Vertices).ToArray(), MemoryMarshal.AsBytes(cube.Indices).ToArray())]);
        var model = Table.AddCube(0);
        // The three parts take 12 indices each, which is 4 triangles, and together cover indices 0
        // to 35.
        model.Mesh = new Mesh(data, 0, [new(0, 12), new(12, 12), new(24, 12)], cube.Bounds);
        model.SharedMaterials = [new Material("Lit") { Color = new Color(1, 0, 0) }, new Material("Lit") { Color = new Color(0, 1, 0) }];
        table.Draw();
        // The third part has no material at its own index and is green like the second.
        Assert.Equal([new Vector4(1, 0, 0, 1), new Vector4(0, 1, 0, 1), new Vector4(0, 1, 0, 1)], Shown.Select(stroke => stroke.Color));
    }

    /// <summary>A model's own values lie over those of its material.</summary>
    [Fact]
    public void AChangedColourOrTextureIsSeenInTheNextPicture()
    {
        var cube = Table.AddCube(0);
        // Both elements are evaluated before the loop starts, and the assignment yields the new
        // object. The renderer therefore has its own, still empty, values during the first pass
        // too, where the material's must show through them.
        foreach (var values in (ShaderValues[])[cube.Material!, cube.Values = new ShaderValues()])
        {
            // Read anew in each pass, because the first one leaves the material green.
            var plain = Look();
            values.MainTexture = Table.NewTexture(7);
            Assert.Equal(plain with { Texture = 7 }, Look());
            values.MainTexture = Table.NewTexture(9);
            Assert.Equal(plain with { Texture = 9 }, Look());
            values.Color = new Color(1, 0, 0);
            Assert.Equal((9, new Vector4(1, 0, 0, 1)), Look());
            values.Color = new Color(0, 1, 0);
            values.MainTexture = null;
            // Null takes away only the texture, so the one from before shows again while the
            // colour stays.
            Assert.Equal((plain.Texture, new Vector4(0, 1, 0, 1)), Look());
        }

        (byte Texture, Vector4 Color) Look()
        {
            table.Draw();
            return (Shown.Single().Texture, Shown.Single().Color);
        }
    }

    [Fact]
    public void WhatLightShinesThroughComesLastFromBackToFront()
    {
        Table.AddCube(0, 0, null, new Material("Lit") { Color = new Color(1, 1, 1, 0.5f) });
        Table.AddCube(0, 2, null, new Material("Lit") { Color = new Color(1, 1, 1, 0.4f) });
        Table.AddCube(0, 4);
        var raised = Table.AddCube(0, 6, null, new Material("Lit") { Color = new Color(1, 1, 1, 0.3f) });
        raised.SortingOrder = 1;
        table.Draw();
        // The alphas tell the cubes apart. The opaque one comes first although it stands at z 4,
        // then 0.4 at z 2 before 0.5 at z 0, the farther one first. 0.3 is the farthest at z 6,
        // but its sorting order of 1 puts it after those of order 0.
        Assert.Equal([1, 0.4f, 0.5f, 0.3f], Shown.Select(stroke => stroke.Color.W));
        Assert.True(Shown.Last().State.HasFlag(DrawState.Blend));
    }

    /// <summary>
    /// One negative axis turns the winding of the triangles around, while two cancel each other
    /// out: -1 * -1 * 1 = 1 is only a half turn.
    /// </summary>
    [Theory]
    [InlineData(-1, 1, 1, true)]
    [InlineData(-1, -1, 1, false)]
    [InlineData(1, 1, 1, false)]
    public void MirroredObjectsAreStillSeenFromOutside(float x, float y, float z, bool isMirrored)
    {
        Table.AddCube(0).Owner.LocalScale = new Vector3(x, y, z);
        table.Draw();
        Assert.Equal(isMirrored, Shown.Single().State.HasFlag(DrawState.Mirrored));
    }

    [Fact]
    public void ShadowsAreDrawnAgainOnlyWhenSomethingMoved()
    {
        var light = new SceneObject("Sun") { LocalAngles = new Vector3(50, 30, 0) }.Add<Light>();
        var cube = Table.AddCube(0);
        table.Draw();
        Assert.Contains(table.Device.Strokes, IsShadow);
        // Nothing has moved since the last frame, so no model is drawn into a shadow texture.
        table.Draw();
        Assert.DoesNotContain(table.Device.Strokes, IsShadow);

        cube.Owner.LocalPosition = new Vector3(0.1f, 0, 0);
        table.Draw();
        Assert.Contains(table.Device.Strokes, IsShadow);

        light.CastsShadows = false;
        // The cube moves again here, so the missing shadows must come from the light's setting and
        // not from a still scene.
        cube.Owner.LocalPosition = Vector3.Zero;
        table.Draw();
        Assert.DoesNotContain(table.Device.Strokes, IsShadow);

        // Counts each model drawn into a target other than the window as a shadow.
        static bool IsShadow(Stroke stroke) => stroke.Target != 0 && stroke.IsModel;
    }

    [Fact]
    public void TheStrongestSunIsTheMainLightAndFourOthersAreAddedAtMost()
    {
        Table.AddCube(0);
        foreach (var (intensity, color) in new[] { (0.5f, new Color(1, 0, 0)), (1, new Color(0, 1, 0)), (0.7f, new Color(0, 0, 1)) })
        {
            var sun = new SceneObject("Sun").Add<Light>();
            (sun.Intensity, sun.Color) = (intensity, color);
        }

        table.Draw();
        // The green sun with intensity 1 wins, so the main light's colour is (0, 1, 0). W is
        // blanked as it isn't part of the comparison. Lights[3].W holds the number of further
        // lights, here the two weaker suns.
        Assert.Equal((Vector4.UnitY, 2), (Shown.Single().Light with { W = 0 }, Shown.Single().Lights[3].W));
        for (var i = 0; i < 5; i++) new SceneObject("Lamp").Add<Light>().Kind = LightKind.Point;
        table.Draw();
        // Two suns and five lamps would make seven further lights, but the number stops at four.
        Assert.Equal(4, Shown.Single().Lights[3].W);
    }

    [Fact]
    public void ACameraWithoutAPartOfTheWindowDrawsNothing()
    {
        Table.AddCube(0);
        // The first box has no width and the second no height.
        foreach (var part in (Box2[])[new(0, 0, 0, 1), new(0, 0, 1, 0)])
        {
            table.Camera.Viewport = part;
            Assert.Equal("", table.Draw());
        }
    }

    [Fact]
    public void ACameraThatClearsNothingDrawsOverTheOneBefore()
    {
        Table.AddCube(0);
        table.Draw();
        // Taken as the base, so that the test needn't know how often a frame clears the window.
        var clears = ClearsOfTheWindow();
        // It stands where the main camera does and sees the same cube, which is why the model
        // appears twice.
        var second = new SceneObject("Second") { LocalPosition = new Vector3(0, 0, -10) }.Add<Camera>();
        (second.Depth, second.Clear) = (1, ClearMode.Nothing);
        Assert.Equal("m m", table.Draw());
        Assert.Equal(clears, ClearsOfTheWindow());
        second.Clear = ClearMode.Color;
        table.Draw();
        Assert.Equal(clears + 1, ClearsOfTheWindow());

        // A clear without a colour touches only the depth and isn't counted.
        int ClearsOfTheWindow() => table.Device.Clears.Count(clear => clear.Target == 0 && clear.Color is not null);
    }

    [Fact]
    public void AModelWithoutAMaterialIsDrawnPlain()
    {
        var cube = Table.AddCube(0);
        cube.SharedMaterial = null;
        // Without a shared material there is nothing to copy, so reading Material gives null.
        Assert.Equal((null, null, 0), (cube.SharedMaterial, cube.Material, cube.Materials.Count));
        Assert.Equal("m", table.Draw());
        Assert.Equal(Vector4.One, Shown.Single().Color);
    }

    [Fact]
    public void ALampInACanvasLeavesTheSceneAsItIs()
    {
        Table.AddCube(0);
        table.Draw();
        // Single picks the stroke at once, and that stroke keeps its own array of lights, so later
        // frames don't change this value.
        var before = Lights();
        var lamp = new SceneObject("Lamp", table.Canvas.Owner).Add<Light>();
        lamp.Kind = LightKind.Point;
        table.Draw();
        Assert.Equal(before, Lights());
        // Once out of the canvas, the same lamp lights the scene.
        lamp.Owner.SetParent(null);
        table.Draw();
        Assert.NotEqual(before, Lights());

        // The first value also holds the time, which goes on.
        IEnumerable<Vector4> Lights() => Shown.Single().Lights.Skip(1);
    }

    [Fact]
    public void ObjectsHearOfEachCameraThatIsAboutToDrawThem()
    {
        var watcher = Table.AddCube(0).Owner.Add<Watcher>();
        var second = new SceneObject("Second").Add<Camera>();
        second.Depth = -5;
        var blind = new SceneObject("Blind").Add<Camera>();
        blind.Mask = 0;
        table.Draw();
        // Depth -5 puts the second camera before the main one, and the blind one, with its empty
        // mask, isn't heard of. The camera of the user interface comes last.
        Assert.Equal([second, table.Camera, UiCamera.Current], watcher.Seen);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ATouchMeetsWhatACameraShowsInItsPartOfTheWindow(bool isOrthographic)
    {
        var (camera, place) = (table.Camera, new Vector3(1, 2, 3));
        (camera.IsOrthographic, camera.Viewport) = (isOrthographic, new Box2(0.5f, 0.25f, 0.5f, 0.5f));
        var middle = camera.WorldToScreen(Vector3.Zero);
        // The viewport starts at half the width and is half as wide, so its middle is at 0.75 *
        // 720 = 540. Upwards it is at (0.25 + 0.25) * 1280 = 640. Z is the distance from the
        // camera at z -10.
        Assert.Equal((540, 640, 10), (MathF.Round(middle.X), MathF.Round(middle.Y), MathF.Round(middle.Z)));

        var seen = camera.WorldToScreen(place);
        // Z of the screen point carries the depth, without which the way back to the place would
        // be ambiguous.
        Assert.True(Vector3.Distance(place, camera.ScreenToWorld(seen)) < 0.01f);
        var sight = camera.ScreenRay(new Vector2(seen.X, seen.Y));
        // For a direction of length 1 the dot product is how far along the ray its nearest point
        // to the place lies, so this measures how closely the ray passes.
        Assert.True(Vector3.Distance(place, sight.At(Vector3.Dot(place - sight.Origin, sight.Direction))) < 0.01f);
    }

    [Fact]
    public void APictureTakenOfACameraLeavesEverythingAsItWas()
    {
        Table.AddCube(0);
        table.Draw();
        (table.Camera.Background, table.Camera.Clear) = (new Color(0.1f, 0.2f, 0.3f), ClearMode.Sky);
        var before = ReadFields();
        var picture = table.Camera.TakePicture(40, 30);

        Assert.Equal((40, 30, 40 * 30 * 4), (picture.Width, picture.Height, picture.Pixels!.Length));
        // The window's stroke from the frame before is gone as well, so taking a picture starts
        // the device's lists afresh.
        Assert.DoesNotContain(table.Device.Strokes, stroke => stroke.Target == 0);
        // The picture is cleared to zeros, neither to the background set above nor to the sky.
        Assert.Contains(table.Device.Clears, clear => clear.Target != 0 && clear.Color == Vector4.Zero);
        Assert.Equal(before, ReadFields());
        // With the sky chosen, something may be drawn before the model, so only the end is
        // compared.
        Assert.EndsWith("m", table.Draw());
        // These are the first four bytes of the PNG signature.
        Assert.Equal([137, 80, 78, 71], picture.EncodePng()[..4]);

        // GetFields without flags gives the public fields only, so properties aren't compared.
        object?[] ReadFields() => Array.ConvertAll(typeof(Camera).GetFields(), field => field.GetValue(table.Camera));
    }

    /// <summary>
    /// Keeps the cameras in the order of the calls, repeats included, so a second call for one
    /// camera would also fail the test.
    /// </summary>
    private sealed class Watcher : Component
    {
        public List<Camera> Seen { get; } = [];

        protected override void OnBeforeDrawn(Camera camera) => Seen.Add(camera);
    }

    /// <summary>
    /// Copies its source through a material of its own, whose colour then identifies the effect's
    /// stroke.
    /// </summary>
    private sealed class Tint : ScreenEffect
    {
        public Material Look { get; } = new("Flat");

        public override void Draw(RenderTexture source, RenderTexture? destination) => Painter.Current.Copy(source, destination, Look);
    }
}
