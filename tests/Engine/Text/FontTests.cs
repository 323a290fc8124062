/*
 * Checks which characters the game's fonts cover and how a text copes with missing, unknown or
 * damaged fonts. The stage runs on the real content; the tests without proper fonts open a second
 * App on a temporary folder and make the stage's App current again before it is disposed of.
 */
namespace Brenvale.Engine.Tests.Texts;

public sealed class FontTests : IDisposable
{
    private readonly ContentStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void FontsHaveTheLettersOfEveryLanguageAndPlayerNames()
    {
        const string samples = "Ñandú çà Œuvre ßüö Ёжик щука Ğışık 风车櫻龍鑫喆 ヴァイオリン 뷁 กำลังใจ مكافأة پی 🎉❤️😀 ★ ①《》「」…—™€¥";
        var fonts = stage.App.Get<FontBook>();
        Assert.Equal("", fonts.FindMissing(samples));
        Assert.Equal("", fonts.FindMissing(samples, "Title"));
        // The missing character occurs twice but is reported once, and the line break does not
        // count as missing.
        Assert.Equal("\U00010920", fonts.FindMissing("a\n\U00010920\U00010920"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WithoutItsFontsTheGameShowsLatinLettersAndNamesTheMissingFile(bool hasContent)
    {
        var content = Directory.CreateTempSubdirectory("fonts-").FullName;
        using (var app = new App(new AppOptions { ContentFolder = hasContent ? content : null }))
        {
            var text = new SceneObject("Text").Add<Text>();
            text.Text = "Hello";
            Assert.True(text.PreferredWidth > 0);
            // An empty folder makes the log name the absent list, while no folder at all must not.
            Assert.Equal(hasContent, app.Log.Lines.Any(line => line.Text.Contains("fonts.xml")));
        }

        // This deletes an empty folder only, so it also fails if the App has left something there.
        Directory.Delete(content);
        stage.App.MakeCurrent();
    }

    [Fact]
    public void ATextWithAnUnknownFontIsShownInTheUsualOne()
    {
        var text = stage.Add<Text>("Text", 600, 100);
        text.Text = "Windmill";
        var width = text.PreferredWidth;
        text.Font = "Nowhere";
        Assert.Equal(width, text.PreferredWidth);
        Assert.Contains("Nowhere", Assert.Single(stage.App.Log.Lines, line => line.Level == LogLevel.Warning).Text);
    }

    /// <summary>
    /// The cases are a listed file that is no font, a family whose face is not defined, and a list
    /// that breaks off.
    /// </summary>
    [Theory]
    [InlineData("<fonts><face name='A' file='broken.ttf'/><family name='Body' regular='A'/></fonts>", "broken.ttf")]
    [InlineData("<fonts><family name='Body' regular='A'/></fonts>", "fonts.xml")]
    [InlineData("<fonts><face", "fonts.xml")]
    public void ADamagedFontIsNamedAndTheOthersGoOn(string list, string named)
    {
        var content = Directory.CreateTempSubdirectory("fonts-").FullName;
        Directory.CreateDirectory(content + "/fonts");
        File.WriteAllText(content + "/fonts/broken.ttf", "no font");
        File.WriteAllText(content + "/fonts/fonts.xml", list);
        using (var app = new App(new AppOptions { ContentFolder = content }))
        {
            var text = new SceneObject("Text").Add<Text>();
            text.Text = "Hello";
            Assert.True(text.PreferredHeight > 0);
            Assert.Single(app.Log.Lines, line => line.Level == LogLevel.Error && line.Text.Contains(named));
        }

        Directory.Delete(content, true);
        stage.App.MakeCurrent();
    }
}
