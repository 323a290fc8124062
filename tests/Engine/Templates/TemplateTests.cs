/*
 * Checks how a template's XML turns into objects, components and field values, and what is logged
 * when it is wrong. Make writes the text as prefab/Sample.xml, loads it and returns a copy, so the
 * template itself stays with Resources, and some tests load it again to take a second copy. A
 * mistake does not throw: the tests read it from Problems, where it stands on a line of its own
 * with its place under templates/, and the rest of the file is still read. Only a file that is not
 * XML at all gives null.
 */
using System.Numerics;

namespace Brenvale.Engine.Tests.Templates;

public sealed class TemplateTests : IDisposable
{
    private readonly TemplateFolder content = new();

    public void Dispose() => content.Dispose();

    [Fact]
    public void EveryKindOfValueIsRead()
    {
        // The names defined here stand for values below: count="gap" reads as 16, and way="1 -gap"
        // as (1, -16).
        content.Add("theme/theme.xml", """<theme><colors ink="#102030"/><numbers gap="16"/></theme>""");
        var lamp = content.Make("""
            <object is="Other" layer="Ground" tag="pet">
              <Lamp strength="2.5" count="gap" limit="7" label="a b" isOn="true" tint="ink 0.5" way="1 -gap" size="2" turn="0 90 0"
                    day="friday" open="Front Back" steps="1 2 3" words="one, two words" heat="90">
                <sparks>
                  <spark time="1" method="Ring" target="Shade"/>
                  <LoudSpark volume="0.25"/>
                </sparks>
                <first method="Go"/>
              </Lamp>
              <object id="Shade"/>
            </object>
            """).Get<Lamp>()!;
        // The part after the first ": " is the message without its place. With a second problem in
        // the log, its place would hang on to this part and the comparison would fail.
        Assert.Equal("there is no component Other", content.Problems.Split(": ")[1]);
        Assert.Equal((2.5f, 16, 7, "a b", true), (lamp.Strength, lamp.Count, lamp.Limit, lamp.Label, lamp.IsOn));
        // The number after the colour is its opacity: 0.5 of 255 rounds to 128, which is 80 in
        // hexadecimal.
        Assert.Equal("#10203080", lamp.Tint.ToString());
        // A single number fills all three parts of size, and three numbers for turn are angles in
        // degrees.
        Assert.Equal((new Vector2(1, -16), new Vector3(2), Angles.ToRotation(0, 90, 0)), (lamp.Way, lamp.Size, lamp.Turn));
        Assert.Equal((DayOfWeek.Friday, Sides.Front | Sides.Back, 90), (lamp.Day, lamp.Open, lamp.Heat));
        Assert.Equal([1, 2, 3], lamp.Steps);
        // The comma separates here, so "two words" keeps its space, whereas steps above is split
        // at spaces.
        Assert.Equal(["one", "two words"], lamp.Words);
        // The Lamp names no shade in the file: the field has found the object of its name, and
        // target="Shade" must lead to the same one.
        Assert.Equal((1, "Ring", lamp.Shade), (lamp.Sparks[0].Time, lamp.Sparks[0].Method, lamp.Sparks[0].Target));
        // The element's name picks the type within the list. LoudSpark gives no time and keeps the
        // 0.5 that Spark starts with.
        Assert.Equal((0.5f, 0.25f), (lamp.Sparks[1].Time, ((LoudSpark)lamp.Sparks[1]).Volume));
        Assert.Equal("Go", lamp.First!.Method);
        // Shade names no layer of its own and has that of the object above it.
        Assert.Equal((Layers.Find("Ground"), "pet"), (lamp.Shade!.Layer, lamp.Owner.Tag));
    }

    [Fact]
    public void ListsTimesAndTurnsAreReadTheWayTheyAreWritten()
    {
        var lamp = content.Make("""
            <panel z="-5"><Lamp days="Monday friday" steps="1, 2,3" wait="0:00:05" exact="0.1" margin="1 2" turn="0 0 0 1"/></panel>
            """).Get<Lamp>()!;
        Assert.Equal("", content.Problems);
        Assert.Equal([DayOfWeek.Monday, DayOfWeek.Friday], lamp.Days);
        Assert.Equal([1, 2, 3], lamp.Steps);
        // Two numbers for a margin serve twice: 1 is left and right, 2 is top and bottom.
        Assert.Equal((TimeSpan.FromSeconds(5), 0.1, new Edges(1, 2, 1, 2)), (lamp.Wait, lamp.Exact, lamp.Margin));
        // With four numbers turn is a quaternion and not angles; 0 0 0 1 is the one that turns
        // nothing.
        Assert.Equal((Quaternion.Identity, -5), (lamp.Turn, lamp.Owner.LocalPosition.Z));
    }

