/*
 * Checks that model recipes, and glb files as an editor saves them, become scene objects with the
 * right names, sizes and meshes, and that faulty ones are reported by file and line. Tests put
 * sources in place with Write, let Build run ModelBuilder from folder to Output, and then start an
 * App on Output to load the result through Resources. Mistakes arrive in the problems list
 * instead.
 */
using System.Numerics;
using Brenvale.ContentBuilder;
using Brenvale.ContentBuilder.Models;
using Brenvale.Engine;
using SkiaSharp;

namespace Brenvale.Game.Tests.Content;

public sealed class ModelBuilderTests : IDisposable
{
    /// <summary>
    /// The part Foot has a default w of 0.2, but the use line draws it with 0.4, as a box of 0.4 by
    /// 0.1 by 0.2. The bulb's bottom is at 1 + 0.5 and its radius is 0.1, so its centre must come
    /// out at 1.6.
    /// </summary>
    private const string Lamp = """
        <model>
          <part id="Foot" w="0.2"><box size="{w} 0.1 {w/2}" bevel="0" color="#FF0000"/></part>
          <use part="Foot" w="0.4"/>
          <group id="Arm (1)" at="0 1 -2" turn="90">
            <box size="0.2 0.4 0.6" bevel="0"/>
            <ball id="Bulb" r="0.1" y="0.5" material="Glow"/>
          </group>
        </model>
        """;

    private readonly string folder = Directory.CreateTempSubdirectory("models-").FullName;
    private readonly List<ContentProblem> problems = [];

    private string Output => Path.Combine(folder, "out");

