/*
 * Checks that objects already copied from a template take over a later version of its XML without
 * losing what code has set on them. Each test builds a screen with Make, in most cases changes it
 * by code, overwrites the file and tells ContentWatcher which path is new; Change does the last
 * two steps and asserts that nothing was logged. The asserts follow at once, without running
 * frames, so Report must finish the reload before it returns. Only
 * ASavedTemplateChangesTheOpenScreen reports nothing and waits for the application to notice the
 * file by itself.
 */
using System.Numerics;

namespace Brenvale.Engine.Tests.Templates;

public sealed class ReloadTests : IDisposable
{
    private readonly TemplateFolder content = new(isDebug: true);

    public void Dispose() => content.Dispose();

    [Fact]
    public void OpenScreensTakeOverWhatChangedInTheirTemplateAndKeepTheRest()
    {
        var root = content.Make("""
            <panel is="Lamp" size="100 100">
              <Lamp strength="1" count="1" label="first"/>
              <panel id="Old"/>
              <panel id="Row" active="false"><Lamp count="1"/></panel>
            </panel>
            """);
        var lamp = root.Get<Lamp>()!;
        // The file says "first" before and after the change, so this value has to survive, while
        // strength, which goes from 1 to 2 in the file, has to follow it.
        lamp.Label = "by code";
        // A copy of only a part of the template, made by code; the reload must reach it too.
        var row = root.FindChild("Row")!.Copy(root);

        content.Add("prefab/Sample.xml", """
            <panel is="Lamp" size="300 100">
              <Lamp strength="2" count="1" label="first" click="Switch"/>
              <panel id="Shade"><Lamp twin="Row"/></panel>
              <panel id="Row" active="false"><Lamp count="5" elsewhere="Inner"/><panel id="Inner"/></panel>
            </panel>
            """);
        content.App.Get<ContentWatcher>().Report("prefab/Sample.xml");

        Assert.Equal("", content.Problems);
        Assert.Equal((2, 1, "by code", 300), (lamp.Strength, lamp.Count, lamp.Label, root.Rect!.Width));
        // Old has left the file and is removed, Shade takes its place in the file's order, and the
        // copy that code added stays at the end.
        Assert.Equal(["Shade", "Row", "Row(Clone)"], root.Children.Select(child => child.Name));
        Assert.Same(root.FindChild("Shade"), lamp.Shade);
        Assert.Same(root.FindChild("Row")!.Get<Lamp>(), lamp.Shade!.Get<Lamp>()!.Twin);
        // The copied row gets an Inner of its own, and its Lamp refers to that one, not to the
        // Inner below the template's Row.
        Assert.Equal((5, row.FindChild("Inner")), (row.Get<Lamp>()!.Count, row.Get<Lamp>()!.Elsewhere));
        // The first version had no click, so one press shows that the reload bound it exactly
        // once.
        lamp.Click.Raise();
        Assert.Equal(1, lamp.Pressed);
    }

    [Fact]
    public void PlacesFollowTheFileUnlessCodeHasMovedWhatTheFileLeavesAlone()
    {
        var root = content.Make("""
            <object><object id="Box" pos="1 2 3"/><panel id="Card" z="1"/><object id="Door" pos="5 0 0"/></object>
            """);
        root.SetParent(new SceneObject("Room"));
        // The file gives Door the same pos in both versions, so the place set here must stay,
        // although Door gains a PanelGroup in the same reload.
        root.FindChild("Door")!.LocalPosition = Vector3.UnitY;
        Change("""
            <object>
              <object id="Box" pos="4 5 6" angles="0 90 0" scale="2" layer="UI" tag="Lid" active="false"/><panel id="Card" z="7"/>
              <object id="Door" pos="5 0 0"><PanelGroup alpha="0.5"/></object>
            </object>
            """);

        var box = root.FindChild("Box")!;
        Assert.Equal((new Vector3(4, 5, 6), new Vector3(2), false), (box.LocalPosition, box.LocalScale, box.ActiveSelf));
        // Rounded, because an angle read back from a rotation need not be exactly 90.
        Assert.Equal((90, Layers.Find("UI"), "Lid"), (MathF.Round(box.LocalAngles.Y), box.Layer, box.Tag));
        Assert.Equal(7, root.FindChild("Card")!.LocalPosition.Z);
        Assert.Equal((Vector3.UnitY, 0.5f), (root.FindChild("Door")!.LocalPosition, root.FindChild("Door")!.Get<PanelGroup>()!.Alpha));
    }