    [Fact]
    public void AValueMayStandInAnElementOfItsOwn()
    {
        // A comma within a text attribute does not split it, which is how a list of words can hold
        // "one, two". A # that no number follows is plain text, unlike the "#7" of the tests on
        // languages.
        var lamp = content.Make("""
            <panel layer="7"><Lamp label="#lamp"><words><word text="one, two"/><word text="three"/></words><limit text="5"/></Lamp></panel>
            """).Get<Lamp>()!;
        Assert.Equal("", content.Problems);
        Assert.Equal(["one, two", "three"], lamp.Words);
        Assert.Equal((5, "#lamp", 7), (lamp.Limit, lamp.Label, lamp.Owner.Layer));
    }

    [Fact]
    public void ComponentsThatShareTheirNameAreToldApartByTheirFolder()
    {
        // Bell alone would be refused as ambiguous. The folder before the dot settles it, both in
        // the name of an element and in the is attribute.
        var root = content.Make("<panel><Kitchen.Bell/><panel id='Door' is='Hall.Bell'/></panel>");
        Assert.Equal("", content.Problems);
        Assert.NotNull(root.Get<Kitchen.Bell>());
        Assert.NotNull(root.FindChild("Door")!.Get<Hall.Bell>());
    }

    [Fact]
    public void AMethodThatTakesAnythingGetsWhatTheWordsMean()
    {
        var lamp = content.Make("""
            <panel><Lamp click="OnAnything(5); OnAnything(2.5); OnAnything(true); OnAnything(five)"/></panel>
            """).Get<Lamp>()!;
        lamp.Click.Raise();
        // Without a type to go by, the word decides: a whole number, then a number with a
        // fraction, then true or false, and otherwise the text itself.
        Assert.Equal([5, 2.5f, true, "five"], lamp.Told);
    }

    /// <summary>
    /// The screen is 600 by 800 around the origin, with y upwards, so its edges are at ±300 and
    /// ±400. at='bottom 0 40' puts the lower edge at -400 + 40 = -360, and half the height of 100
    /// gives the centre -310. fill='10 20 30 40' takes left, top, right and bottom: the width is
    /// 600 - 40 = 560, and the centre is (-290 + 270) / 2 = -10. The side named by at also serves
    /// as pivot unless one is written, which is why pivot='0.5 0.5' centres the box on the corner
    /// itself.
    /// </summary>
    [Theory]
    [InlineData("at='bottom 0 40' size='200 100'", 0, -310, 200, 100)]
    [InlineData("at='top right -10 -20' size='200 100'", 190, 330, 200, 100)]
    [InlineData("at='top right' pivot='0.5 0.5' size='200 100'", 300, 400, 200, 100)]
    [InlineData("fill='true'", 0, 0, 600, 800)]
    [InlineData("fill='10 20 30 40'", -10, 10, 560, 740)]
    [InlineData("fillx='5' at='top 0 -50' height='80'", 0, 310, 590, 80)]
    [InlineData("filly='5 15' at='left 7 0' width='80'", -253, 5, 80, 780)]
    [InlineData("", 0, 0, 100, 100)]
    public void ARectangleStandsWhereItsTemplateSays(string placement, float centreX, float centreY, float width, float height)
    {
        var screen = content.Make($"<panel size='600 800'><panel id='Box' {placement}/></panel>");
        var box = screen.FindDeep("Box")!.Rect!;
        Assert.Equal("", content.Problems);
        Assert.Equal(new Vector2(width, height), box.Size);
        Assert.Equal(new Vector3(centreX, centreY, 0), box.WorldCentre);
    }

    [Fact]
    public void ABandAsWideAsTheWindowLiesInTheMiddle()
    {
        // The box lies in a parent of 600, and at='left' alone would put it against that parent's
        // left edge. With fillx='window' its width comes from the window and its middle from the
        // screen.
        var screen = content.Make("<panel is='Canvas'><panel size='600 80'><panel id='Box' at='left' fillx='window'/></panel></panel>");
        var (window, box) = (screen.Get<Canvas>()!.WindowSize, screen.FindDeep("Box")!.Rect!);
        Assert.Equal((window.X, screen.Rect!.WorldCentre.X), (box.Width, box.WorldCentre.X));
    }

