/*
 * Checks what gives a drawn thing its look: materials and their shaders, the scale chosen for
 * pictures, sprites cut from a sheet, and the solid shapes. Most tests build the object directly
 * and compare its values. The test of shader values instead writes a shader into a temporary
 * folder and starts a second app on it, which finds the shader by its file name.
 */
using System.Numerics;

namespace Brenvale.Engine.Tests.Rendering;

public sealed class LookTests : IDisposable
{
    private readonly App app = new();

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData("Lit", "_Color", true)]
    [InlineData("Custom/UI-Gray", "_MainTex", true)]
    [InlineData("Custom/UI-GrayToColor", "_Progress", true)]
    [InlineData("Unlit/Transparent", "_Progress", false)]
    [InlineData("Nowhere", "_Color", false)]
    public void AMaterialHasWhatItsShaderKnows(string shader, string property, bool has) =>
        Assert.Equal(has, new Material(shader).Has(property));

    [Fact]
    public void AMaterialHasWhatItWasGiven()
    {
        var material = new Material("Flat");
        // A value that was set counts from then on, whether it is a number or a texture. The third
        // name was never set and stays unknown.
        material.Set("_Rain", 0.5f);
        material.Set("_RainTex", new Texture(1, 1));
        Assert.Equal((true, true, false), (material.Has("_Rain"), material.Has("_RainTex"), material.Has("_Snow")));
    }

    [Fact]
    public void AShaderMayHaveValuesOfEveryKind()
    {
        var content = Directory.CreateTempSubdirectory("shaders-").FullName;
        Directory.CreateDirectory(Path.Combine(content, "shaders"));
        File.WriteAllText(Path.Combine(content, "shaders/Rain.glsl"), """
            //@ solid twosided
            uniform int _Drops = 3;
            uniform vec2 _Way = vec2(1, -2.5);
            uniform vec3 _Light = vec3(1, 2, 3);
            uniform vec4 _Fog;
            """);
        // The inner app ends before its content folder is deleted below.
        using (var own = new App(new AppOptions { ContentFolder = content }))
        {
            var rain = own.Get<Shaders>().Find("Rain")!;
            // Vectors with fewer than four numbers are filled up with zeros, and a uniform without
            // a value, such as _Fog, starts at zero.
            Assert.Equal([new(3), new(1, -2.5f, 0, 0), new(1, 2, 3, 0), default], rain.Properties.ToArray().Select(value => value.Default));
            Assert.True(rain.IsTwoSided);
        }

        Directory.Delete(content, true);
    }

    [Fact]
    public void AMissingShaderIsNamedOnceAndTheGameGoesOn()
    {
        var shaders = app.Get<Shaders>();
        Assert.Null(shaders.Find("Custom/Missing"));
        // The second search has to give null again without a second line in the log, or a shader
        // that is looked up again and again would flood it.
        Assert.Null(shaders.Find("Custom/Missing"));
        Assert.Single(app.Log.Lines, line => line.Text.Contains("Custom/Missing"));
    }

    [Fact]
    public void CopiedMaterialsGoTheirOwnWay()
    {
        var original = new Material("Flat") { Name = "Stripe" };
        original.Set("_Progress", 0.5f);
        original.MainTexture = new Texture(1, 1, [1, 2, 3, 255]);
        var copy = new Material(original);
        // The copy refers to the same texture object, but its numbers are its own: setting 1 in
        // the copy leaves 0.5 in the original.
        Assert.Same(original.MainTexture, copy.MainTexture);
        copy.Set("_Progress", 1f);
        Assert.Equal((0.5f, 1f, "Stripe"), (original.Get("_Progress", 0f), copy.Get("_Progress", 0f), copy.Name));
    }

    [Fact]
    public void ARendererChangesACopyOfItsSharedMaterial()
    {
        var (renderer, shared) = (new SceneObject("Box").Add<SpriteRenderer>(), new Material("Flat"));
        for (var i = 0; i < 2; i++)
        {
            // Shared again, it has to be copied again.
            renderer.SharedMaterial = shared;
            renderer.Material!.Set("_Progress", 1f);
            Assert.Same(renderer.Material, renderer.Materials[0]);
        }

        // Had either round written through to the shared material, this would be 1.
        Assert.Equal(0, shared.Get("_Progress", 0f));
    }

    /// <param name="width">Of the window.</param>
    [Theory]
    [InlineData(400, 0.75f)]
    [InlineData(583, 0.75f)]
    [InlineData(584, 1)]
    [InlineData(777, 1)]
    [InlineData(778, 2)]
    [InlineData(5000, 2)]
    public void PicturesAreAsFineAsTheWindowNeeds(int width, float scale) =>
        Assert.Equal(scale, PictureScales.All[PictureScales.Choose(width)]);

    [Fact]
    public void APartOfASheetBecomesATextureOfItsOwn()
    {
        byte[] sheet = [1, 1, 1, 255, 2, 2, 2, 255, 3, 3, 3, 255, 100, 50, 25, 128];
        // The box takes the right column of the sheet, which is the second and the fourth pixel.
        var sprite = new Sprite(new Texture(2, 2, sheet) { IsPremultiplied = true }, new Box2(1, 0, 1, 2));
        var texture = sprite.ToTexture();
        Assert.Equal((1, 2), (texture.Width, texture.Height));
        // The texture gets its colours back undivided by alpha: 100 * 255 / 128 is 199.2 and
        // becomes 199, and 50 and 25 become 100 and 50. The opaque pixel stays as it is.
        Assert.Equal([2, 2, 2, 255, 199, 100, 50, 128], texture.Pixels!);
    }

    /// <summary>The volume is right only when no triangle is missing or faces inward.</summary>
    [Theory]
    [InlineData("box", 6)]
    [InlineData("rounded box", 0.95)]
    [InlineData("cylinder", 0.776)]
    [InlineData("cone", 0.259)]
    [InlineData("sphere", 0.51)]
    [InlineData("wedge", 0.5)]
    public void SolidsAreClosedAndFaceOutward(string name, double volume)
    {
        // The last arm serves "wedge", but a misspelt name would end there too.
        var mesh = name switch
        {
            "box" => Shapes.Box(new Vector3(1, 2, 3)),
            "rounded box" => Shapes.Box(Vector3.One, 0.1f),
            "cylinder" => Shapes.Cylinder(),
            "cone" => Shapes.Cone(),
            "sphere" => Shapes.Sphere(),
            _ => Shapes.Wedge(Vector3.One),
        };
        var sum = 0.0;
        for (var i = 0; i < mesh.Indices.Length; i += 3)
        {
            var (a, b, c) = (mesh.Vertices[mesh.Indices[i]], mesh.Vertices[mesh.Indices[i + 1]], mesh.Vertices[mesh.Indices[i + 2]]);
            // Each triangle spans a tetrahedron with the origin, and this is its volume with a
            // sign. Over a closed surface the parts outside the solid cancel out, so the box gives
            // 1 * 2 * 3 = 6. A triangle that faces inward is subtracted instead of added, and a
            // missing one leaves a gap in the sum.
            sum += Vector3.Dot(a.Position, Vector3.Cross(b.Position, c.Position)) / 6;
        }

        // The last number is the tolerance, not a count of decimals.
        Assert.Equal(volume, sum, 0.03);
    }
}
