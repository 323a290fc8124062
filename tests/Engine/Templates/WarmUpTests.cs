/*
 * Checks that TemplateWarmUp can build templates ahead of their use, over several frames. Both
 * tests write a street of repeated houses, start the warm-up and run frames until AssetStore lists
 * a loaded object. A template may appear there only when it is whole, which the second test uses
 * to change the language in the middle of the work.
 */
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
        // Missing has no file; it must neither hold up Street behind it nor leave a problem in the
        // log.
        content.App.Get<TemplateWarmUp>().Start("prefab", ["prefab/Missing", "prefab/Street"]);
        content.App.RunUntil(() => store.Loaded<SceneObject>().Any());

        var street = Assert.Single(store.Loaded<SceneObject>());
        // Load hands out the object that the warm-up made and does not build a second one.
        Assert.Same(street, Resources.Load<SceneObject>("prefab/Street"));
        // {n} counts from 1, and the houses must keep that order across the frames.
        Assert.Equal(Enumerable.Range(1, 2000), street.Children.Select(house => house.Get<Lamp>()!.Count));
        Assert.Equal("", content.Problems);
    }

    [Fact]
    public void ATemplateThatIsHalfMadeWhenTheLanguageChangesHasAllTextsInTheNewOne()
    {
        const int houses = 8;
        content.Add("prefab/Street.xml", $$"""
            <object><repeat times="{{houses}}"><object id="House{n}"><Lamp label="#7"/></object></repeat></object>
            """);
        var (store, translations) = (content.App.Get<AssetStore>(), content.App.Get<Translations>());
        store.IsShown = true;
        var english = new SlowTexts("lamp");
        translations.Source = english;
        content.App.Get<TemplateWarmUp>().Start("prefab", ["prefab/Street"]);
        // Stops once 4 of the 8 texts have been asked for, with the street still unfinished.
        content.App.RunUntil(() => english.Asked >= houses / 2);
        // Guards the premise: if the street were already listed, the change below would not meet a
        // half-made template.
        Assert.Empty(store.Loaded<SceneObject>());

        translations.Source = new SlowTexts("Lampe");
        content.App.RunUntil(() => store.Loaded<SceneObject>().Any());
        // The houses that had already read "lamp" must be put into the new language as well as
        // those still to come.
        Assert.Equal(
            Enumerable.Repeat("Lampe", houses), store.Loaded<SceneObject>().Single().Children.Select(house => house.Get<Lamp>()!.Label));
    }

    /// <summary>Each text takes up all the time that a frame has left.</summary>
    private sealed class SlowTexts(string text) : ITextSource
    {
        /// <summary>
        /// Lets the test see how far the building has come.
        /// </summary>
        public int Asked { get; private set; }

        public string Find(int id)
        {
            Asked++;
            Thread.Sleep(4);
            return text;
        }
    }
}