    [Fact]
    public void FieldsAreBoundToTheObjectsThatBearTheirNames()
    {
        // Shade occurs twice below the root but only once below Row, and the names that Last uses
        // all lie outside its own branch. This sets apart binding by a field's name, which looks
        // below the component's object, from binding by an attribute, which looks through the
        // whole template.
        var root = content.Make("""
            <object is="Lamp">
              <object id="Row" is="Lamp"><object id="Shade"/></object>
              <object id="Frame">
                <object id="Shade"/>
                <object id="twin" is="Lamp" active="false"/>
                <object id="Bulb"/>
              </object>
              <object id="Last"><Lamp elsewhere="Bulb" twin="Row" bulbs="Frame/Shade, Bulb"/></object>
            </object>
            """);
        var lamp = root.Get<Lamp>()!;
        // The field Twin finds the id "twin": case does not matter, nor does it that the object is
        // inactive.
        Assert.Same(root.FindChild("Frame/twin"), lamp.Twin!.Owner);
        Assert.Same(root.FindChild("Row/Shade"), root.FindChild("Row")!.Get<Lamp>()!.Shade);
        // For the root's Lamp both Row/Shade and Frame/Shade would fit, so the choice is reported.
        Assert.Contains("Lamp.Shade could be several objects", content.Problems);

        var last = root.FindChild("Last")!.Get<Lamp>()!;
        Assert.Equal((root.FindChild("Frame/Bulb"), root.FindChild("Row")), (last.Elsewhere, last.Twin!.Owner));
        // The path Frame/Shade settles which Shade is meant, and the list keeps the order of the
        // attribute.
        Assert.Equal(["Shade", "Bulb"], last.Bulbs.Select(bulb => bulb.Name));
    }

    [Fact]
    public void ControlsCallTheNearestComponentThatHasTheMethod()
    {
        var root = content.Make("""
            <object is="Lamp">
              <object id="A"><Lamp click="OnStar(3); OnDay(Monday)" changed="OnChanged"/></object>
              <object id="B" is="Diary"><object id="C"><Lamp click="Diary.Note(hello there)"/></object></object>
            </object>
            """);
        var lamp = root.FindChild("A")!.Get<Lamp>()!;
        // The Lamp on A has these methods itself, so the search upwards ends there and the root's
        // Lamp is not called.
        lamp.Click.Raise();
        // OnChanged is written without an argument and so receives the value that is raised.
        lamp.Changed.Raise(true);
        Assert.Equal((3, DayOfWeek.Monday, true), (lamp.Pressed, lamp.Day, lamp.LastValue));

        // The name before the dot asks for a Diary; C has none, so the call goes to the one on B
        // above it. The argument keeps its space.
        root.FindChild("B/C")!.Get<Lamp>()!.Click.Raise();
        Assert.Contains("hello there", root.FindChild("B")!.Get<Scene.Diary>()!.Shared);
        Assert.Equal("", content.Problems);
    }

    [Fact]
    public void ATextByNumberFollowsTheLanguageUntilCodeWritesAnother()
    {
        var english = new Words { [7] = "Yes", [8] = "No" };
        content.App.Get<Translations>().Source = english;
        var lamp = content.Make("""<object><Lamp label="#7"/></object>""").Get<Lamp>()!;
        // A second copy of the same template: code writes to this one only, so the two can be
        // compared after each change of language.
        var changed = Resources.Load<SceneObject>("prefab/Sample")!.Copy().Get<Lamp>()!;
        Assert.Equal("Yes", lamp.Label);

        changed.Label = "Perhaps";
        content.App.Get<Translations>().Source = new Words { [7] = "Oui" };
        Assert.Equal(("Oui", "Perhaps"), (lamp.Label, changed.Label));
        // A second change shows that the first label is still following and that the one written
        // by code has not been taken back.
        content.App.Get<Translations>().Source = new Words { [7] = "Ja" };
        Assert.Equal(("Ja", "Perhaps"), (lamp.Label, changed.Label));
        // A copy made after the change starts in the new language, although its template was
        // loaded under an earlier one.
        Assert.Equal("Ja", Resources.Load<SceneObject>("prefab/Sample")!.Copy().Get<Lamp>()!.Label);
    }

