namespace Brenvale.Engine.Tests.Templates;

public sealed class WarmUpTests : IDisposable
{
    private readonly TemplateFolder content = new();

    public void Dispose() => content.Dispose();

    [Fact]
    public void ATemplateThatIsMadeOverSeveralFramesIsKnownOnceItIsWhole()
    {
        content.Add("prefab/Street.xml", """
            <object><repeat times="2000"><object id="House{n}"><Lamp count="{n}" label="#7"/></object></repeat></object>
            """);
        var store = content.App.Get<AssetStore>();
        store.IsShown = true;
        content.App.Get<TemplateWarmUp>().Start("prefab", ["prefab/Missing", "prefab/Street"]);
        content.App.RunUntil(() => store.Loaded<SceneObject>().Any());

        var street = Assert.Single(store.Loaded<SceneObject>());
        Assert.Same(street, Resources.Load<SceneObject>("prefab/Street"));
        Assert.Equal(Enumerable.Range(1, 2000), street.Children.Select(house => house.Get<Lamp>()!.Count));
        Assert.Equal("", content.Problems);
    }
}
