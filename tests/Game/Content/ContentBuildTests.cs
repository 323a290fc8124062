/*
 * Runs the content builder on a small temporary folder and checks that a second build notices what
 * changed. Write and CopyFont lay out the sources, and BuildAndRead builds and returns one output
 * file to compare. xUnit creates the class anew for each test, so no test sees the folder of
 * another.
 */
using Brenvale.ContentBuilder;

namespace Brenvale.Game.Tests.Content;

/// <summary>Builds a small content folder whole, and once more after an edit.</summary>
public sealed class ContentBuildTests : IDisposable
{
    private const string Sign = "<model><text text='INN' size='0.3'/></model>";
    private readonly string folder = Directory.CreateTempSubdirectory("content-").FullName;

    public ContentBuildTests() => Write("tables/schema.txt", "");

    private string Output => Path.Combine(folder, "out");

    public void Dispose() => Directory.Delete(folder, true);

    /// <summary>
    /// The film names the sound, and the sound names the instrument. A change in the last has to
    /// reach the bundle through both, although the film and sound files stay as they were.
    /// </summary>
    [Fact]
    public void AFilmIsMadeAgainWhenAnInstrumentSoundsOtherwise()
    {
        Write("pictures/dot.svg", "<svg xmlns='http://www.w3.org/2000/svg' width='9' height='9'><circle r='4'/></svg>");
        Write("sounds/Effect/call.xml", "<sound><part play='fork'>a4</part></sound>");
        Write("films/Call.xml", "<film seconds='0.1'><layer picture='dot'/><sound play='call' at='0'/></film>");
        Write("sounds/instruments.xml", "<instruments><instrument id='fork'><bar decays='1'/></instrument></instruments>");
        var before = BuildAndRead("bundles/call");
        Write("sounds/instruments.xml", "<instruments><instrument id='fork'><bar decays='2'/></instrument></instruments>");
        Assert.NotEqual(before, BuildAndRead("bundles/call"));
    }

    [Fact]
    public void ASignIsCutAgainWhenItsFontChanges()
    {
        Write("models/Sign.xml", Sign);
        CopyFont("Fredoka-SemiBold.ttf");
        var before = BuildAndRead("model/Sign.model");
        CopyFont("Nunito-Black.ttf");
        Assert.NotEqual(before, BuildAndRead("model/Sign.model"));
    }

    [Fact]
    public void AnOlderFileTakesThePlaceOfItsCopy()
    {
        Write("templates/Row.xml", "<object id='A'/>");
        BuildAndRead("prefab/Row.xml");
        Write("templates/Row.xml", "<object id='B'/>");
        // The new source is now older than its copy, so a build that copied newer files alone
        // would leave A in place.
        File.SetLastWriteTimeUtc(Path.Combine(folder, "content/templates/Row.xml"), DateTime.UtcNow.AddDays(-1));
        Assert.Equal("<object id='B'/>"u8, BuildAndRead("prefab/Row.xml"));
    }

    [Fact]
    public void TwoBuildsOfOneFolderDontDisturbEachOther()
    {
        for (var i = 0; i < 20; i++) Write($"models/Sign{i}.xml", Sign);
        CopyFont("Fredoka-SemiBold.ttf");
        var results = new int[3];
        // The builds share both the source and the output folder, so a clash over a file would
        // show as an exit code other than 0.
        Parallel.For(0, results.Length, i => results[i] = Build());
        Assert.Equal([0, 0, 0], results);
    }

    [Fact]
    public void WhatWasEditedWhileItWasBuiltIsBuiltAgain()
    {
        Write("models/Sign.xml", Sign);
        var (recipe, place) = (Path.Combine(folder, "content/models/Sign.xml"), Path.Combine(folder, "sign.stamp"));
        // The stamp takes in the state of the recipe now, before the edit, as a build does when it
        // starts.
        var stamp = new InputStamp(place, "", [recipe]);
        Write("models/Sign.xml", "<model/>");
        // The recipe changed after the stamp was taken, so saving it would mark output of the old
        // text as up to date.
        Assert.False(stamp.TrySave());

        Write("models/Sign.xml", Sign);
        // The text is the first one again, but no stamp was saved, so the output still counts as
        // stale.
        Assert.False(new InputStamp(place, "", [recipe]).IsCurrent);
    }

    private int Build() => ContentBuild.Run([Path.Combine(folder, "content"), Output]);

    private byte[] BuildAndRead(string file)
    {
        Assert.Equal(0, Build());
        return File.ReadAllBytes(Path.Combine(Output, file));
    }

    private void CopyFont(string name)
    {
        Write("fonts/fonts.xml", "<fonts/>");
        // Whichever font is copied, it lands under the same file name, so two builds differ in the
        // content of the font and not in its name.
        File.Copy(Path.Combine(TestContent.Folder, "fonts", name), Path.Combine(folder, "content/fonts/Fredoka-SemiBold.ttf"), true);
    }

    private void Write(string path, string text)
    {
        var file = Path.Combine(folder, "content", path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }
}