    [Fact]
    public void AReleasedTemplateThatIsStillInUseFollowsTheLanguage()
    {
        content.App.Get<Translations>().Source = new Words { [7] = "Yes" };
        content.Make("""<object><Lamp label="#7"/></object>""");
        // This reference keeps the template in memory after Resources has let go of it.
        var template = Resources.Load<SceneObject>("prefab/Sample")!;
        for (var i = 0; i < 20; i++) Resources.UnloadUnused(); // The first calls release nothing yet.
        content.App.Get<Translations>().Source = new Words { [7] = "Ja" };
        Assert.Equal("Ja", Resources.Load<SceneObject>("prefab/Sample")!.Copy().Get<Lamp>()!.Label);
        // Without this the garbage collector could take the template as soon as the variable is
        // last used, which is before the language changes.
        GC.KeepAlive(template);
    }

    [Fact]
    public void WhatAFileGetsWrongIsNamedWithItsLineAndTheRestStands()
    {
        var root = content.Make("""
            <object>
              <Lamp strength="much" colour="red" twin="Nobody"
                    day="Someday" count="5" click="Explode"/>
              <object id="A" size="3 4"/>
              <gadget id="B"/>
            </object>
            """);
        // count follows several wrong values in the same element and is read all the same.
        Assert.Equal(5, root.Get<Lamp>()!.Count);
        // An unknown kind of element is reported but still gives an object with its id.
        Assert.NotNull(root.FindChild("B"));
        Assert.Equal(
            """
            templates/Sample.xml(2): <Lamp>: Lamp has no colour
            templates/Sample.xml(2): strength="much" should be a number
            templates/Sample.xml(2): twin="Nobody" should be the id of an object in this template
            templates/Sample.xml(3): click="Explode": no component from Sample up to Sample has this method
            templates/Sample.xml(3): day="Someday" should be one of Sunday, Monday, Tuesday, Wednesday, Thursday, Friday, Saturday
            templates/Sample.xml(4): <object id="A"> stands in space: size is for objects of a canvas, use pos
            templates/Sample.xml(5): <gadget id="B">: there is no such kind of object
            """.ReplaceLineEndings("\n"),
            string.Join('\n', content.Problems.Split('\n').Order(StringComparer.Ordinal)));
    }

