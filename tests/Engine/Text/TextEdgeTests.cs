/*
 * Reads the edge and the shadow of outlined letters from the corners of the text's mesh, without
 * drawing anything. Positions show how far the shadow falls, and the alpha of the corners shows
 * how it fades.
 */
namespace Brenvale.Engine.Tests.Texts;

/// <summary>The edges and shadows of letters.</summary>
public sealed class TextEdgeTests : IDisposable
{
    private readonly ContentStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void TheShadowFallsBelowTheLettersAndGrowsWithThem()
    {
        var text = stage.Add<Text>("Text", 300, 100);
        (text.Text, text.FontSize) = ("H", 50);
        var plain = Lowest();
        text.Outline = new TextOutline { Width = 2 };
        // Edge and shadow reach 8 units further down at size 50 and 4 at size 25, so they follow
        // the font size while Width stays 2.
        Assert.Equal(plain - 8, Lowest(), 1f);
        text.FontSize = 25;
        text.Outline = null;
        plain = Lowest();
        text.Outline = new TextOutline { Width = 2 };
        Assert.Equal(plain - 4, Lowest(), 1f);

        float Lowest() => text.CurrentMesh().Vertices.Min(corner => corner.Position.Y);
    }

    [Fact]
    public void TransparentLettersHaveNoEdgeOrShadow()
    {
        var text = stage.Add<Text>("Text", 300, 100);
        (text.Text, text.Outline) = ("<color=#00000000>H 🎉</color>", new TextOutline { Width = 2 });
        Assert.All(text.CurrentMesh().Vertices, corner => Assert.Equal(0, corner.Color.A));
    }

    [Fact]
    public void TheEdgeAndTheShadowFadeWithTheirText()
    {
        var text = stage.Add<Text>("Text", 300, 100);
        (text.Text, text.Outline, text.Alpha) = ("H", new TextOutline { Width = 4 }, 0.5f);
        // A glyph has four corners. The single "H" yields three such groups, and each must carry
        // the text's alpha of 0.5.
        Assert.Equal([0.5f, 0.5f, 0.5f], text.CurrentMesh().Vertices.Chunk(4).Select(glyph => glyph[0].Color.A));
    }
}
