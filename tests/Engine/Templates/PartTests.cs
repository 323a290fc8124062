/*
 * Builds objects from parts, models, repeats and theme styles, and checks which value wins where
 * several sources write to the same object. A test adds its parts under prefab/Parts and its theme
 * under theme, then calls Make, which looks them up by name; the files must therefore be added
 * first. An empty Problems shows that nothing was reported, and the tests of mistakes check the
 * wording instead. The children's order and names are compared too, since slots and repeats decide
 * them.
 */
using System.Numerics;

namespace Brenvale.Engine.Tests.Templates;

public sealed class PartTests : IDisposable
{
    private readonly TemplateFolder content = new();

    public void Dispose() => content.Dispose();

    [Fact]
    public void APartTakesTextsChildrenAndChanges()
    {
        // The attributes of the part are its parameters with their defaults. {0} is no parameter
        // and stays in the label as it is.
        content.Add("prefab/Parts/Frame.xml", """
            <part title="none" width="300">
              <panel id="Frame" size="{width} 200" is="Lamp">
                <panel id="Title"><Lamp label="{title} {0}"/></panel>
                <panel id="Body"><slot/></panel>
                <panel id="Foot"/>
              </panel>
            </part>
            """);
        // Window is itself built on Frame and hands its own title on, so its slot ends up inside
        // Frame's.
        content.Add("prefab/Parts/Window.xml", """
            <part title="Window"><use part="Frame" title="{title}"><panel id="Pane"><slot/></panel></use></part>
            """);
        var root = content.Make("""
            <panel>
              <use part="Frame" id="First" title="Rules" at="top" is="Diary"><panel id="A"/><panel id="B"/></use>
              <use part="Window" width="500">
                <panel id="C"/>
                <set id="Title" active="false"><Lamp count="3"/></set>
                <set id="Foot"><panel id="D"/></set>
                <Lamp count="9"/>
              </use>
            </panel>
            """);
        Assert.Equal("", content.Problems);
        var first = root.FindChild("First")!;
        Assert.Equal("Rules {0}", first.FindChild("Title")!.Get<Lamp>()!.Label);
        Assert.Equal(["A", "B"], first.FindChild("Body")!.Children.Select(child => child.Name));
        // The use moves the frame to the top, but its size is still the part's: the default width
        // of 300 and the fixed height of 200.
        Assert.Equal((new Vector2(0.5f, 1), new Vector2(300, 200)), (first.Rect!.AnchorMin, first.Rect.Size));
        Assert.NotNull(first.Get<Scene.Diary>());

        // This use gives no id, so the object keeps the one written in Frame.
        var window = root.FindChild("Frame")!;
        // Window declares only a title, yet the width reaches the frame and replaces its 300.
        Assert.Equal(500, window.Rect!.Width);
        // A component written directly in the use changes the one on the part's outermost object,
        // which has its Lamp from is="Lamp".
        Assert.Equal(9, window.Get<Lamp>()!.Count);
        // C passes through two slots: Window's slot lies in Pane, and Pane itself fills the slot
        // in Body.
        Assert.NotNull(window.FindChild("Body/Pane/C"));
        Assert.NotNull(window.FindChild("Foot/D"));
        var title = window.FindChild("Title")!;
        // The set changes the Lamp that Title already has, so the count becomes 3 while the label,
        // made from Window's default title, stays.
        Assert.Equal(("Window {0}", 3, false), (title.Get<Lamp>()!.Label, title.Get<Lamp>()!.Count, title.ActiveSelf));
    }

    [Fact]
    public void AModelIsUsedLikeAPartAndItsPiecesCanBeReferredTo()
    {
        var model = new SceneObject("House");
        // The piece belongs to the model and is not written in the template, so shade="A01" has to
        // be looked up in the finished object.
        _ = new SceneObject("A01", model) { LocalPosition = Vector3.UnitY };
        content.App.Get<AssetStore>().Put("Models/House", model);
        var root = content.Make("""
            <object layer="PuzzleShow">
              <use part="Models/House" id="Show" pos="0 0 5" is="Lamp"><Lamp shade="A01"/><object id="Sun"/></use>
            </object>
            """);
        Assert.Equal("", content.Problems);
        var show = root.FindChild("Show")!;
        Assert.Equal(["A01", "Sun"], show.Children.Select(child => child.Name));
        // The piece keeps its place within the model: (0, 1, 0) moved by the use's (0, 0, 5) gives
        // (0, 1, 5).
        Assert.Equal(new Vector3(0, 1, 5), show.Get<Lamp>()!.Shade!.Position);
        // The layer is written only on the outer object and has to reach down into the model's
        // pieces.
        Assert.Equal(Layers.Find("PuzzleShow"), show.Get<Lamp>()!.Shade!.Layer);
    }