    /// <summary>
    /// Each case makes one mistake, and the whole log is compared, so a mistake must give one line
    /// and no further ones in its wake. For a list only the wrong entry is quoted, "x" and not "1 x
    /// 3". day='9' is worth a case because .NET's own parsing of enums accepts any number.
    /// </summary>
    [Theory]
    [InlineData("<panel at='left up'/>", "at=\"left up\" should be a side, then the way from there: bottom right -20 40")]
    [InlineData("<panel fill='1 2 3'/>",
        "fill=\"1 2 3\" should be true, window, cover, or one margin, or the left, top, right and bottom ones")]
    [InlineData("<panel fillx='often'/>", "fillx=\"often\" should be true, window, or two margins")]
    [InlineData("<panel filly='window'/>", "filly=\"window\" should be true, or two margins")]
    [InlineData("<panel width='3 4'/>", "width=\"3 4\" should be a number")]
    [InlineData("<panel size='3'/>", "size=\"3\" should be two numbers")]
    [InlineData("<panel active='maybe'/>", "active=\"maybe\" should be true or false")]
    [InlineData("<panel layer='Cellar'/>", "there is no layer \"Cellar\"")]
    [InlineData("<panel taste='sweet'/>", "<panel> has no taste")]
    [InlineData("<panel><Lamp count='2.5'/></panel>", "count=\"2.5\" should be a whole number")]
    [InlineData("<panel><Lamp tint='sour'/></panel>", "tint=\"sour\" should be a colour of the theme or #RRGGBB")]
    [InlineData("<panel><Lamp way='1 2 3'/></panel>", "way=\"1 2 3\" should be 2 numbers")]
    [InlineData("<panel><Lamp><Glow/></Lamp></panel>", "Lamp has no Glow")]
    [InlineData("<panel><Lamp click='On Yes'/></panel>", "click=\"On Yes\" should be a method, such as OnYes or OnStar(3)")]
    [InlineData("<panel><Lamp click='OnStar(often)'/></panel>", "click=\"OnStar(often)\": Lamp.OnStar does not take this")]
    [InlineData("<panel><Lamp click='Switch(3)'/></panel>", "click=\"Switch(3)\": Lamp.Switch does not take this")]
    [InlineData("<panel><Lamp isOn='maybe'/></panel>", "isOn=\"maybe\" should be true or false")]
    [InlineData("<panel><Lamp tint='#102030 dim'/></panel>", "tint=\"#102030 dim\" should be a colour of the theme or #RRGGBB")]
    [InlineData("<panel><Lamp tint='#10203G'/></panel>", "tint=\"#10203G\" should be a colour of the theme or #RRGGBB")]
    [InlineData("<panel><Lamp steps='1 x 3'/></panel>", "steps=\"x\" should be a whole number")]
    [InlineData("<panel><Lamp day='9'/></panel>",
        "day=\"9\" should be one of Sunday, Monday, Tuesday, Wednesday, Thursday, Friday, Saturday")]
    [InlineData("<panel><panel id='A'/><Lamp twin='A'/></panel>", "twin=\"A\": that object has no Lamp")]
    [InlineData("<panel><panel><panel id='A'/></panel><panel><panel id='A'/></panel><Lamp elsewhere='A'/></panel>",
        "elsewhere=\"A\" could be several objects; write a path such as Frame/A")]
    [InlineData("<object pos='1 2'/>", "pos=\"1 2\" should be 3 numbers")]
    [InlineData("<panel><Bell/></panel>", "several components are named Bell; write its folder too: Arena.Bell")]
    [InlineData("<panel><LayoutGroup/></panel>", "there is no component LayoutGroup")]
    [InlineData("<panel><Lamp elsewhere='prefab/Nothing'/></panel>",
        "elsewhere=\"prefab/Nothing\" should be the id of an object in this template")]
    [InlineData("<panel><Lamp><words><word/></words></Lamp></panel>", "<word> should be a String")]
    [InlineData("<panel><Lamp wait='long'/></panel>", "wait=\"long\" should be a TimeSpan")]
    [InlineData("<panel><Lamp margin='wide'/></panel>", "margin=\"wide\" should be one number, or the left, top, right and bottom ones")]
    [InlineData("<panel><Lamp><sparks><Lamp/></sparks></Lamp></panel>", "<Lamp> should be a Spark")]
    [InlineData("<panel><Animator><states><state><clip><tracks><track keys='fast'/></tracks></clip></state></states></Animator></panel>",
        "ClipTrack.Keys: A key is written as \"time: value\", not \"fast\".")]
    public void AMistakenValueIsNamedWithWhatItShouldBe(string inner, string problem)
    {
        // All the text is on one line, which is why the place below is (1). The outer panel must
        // come out even when the one inside is wrong.
        Assert.NotNull(content.Make($"<panel>{inner}</panel>"));
        Assert.Equal($"templates/Sample.xml(1): {problem}", content.Problems);
    }

    [Fact]
    public void AListLeavesOutOnlyWhatIsWrongInIt()
    {
        var lamp = content.Make("<panel><Lamp steps='1 x 3'><sparks><Lamp/><Spark time='2'/></sparks></Lamp></panel>").Get<Lamp>()!;
        // The wrong entry leaves no gap: 3 moves up to the second place.
        Assert.Equal([1, 3], lamp.Steps);
        Assert.Equal([2], lamp.Sparks.Select(spark => spark.Time));
        // One line is for the x and one for the Lamp among the sparks.
        Assert.Equal(2, content.Problems.Split('\n').Length);
    }

    [Theory]
    [InlineData("<object><object></object>", "templates/Broken.xml(1)")]
    [InlineData("", "templates/Broken.xml")]
    public void ABrokenFileGivesNothingAndOneLine(string text, string place)
    {
        // Not done through Make, which copies what it has loaded and would fail on the null that
        // is expected here.
        content.Add("prefab/Broken.xml", text);
        Assert.Null(Resources.Load<SceneObject>("prefab/Broken"));
        Assert.StartsWith(place, content.Problems);
        Assert.Null(Resources.Load<SceneObject>("prefab/Missing"));
        // Checked after Missing was asked for, so it also shows that a file that does not exist
        // adds no line of its own.
        Assert.DoesNotContain('\n', content.Problems);
    }

    private sealed class Words : Dictionary<int, string>, ITextSource
    {
        /// <summary>
        /// Gives null for a number that has no text.
        /// </summary>
        public string? Find(int id) => this.GetValueOrDefault(id);
    }
}