    /// <param name="sparks">What the file says then; it says "first" before, which code has changed meanwhile.</param>
    [Theory]
    [InlineData("<Spark method='first'/>", "by code", 1)]
    [InlineData("<Spark method='second'/>", "second", 1)]
    [InlineData("<LoudSpark method='first'/>", "first", 1)]
    [InlineData("<Spark method='first'/><Spark/>", "first", 2)]
    public void AListFollowsTheFileOnlyWhenThatHasChanged(string sparks, string method, int count)
    {
        // Only the sparks differ between the two versions; click and shade read the same, so what
        // code does to them below must last.
        const string format = "<panel><Lamp click='Switch' shade='A'><sparks>{0}</sparks></Lamp><panel id='A'/></panel>";
        var lamp = content.Make(string.Format(format, "<Spark method='first'/>")).Get<Lamp>()!;
        lamp.Sparks[0].Method = "by code";
        lamp.Click.Bind(lamp, "Switch");
        lamp.Shade = null;
        Change(string.Format(format, sparks));
        // An unchanged list keeps "by code". Another method, another type of element or one more
        // element makes the whole list follow the file, even where its first method still reads
        // "first".
        Assert.Equal((method, count, null), (lamp.Sparks[0].Method, lamp.Sparks.Count, lamp.Shade));
        lamp.Click.Raise();
        // One press comes from the file's click and one from the call bound by code. A lost
        // binding would give 1, and a file's click bound again would give 3.
        Assert.Equal(2, lamp.Pressed);
    }

    [Theory]
    [InlineData("Switch", 1)]
    [InlineData("OnStar(5)", 5)]
    [InlineData("Switch; Switch", 2)]
    public void AControlCallsWhatTheFileSaysNow(string click, int pressed)
    {
        var lamp = content.Make("<panel><Lamp click='OnStar(3)'/></panel>").Get<Lamp>()!;
        Change($"<panel><Lamp click='{click}'/></panel>");
        // Switch adds one to Pressed, so a result of 1 shows that OnStar(3) from the first version
        // is no longer called.
        lamp.Click.Raise();
        Assert.Equal(pressed, lamp.Pressed);
    }

    [Fact]
    public void ASavedTemplateChangesTheOpenScreen()
    {
        using var source = new TemplateFolder().Add("templates/Sample.xml", "");
        // Declared after source and so disposed before it: the application ends before the folder
        // that it watches is deleted.
        using var built = new TemplateFolder(isDebug: true, source);
        var root = built.Make("<panel width='200'/>");
        // Asked for before the source is written, so that the watcher is there when the change
        // comes.
        built.App.Get<ContentWatcher>();
        source.Add("templates/Sample.xml", "<panel width='300'/>");
        built.App.RunUntil(() => root.Rect!.Width == 300);
    }

    [Fact]
    public void ABrokenFileLeavesTheScreenAsItIsUntilItIsMended()
    {
        content.Add("theme/theme.xml", """<theme><numbers wide="200"/></theme>""");
        var root = content.Make("<panel width='wide'/>");
        // The text breaks off inside a value and is not well-formed XML. It is written here and
        // not through Change, which would fail on the logged problem.
        content.Add("prefab/Sample.xml", "<panel width='wi");
        content.App.Get<ContentWatcher>().Report("prefab/Sample.xml");
        Assert.Equal(200, root.Rect!.Width);

        content.Add("prefab/Sample.xml", "<panel width='wide'/>").Add("theme/theme.xml", """<theme><numbers wide="400"/></theme>""");
        // Only the theme is reported, yet the panel must widen to 400: a theme's change reaches
        // the screens whose templates use its numbers.
        content.App.Get<ContentWatcher>().Report("theme/theme.xml");
        Assert.Equal(400, root.Rect.Width);
    }

    private void Change(string template)
    {
        content.Add("prefab/Sample.xml", template);
        content.App.Get<ContentWatcher>().Report("prefab/Sample.xml");
        Assert.Equal("", content.Problems);
    }
}