    [Fact]
    public void APartIsChangedAtTheEndOfAPath()
    {
        content.Add("prefab/Parts/Page.xml", """
            <panel><panel id="Head"><panel id="Title"/></panel><panel id="Foot"><panel id="Row"><panel id="Title"/></panel></panel></panel>
            """);
        // The path skips Row, which stands between Foot and Title, and still tells this Title from
        // the one in Head. Repeating zero times is allowed and makes nothing.
        var page = content.Make("""
            <use part="Page"><set id="Foot/Title" width="50"/><repeat times="0"><panel id="Never"/></repeat></use>
            """);
        Assert.Equal("", content.Problems);
        // The Title in Head keeps 100, the width of a panel that is given none.
        Assert.Equal((100, 50), (page.FindChild("Head/Title")!.Rect!.Width, page.FindChild("Foot/Row/Title")!.Rect!.Width));
        Assert.Equal(2, page.Children.Count);
    }

    /// <summary>A style may fill the parent, and the object that uses it may have a size all the same.</summary>
    [Theory]
    [InlineData("fill", "size='20 30'", 20, 30)]
    [InlineData("fill", "at='top' size='20 30'", 20, 30)]
    [InlineData("fillx", "width='20'", 20, 100)]
    [InlineData("fillx", "height='30'", 600, 30)]
    [InlineData("filly", "height='30'", 100, 30)]
    [InlineData("filly", "width='20'", 20, 800)]
    public void TheLaterOfFillingAndASizeWins(string fill, string own, float width, float height)
    {
        // Each side is settled by itself. With fillx and a height of 30, the width still fills the
        // parent's 600; with fillx and a width of 20, the filling gives way and the height is the
        // usual 100.
        content.Add("theme/a.xml", $"<theme><style name='shade' {fill}='true'/></theme>");
        var root = content.Make($"<panel size='600 800'><panel id='A' style='shade' {own}/></panel>");
        Assert.Equal("", content.Problems);
        Assert.Equal(new Vector2(width, height), root.FindChild("A")!.Rect!.Size);
    }

    [Fact]
    public void RepeatedElementsAreNumbered()
    {
        // The outer count is renamed to week, so that the inner n does not hide it. Counting
        // starts at 1 unless from says otherwise, so the days run from 0 to 2 and the weeks from 1
        // to 2.
        var root = content.Make("""
            <panel is="Lamp">
              <repeat times="2" as="week">
                <repeat times="3" from="0"><panel id="day_{week}_{n}"><Lamp click="OnStar({n})"/></panel></repeat>
              </repeat>
            </panel>
            """);
        Assert.Equal(["day_1_0", "day_1_1", "day_1_2", "day_2_0", "day_2_1", "day_2_2"], root.Children.Select(child => child.Name));
    }

    [Fact]
    public void StylesBuildOnEachOtherAndTheObjectHasTheLastWord()
    {
        // The style named panel applies to panels without being asked for, which is how A gets its
        // size.
        content.Add("theme/a.xml", """
            <theme>
              <style name="panel" size="10 10"/>
              <style name="card" size="200 100"><Lamp strength="2" count="1"/></style>
              <style name="big" like="card" width="400"><Lamp count="5"/></style>
            </theme>
            """);
        var root = content.Make("""
            <panel><panel id="A"/><panel id="B" style="card"/><panel id="C" style="big" height="50"><Lamp strength="3"/></panel></panel>
            """);
        Assert.Equal("", content.Problems);
        // C takes 200 by 100 from card, then the width of 400 from big, then its own height of 50.
        Assert.Equal([new(10, 10), new(200, 100), new(400, 50)], root.Children.Select(child => child.Rect!.Size));
        var lamp = root.FindChild("C")!.Get<Lamp>()!;
        // The strength goes from card's 2 to the object's 3, and the count from card's 1 to big's
        // 5.
        Assert.Equal((3, 5), (lamp.Strength, lamp.Count));
        // The three sources have to be merged into one Lamp, not add one each.
        Assert.Single(lamp.Owner.GetAll<Lamp>());
    }