    public void Dispose()
    {
        Directory.Delete(folder, true);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AModelKeepsItsNamesPlacesAndForms(bool throughEditor)
    {
        Write("Lamp.xml", Lamp);
        Build();
        // The first build leaves a glb in out-work. Put back among the sources as Lamp2, it goes
        // through the second build like an editor's file and must give the same forms.
        if (throughEditor)
        {
            File.Copy(Path.Combine(folder, "out-work/model/Lamp.glb"), Path.Combine(folder, "models/Lamp2.glb"));
            Build();
        }

        using var app = new App(new AppOptions { ContentFolder = Output });
        var lamp = Resources.Load<SceneObject>(throughEditor ? "model/Lamp2" : "model/Lamp")!.Copy();
        // The way through a glb puts one more object above the foot.
        var foot = throughEditor ? lamp.Children[0] : lamp;
        AssertNear(new Vector3(0.4f, 0.1f, 0.2f), foot.Get<MeshRenderer>()!.LocalBounds.Size);

        var arm = foot.FindChild("Arm (1)")!;
        AssertNear(new Vector3(0, 1, -2), arm.LocalPosition);
        // The turn of 90 swaps width and depth: 0.2 and 0.6 become 0.6 and 0.2.
        AssertNear(new Vector3(0.6f, 0.4f, 0.2f), arm.Get<MeshRenderer>()!.Bounds.Size);
        AssertNear(new Vector3(0, 1.6f, -2), arm.FindChild("Bulb")!.Get<MeshRenderer>()!.Bounds.Centre);
        Assert.Equal("Glow", arm.FindChild("Bulb")!.Get<MeshRenderer>()!.SharedMaterial!.Name);
        AssertFacesOutward(arm.FindChild("Bulb")!.Get<MeshRenderer>()!.Mesh!);
        // A copy shares the mesh that Resources gives by path. The ending (Clone) belongs to the
        // copy's name and not to that path.
        Assert.Same(arm.Get<MeshRenderer>()!.Mesh, Resources.Load<Mesh>($"model/{lamp.Name.Replace("(Clone)", "")}/Arm (1)"));
    }

    [Theory]
    [InlineData("<model>\n<bax/></model>", "content/models/Bad.xml(2): error CONTENT: there is no shape <bax>")]
    [InlineData("<model><box size='1 2'/></model>", "size=\"1 2\" should be three numbers")]
    [InlineData("<model><box colour='#FF0000'/></model>", "colour=\"#FF0000\" means nothing to <box>")]
    [InlineData("<model><box color='mauve'/></model>", "color=\"mauve\" is no colour of this model")]
    [InlineData("<model><box x='{w+1}'/></model>", "{w} is not known here")]
    [InlineData("<model><use part='Wheel'/></model>", "part=\"Wheel\" is no part")]
    [InlineData("<model>\n<model name='Bad'/></model>", "Bad.xml(2): error CONTENT: this stands inside itself")]
    [InlineData("<model>", "content/models/Bad.xml(1): error CONTENT: ")]
    public void AMistakeIsNamedWithItsLine(string recipe, string message)
    {
        Write("Bad.xml", recipe);
        Build();
        Assert.Contains(message, Assert.Single(problems).ToString());
    }

    [Fact]
    public void ADamagedFileOfAnEditorIsNamed()
    {
        // The file begins with the four letters that mark a glb, but no valid header follows them.
        Write("Bad.glb", "glTF and then nothing");
        Build();
        Assert.StartsWith("content/models/Bad.glb(1): error CONTENT: ", Assert.Single(problems).ToString());
    }

    [Fact]
    public void NooksAreDarkerThanOpenPlaces()
    {
        Write("Corner.xml", "<model><box id='Floor' size='2 0.1 2'/><box id='Wall' size='0.2 1 2' y='0.1'/></model>");
        Build();
        using var app = new App(new AppOptions { ContentFolder = Output });
        var floor = Resources.Load<Mesh>("model/Corner/Floor")!.Vertices.ToArray().Where(vertex => vertex.Normal.Y > 0.9f).ToArray();
        Assert.True(LightAt(0.12f) < LightAt(0.95f) - 0.1f);

        // The vertex nearest to x stands for the light there, read from the top byte of its colour
        // as 0 to 1. The wall's side is at x=0.1, so 0.12 is right beside it and 0.95 is near the
        // open edge. With vertices at the floor's corners alone, both would find the same one and
        // the test would fail.
        float LightAt(float x) =>
            (floor.MinBy(vertex => Vector3.Distance(vertex.Position, new Vector3(x, 0.1f, 0.25f))).Color >> 24) / 255f;
    }

    [Theory]
    [InlineData("A8", "Fredoka-SemiBold.ttf")]
    [InlineData("回茶酒", "NotoSansCJK-Medium.otf")]
    public void LettersCoverWhatTheirFontFills(string text, string font)
    {
        Directory.CreateDirectory(Path.Combine(folder, "fonts"));
        File.Copy(Path.Combine(TestContent.Folder, "fonts", font), Path.Combine(folder, "fonts", font));
        Write("Sign.xml", $"<model><text id='Word' text='{text}' font='{font}' size='1' d='0.1'/></model>");
        Build();
        using var app = new App(new AppOptions { ContentFolder = Output });
        var filled = FrontOf(Resources.Load<Mesh>("model/Sign/Word")!);
        Assert.InRange(filled / Coverage(text, Path.Combine(folder, "fonts", font)), 0.97f, 1.03f);
    }

    /// <summary>
    /// Adds up the triangles that look towards -z, the front; back and sides are left out. Half the
    /// length of the cross product is a triangle's area, so legs of 1 and 1 give 0.5.
    /// </summary>
    private static float FrontOf(Mesh mesh)
    {
        var area = 0f;
        for (var i = 0; i < mesh.Indices.Length; i += 3)
        {
            var (a, b, c) = (mesh.Vertices[mesh.Indices[i]], mesh.Vertices[mesh.Indices[i + 1]], mesh.Vertices[mesh.Indices[i + 2]]);
            if (a.Normal.Z < -0.9f) area += Vector3.Cross(b.Position - a.Position, c.Position - a.Position).Length() / 2;
        }

        return area;
    }

    /// <summary>How much of a picture the font paints, counted in squares as high as a capital.</summary>
    private static float Coverage(string text, string file)
    {
        using var face = SKTypeface.FromFile(file);
        using var font = new SKFont(face, 200);
        using var picture = new SKBitmap(800, 300, SKColorType.Alpha8, SKAlphaType.Premul);
        using var canvas = new SKCanvas(picture);
        using var paint = new SKPaint { IsAntialias = true };
        canvas.DrawText(text, 10, 200, SKTextAlign.Left, font, paint);
        // Alpha8 has one byte for each pixel, so this sum counts painted pixels, smooth edges in
        // part. Divided by the square of the capital height, it no longer depends on the font size
        // of 200.
        return picture.Bytes.Sum(alpha => alpha / 255f) / (font.Metrics.CapHeight * font.Metrics.CapHeight);
    }

    private static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 0.002f, $"expected {expected}, got {actual}");

    /// <summary>
    /// Fits a shape like the ball, whose normals lead away from its middle. The first check
    /// compares the winding with the normal and lets 0 pass, as a triangle without area has no
    /// direction.
    /// </summary>
    private static void AssertFacesOutward(Mesh mesh)
    {
        for (var i = 0; i < mesh.Indices.Length; i += 3)
        {
            var (a, b, c) = (mesh.Vertices[mesh.Indices[i]], mesh.Vertices[mesh.Indices[i + 1]], mesh.Vertices[mesh.Indices[i + 2]]);
            Assert.True(Vector3.Dot(Vector3.Cross(b.Position - a.Position, c.Position - a.Position), a.Normal) >= 0);
            Assert.True(Vector3.Dot(a.Position - mesh.Bounds.Centre, a.Normal) > 0);
        }
    }

    private void Build() => ModelBuilder.Build(folder, Directory.CreateDirectory(Output).FullName, problems);

    private void Write(string file, string text)
    {
        Directory.CreateDirectory(Path.Combine(folder, "models"));
        File.WriteAllText(Path.Combine(folder, "models", file), text);
    }
}
