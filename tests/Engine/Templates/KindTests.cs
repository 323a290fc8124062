/*
 * Builds canvases with the template kinds and checks the components, sizes and wiring that a kind
 * brings along without being asked. A TemplateFolder supplies the App and collects problems. Sizes
 * that depend on children or on what is shown are read only after one Step, which lays the objects
 * out. Album stands in for the sprite loader, so that picture sizes are known without a file.
 */
using System.Numerics;

namespace Brenvale.Engine.Tests.Templates;

public sealed class KindTests : IDisposable
{
    private readonly TemplateFolder content = new();

    public void Dispose() => content.Dispose();

    [Fact]
    public void EveryKindHasItsComponents()
    {
        var root = content.Make("""
            <canvas>
              <panel/><box/><image/><raw/><text/><button/><toggle/><slider/><bar/><input/><row/><column/><grid/><scroll/><strip/>
              <scene/><object/><words/><camera/><model/><light/><sound/><particles/>
            </canvas>
            """);
        Assert.Equal("", content.Problems);
        // The first line of the template holds fifteen kinds, which have a Rect, and the second
        // holds those without one. A kind added to the first line changes both counts, and
        // particles must stay last for the check of its layer.
        Assert.All(root.Children.Take(15), child => Assert.NotNull(child.Rect));
        Assert.All(root.Children.Skip(15), child => Assert.Null(child.Rect));
        Assert.Equal(Layers.Find("ParticleLayer"), root.Children[^1].Layer);
    }

    [Fact]
    public void AListKnowsItsContentAndGrowsWithIt()
    {
        // The set changes the Content object that a scroll brings along, and the boxes are placed
        // inside that object rather than beside it.
        var root = content.Make("""
            <canvas>
              <scroll id="List" size="400 300">
                <set id="Content" spacing="10" padding="0 20"/>
                <box height="200"/>
                <box height="250"/>
              </scroll>
            </canvas>
            """);
        content.App.Step(1 / 60f);
        Assert.Equal("", content.Problems);
        var list = root.FindChild("List")!.Get<ScrollView>()!;
        Assert.Same(root.FindDeep("Content"), list.Content!.Owner);
        Assert.Same(root.FindChild("List/Viewport"), list.Viewport!.Owner);
        // The height is the padding, rows and gap together: 20 + 200 + 10 + 250 + 20 = 500. The
        // width is that of the list, and the rows are stretched to it although they name only a
        // height.
        Assert.Equal(new Vector2(400, 500), list.Content.Size);
        Assert.Equal([(400, 200), (400, 250)], list.Content.Owner.Children.Select(row => (row.Rect!.Width, row.Rect.Height)));
    }

    [Fact]
    public void WhatHasNoSizeTakesThatOfWhatItShows()
    {
        content.App.Get<AssetStore>().Register<Sprite>(new Album());
        var root = content.Make("""
            <canvas>
              <image id="Star" sprite="star"/>
              <image id="Small" sprite="star" height="20"/>
              <image id="Wide" sprite="star" width="20"/>
              <text id="Line" text="A longer line than the usual box has room for"/>
              <row id="Row" spacing="5"><box size="30 10"/><box size="30 20"/></row>
            </canvas>
            """);
        content.App.Step(1 / 60f);
        Assert.Equal(new Vector2(80, 40), SizeOf("Star"));
        // A single given side keeps the picture's shape of 80 by 40: a height of 20 gives a width
        // of 40, and below, a width of 20 gives a height of 10.
        Assert.Equal(new Vector2(40, 20), SizeOf("Small"));
        Assert.Equal(new Vector2(20, 10), SizeOf("Wide"));
        // The row adds widths and its gap, 30 + 5 + 30 = 65, and takes the height of its tallest
        // box, 20.
        Assert.Equal(new Vector2(65, 20), SizeOf("Row"));
        var line = root.FindChild("Line")!.Get<Text>()!;
        Assert.True(line.Rect!.Width > 400);
        // Less than two font sizes of height means that the text widened its box instead of
        // breaking into a second line.
        Assert.True(line.Rect.Height < line.FontSize * 2);

        Vector2 SizeOf(string name) => root.FindChild(name)!.Rect!.Size;
    }

    [Fact]
    public void EveryObjectCanBeClickedAndFaded()
    {
        // The image has no Switch of its own, so the click must find the method on the Lamp of its
        // parent. The two attributes also have to bring the Button and the PanelGroup.
        var root = content.Make("""<canvas is="Lamp"><image id="Star" click="Switch" alpha="0.5"/></canvas>""");
        var star = root.FindChild("Star")!;
        star.Get<Button>()!.Click();
        Assert.Equal((1, 0.5f), (root.Get<Lamp>()!.Pressed, star.Get<PanelGroup>()!.Alpha));
    }

    /// <summary>
    /// Answers any path with a new sprite of 80 by 40, the numbers that the sizes in the test are
    /// worked out from.
    /// </summary>
    private sealed class Album : IAssetLoader
    {
        public object? Load(AssetStore store, string path) => new Sprite(new Texture(80, 40)) { Name = path };

        public IEnumerable<object> LoadAll(AssetStore store, string path) => [];
    }
}