    [Fact]
    public void AListOfAnObjectReplacesThatOfItsStyle()
    {
        content.Add("theme/a.xml", """
            <theme><style name="card"><Lamp><sparks><Spark time="1"/><Spark time="2"/></sparks><first method="Ring"/></Lamp></style></theme>
            """);
        // Both panels use the style, but only the inner one writes a list, so the outer one shows
        // what the style gives by itself.
        var lamps = content.Make("""
            <panel style="card"><panel style="card"><Lamp><sparks><Spark time="3"/></sparks></Lamp></panel></panel>
            """).GetAllBelow<Lamp>().ToList();
        Assert.Equal("", content.Problems);
        // The inner list holds only its own 3; joining the lists would give "1 2 3".
        Assert.Equal(["1 2", "3"], lamps.Select(lamp => string.Join(' ', lamp.Sparks.Select(spark => spark.Time))));
        // Replacing the list leaves the style's other values alone, so both lamps still have its
        // First.
        Assert.All(lamps, lamp => Assert.Equal("Ring", lamp.First!.Method));
    }

    [Theory]
    [InlineData("<use part='Nothing'/>", "there is no part \"Nothing\"")]
    [InlineData("<use part='Self'/>", "the part \"Self\" uses itself")]
    [InlineData("<use part='Leaf'><set id='X' z='1'/></use>", "set id=\"X\" should be the id of an object in <panel>")]
    [InlineData("<set id='X'/>", "set belongs into a use")]
    [InlineData("<use part='Nothing' id='X' size='10 10' title='Rules'/>", "there is no part \"Nothing\"")]
    [InlineData("<use part='Pair'/>", "a part should hold exactly one object")]
    [InlineData("<repeat times='often'><panel/></repeat>", "repeat should say how often: times=\"7\"")]
    [InlineData("<repeat times='-1'><panel/></repeat>", "repeat should say how often: times=\"7\"")]
    [InlineData("<panel><Lamp label='{titel}'/></panel>", "<Lamp>: nothing says what {titel} is")]
    [InlineData("<panel style='odd'/>", "the theme has no style \"odd\"")]
    public void MistakesWithPartsAreNamed(string inner, string problem)
    {
        // Self contains itself, so the builder must notice the circle and stop. Pair holds two
        // objects, where a part may hold one.
        content.Add("prefab/Parts/Self.xml", "<panel><use part='Self'/></panel>").Add("prefab/Parts/Leaf.xml", "<panel/>")
            .Add("prefab/Parts/Pair.xml", "<part><panel/><panel/></part>");
        // The mistake sits inside an outer panel, which has to be built all the same.
        Assert.NotNull(content.Make($"<panel>{inner}</panel>"));
        Assert.EndsWith(problem, content.Problems);
        // One mistake gives one line. The use of a missing part that also has an id, a size and a
        // title may not add complaints about those.
        Assert.DoesNotContain('\n', content.Problems);
    }

    [Theory]
    [InlineData("<fonts/>", "<fonts> should be colors, numbers, assets or style")]
    [InlineData("<colors ink='sour'/>", "ink=\"sour\" should be a colour such as #2E8B57 or an earlier colour's name")]
    [InlineData("<numbers gap='wide'/>", "gap=\"wide\" should be a number")]
    [InlineData("<style size='3 4'/>", "a style needs a name")]
    [InlineData("<style name='card' like='card'/>", "the style card builds on itself")]
    public void MistakesOfAThemeAreNamed(string inner, string problem)
    {
        content.Add("theme/a.xml", $"<theme>{inner}</theme>");
        // The panel asks for the style card, which some of these themes do not have.
        Assert.NotNull(content.Make("<panel><panel style='card'/></panel>"));
        // Other problems may be listed as well, so the expected one only has to be among them,
        // with its file and line.
        Assert.Contains($"theme/a.xml(1): {problem}", content.Problems);
    }
}
