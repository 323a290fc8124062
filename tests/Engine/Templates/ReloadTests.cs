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
        lamp.Label = "by code";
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
        Assert.Equal(["Shade", "Row", "Row(Clone)"], root.Children.Select(child => child.Name));
        Assert.Same(root.FindChild("Shade"), lamp.Shade);
        Assert.Same(root.FindChild("Row")!.Get<Lamp>(), lamp.Shade!.Get<Lamp>()!.Twin);
        Assert.Equal((5, row.FindChild("Inner")), (row.Get<Lamp>()!.Count, row.Get<Lamp>()!.Elsewhere));
        lamp.Click.Raise();
        Assert.Equal(1, lamp.Pressed);
    }

    [Fact]
    public void ASavedTemplateChangesTheOpenScreen()
    {
        using var source = new TemplateFolder().Add("templates/Sample.xml", "");
        using var built = new TemplateFolder(isDebug: true, source);
        var root = built.Make("<panel width='200'/>");
        built.App.Get<ContentWatcher>();
        source.Add("templates/Sample.xml", "<panel width='300'/>");
        built.App.RunUntil(() => root.Rect!.Width == 300);
    }

    [Fact]
    public void ABrokenFileLeavesTheScreenAsItIsUntilItIsMended()
    {
        content.Add("theme/theme.xml", """<theme><numbers wide="200"/></theme>""");
        var root = content.Make("<panel width='wide'/>");
        content.Add("prefab/Sample.xml", "<panel width='wi");
        content.App.Get<ContentWatcher>().Report("prefab/Sample.xml");
        Assert.Equal(200, root.Rect!.Width);

        content.Add("prefab/Sample.xml", "<panel width='wide'/>").Add("theme/theme.xml", """<theme><numbers wide="400"/></theme>""");
        content.App.Get<ContentWatcher>().Report("theme/theme.xml");
        Assert.Equal(400, root.Rect.Width);
    }
}
