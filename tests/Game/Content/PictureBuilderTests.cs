/*
 * Checks how SVG pictures and shots of models become sheets and bundles of sprites, and what
 * happens to damaged or outdated ones. Draw and FileOf put sources under pictures, Build runs
 * PictureBuilder into out and starts an App of a chosen window width, and the tests load sprites
 * and look at their pixels. Tests that build several times dispose each app before they change the
 * sources again.
 */
using System.Numerics;
using Brenvale.ContentBuilder;
using Brenvale.ContentBuilder.Pictures;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Content;

public sealed class PictureBuilderTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("pictures-").FullName;
    private readonly List<ContentProblem> problems = [];

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void PicturesComeBackByTheirExactNamesWithWhatTheySayOfThemselves()
    {
        // Only the last .svg is taken off, so points, spaces and brackets stay in the name. The
        // attribute data-gray adds a second sprite with the ending _gray.
        Draw("TextureUI/common/btn.yes (1).png.svg", "data-border='5 6 7 8' data-pivot='0 1' data-gray='true'");
        Draw("TextureUI/common/icon.svg", "");
        Draw("TextureUI/large/sky.svg", "", size: 500);
        using var app = Build();

        var button = Resources.Load<Sprite>("TextureUI/common/btn.yes (1).png")!;
        Assert.Equal((new Vector2(40), new Vector2(0, 1), new Vector4(5, 6, 7, 8)), (button.Size, button.Pivot, button.Border));
        Assert.Equal(["btn.yes (1).png", "btn.yes (1).png_gray", "icon"],
            Resources.LoadAll<Sprite>("TextureUI/common").Select(sprite => sprite.Name));
        // Loading a folder also gives what lies below it: three sprites from common and one from
        // large.
        Assert.Equal(4, Resources.LoadAll<Sprite>("TextureUI").Count);
        Assert.Same(button, Resources.Load<SpriteSheet>("TextureUI/common")!.Find("btn.yes (1).png"));
        Assert.Null(Resources.Load<Sprite>("TextureUI/common/none"));
        Assert.Null(Resources.Load<Sprite>("TextureUI/none/icon"));
    }

    [Fact]
    public void ATruncatedSheetIsReportedOnceAndShowsNothing()
    {
        Draw("ui/half.svg", "");
        using var app = Build(1440);
        // The sprite is found before the file is cut to 20 bytes, so the failure comes only when
        // the pixels are read. The second round reads them again and must not log a second error.
        var sprite = Resources.Load<SpriteSheet>("ui")!.Find("half")!;
        File.WriteAllBytes(SheetFile("ui"), File.ReadAllBytes(SheetFile("ui"))[..20]);

        for (var frame = 0; frame < 2; frame++) Assert.All(sprite.Texture.Pixels!, value => Assert.Equal(0, value));
        Assert.Single(app.Log.Lines, line => line.Level == LogLevel.Error);
    }

    [Theory]
    [InlineData(540)]
    [InlineData(720)]
    [InlineData(1440)]
    public void PicturesHaveTheirColoursInEveryWindow(int width)
    {
        Draw("ui/half.svg", "data-gray='true'");
        using var app = Build(width);
        var texture = Resources.Load<Texture>("ui/half")!;
        // The texture follows the window's width, with 540 as the least: 40 becomes 30 at 540,
        // stays 40 at 720 and is 80 at 1440.
        Assert.Equal(40 * MathF.Max(width, 540) / 720, texture.Width);
        Assert.Equal([255, 0, 0, 255], PixelAt(texture, 0.25f));
        Assert.Equal(0, PixelAt(texture, 0.75f)[3]);
        var gray = PixelAt(Resources.Load<Texture>("ui/half_gray")!, 0.25f);
        Assert.True(gray[0] == gray[1] && gray[1] == gray[2] && gray[3] == 255);

        app.Screen.Resize(width * 2, 960);
        // The sprite is loaded again after the resize, and the corner of its empty right half must
        // still be clear.
        Assert.Equal(0, Resources.Load<Sprite>("ui/half")!.Texture.AlphaAt(new Vector2(0.99f)));
    }

    [Fact]
    public void AModelCanBeAPictureInABundleOfItsOwn()
    {
        Directory.CreateDirectory(Path.Combine(folder, "models"));
        File.WriteAllText(Path.Combine(folder, "models/Dice.xml"), "<model><box color='#FF0000'/></model>");
        // The folder bundles/Prize becomes a bundle with a lower-case name, while Resources finds
        // the same picture as Prize/Dice. The grey one goes into a bundle of its own.
        File.WriteAllText(FileOf("bundles/Prize/Dice.shot"), "<shot size='100' shadow='false' gray='true'><model name='Dice'/></shot>");
        using var app = Build();
        var dice = Bundle.Open(Path.Combine(folder, "out/bundles/prize"))!.Load<Sprite>("dice")!;
        Assert.InRange(MathF.Max(dice.Size.X, dice.Size.Y), 100, 103);
        var pixel = PixelAt(Resources.Load<Texture>("Prize/Dice")!, 0.5f);
        Assert.True(pixel[0] > pixel[1] * 2 && pixel[3] == 255);
        Assert.NotNull(Bundle.Open(Path.Combine(folder, "out/bundles/prize_gray"))!.Load<Sprite>("dice_gray"));
    }

    [Theory]
    [InlineData("<svg", "content/pictures/ui/bad.svg(1): error CONTENT: ")]
    [InlineData("<svg xmlns='http://www.w3.org/2000/svg' width='9' height='9' data-border='a'/>", "data-border=\"a\" should be numbers")]
    public void ADamagedPictureIsNamedAndTheOthersAreThere(string text, string message)
    {
        Draw("ui/good.svg", "");
        File.WriteAllText(FileOf("ui/bad.svg"), text);
        using var app = Build();
        Assert.Contains(message, Assert.Single(problems).ToString());
        Assert.NotNull(Resources.Load<Sprite>("ui/good"));
    }

    /// <summary>
    /// The third source equals the first. If it were taken for unchanged since the last good build,
    /// the picture could stay missing after the failed build between them.
    /// </summary>
    [Fact]
    public void ARepairedPictureComesBackAsItWas()
    {
        Draw("ui/star.svg", "");
        Build().Dispose();
        File.WriteAllText(FileOf("ui/star.svg"), "<svg");
        Build().Dispose();

        Draw("ui/star.svg", "");
        using var app = Build();
        Assert.NotNull(Resources.Load<Sprite>("ui/star"));
    }

    [Fact]
    public void ADamagedSheetIsLoggedAndGivesNothing()
    {
        Draw("ui/good.svg", "");
        using var app = Build();
        // Unlike the truncated sheet above, this one is spoiled before anything is loaded from it,
        // so there is no sprite at all.
        File.WriteAllText(Path.Combine(folder, "out/ui.sheet"), "x");
        Assert.Null(Resources.Load<Sprite>("ui/good"));
        Assert.Contains("ui.sheet", Assert.Single(app.Log.Lines, line => line.Level == LogLevel.Error).Text);
    }

    [Fact]
    public void OnlyWhatChangedIsBuiltAgain()
    {
        Draw("a/one.svg", "");
        Draw("b/one.svg", "");
        Build().Dispose();
        // The old date serves as a mark: a sheet that still has it was not written again.
        foreach (var sheet in new[] { "a", "b" }) File.SetLastWriteTimeUtc(SheetFile(sheet), DateTime.UnixEpoch);

        Draw("b/two.svg", "");
        Build().Dispose();
        Assert.Equal(DateTime.UnixEpoch, File.GetLastWriteTimeUtc(SheetFile("a")));
        Assert.NotEqual(DateTime.UnixEpoch, File.GetLastWriteTimeUtc(SheetFile("b")));

        Directory.Delete(Path.Combine(folder, "pictures/b"), true);
        Build().Dispose();
        Assert.False(File.Exists(SheetFile("b")));
    }

    /// <summary>
    /// Takes four bytes, alpha last, from the middle row at the fraction x of the width. For 40 by
    /// 40 pixels and x=0.25 they begin at (20 × 40 + 10) × 4 = 3240. x must be below 1, or the
    /// place lies outside the row.
    /// </summary>
    private static byte[] PixelAt(Texture texture, float x) =>
        texture.Pixels!.AsSpan((texture.Height / 2 * texture.Width + (int)(texture.Width * x)) * 4, 4).ToArray();

    /// <summary>
    /// The height follows from the width as 16 to 9, so 540 gives 960. Problems of repeated builds
    /// gather in the one list.
    /// </summary>
    private App Build(int width = 540)
    {
        PictureBuilder.Build(folder, Directory.CreateDirectory(Path.Combine(folder, "out")).FullName, problems);
        return new App(new AppOptions { ContentFolder = Path.Combine(folder, "out"), Width = width, Height = width * 16 / 9 });
    }

    /// <summary>A picture whose left half is red.</summary>
    private void Draw(string path, string attributes, int size = 40) => File.WriteAllText(
        FileOf(path),
        $"<svg xmlns='http://www.w3.org/2000/svg' width='{size}' height='{size}' {attributes}>"
        + $"<rect width='{size / 2}' height='{size}' fill='#f00'/></svg>");

    private string FileOf(string path)
    {
        var file = Path.Combine(folder, "pictures", path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        return file;
    }

    private string SheetFile(string path) => Path.Combine(folder, "out", path + ".sheet");
}
