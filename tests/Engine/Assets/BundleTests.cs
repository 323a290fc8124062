/*
 * Packs small bundles in memory, opens them and checks what they give by name and by path, what
 * remains after closing, and which bytes are refused. Pack builds a bundle from texts,
 * StartPreload one from models. A preload runs in two halves: StartPreload takes its first step,
 * Finish takes the rest, and the test closes the bundle or loads a model in between.
 */
using System.Collections;
using System.Text;

namespace Brenvale.Engine.Tests.Assets;

public sealed class BundleTests : IDisposable
{
    private readonly App app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void WhatABundleHoldsIsFoundByNameAndAtItsPathUntilItIsClosed()
    {
        // Nothing answers to this path beforehand, so the later find must come from the bundle.
        Assert.Null(Resources.Bytes("Sound/Bell"));
        var bundle = Bundle.Open(Pack(("Sound/Bell.bytes", "ding"), ("scenes/Hall.xml", "<scene><object id='Door'/></scene>")), "hall")!;
        Assert.Equal("ding"u8, bundle.Load<byte[]>("bell")!);
        Assert.Equal("ding"u8, Resources.Bytes("Sound/Bell")!);
        // The entry Hall exists but is a scene, so asking for it as bytes gives null: the kind
        // must fit as well as the name.
        Assert.Null(bundle.Load<byte[]>("hall"));

        app.Get<Scenes>().Load("Hall");
        app.Step(0.1f);
        Assert.NotNull(app.World.Find("Door"));

        bundle.Close();
        Assert.Null(bundle.Load<byte[]>("bell"));
        Assert.Null(Resources.Bytes("Sound/Bell"));
        // Closing ends the lookups, but objects already built from the bundle stay in the world.
        Assert.NotNull(app.World.Find("Door"));
    }

    [Fact]
    public void ARoutineCanWaitForAnAsset()
    {
        var load = Bundle.Open(Pack(("a.bytes", "x")), "a")!.LoadAsync<byte[]>("a");
        Assert.False(load.IsDone);
        app.Step(0.1f);
        Assert.True(load.IsDone);
        Assert.NotNull(load.Asset);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void PreloadingLeavesTheModelsLoadedUnlessTheBundleWasClosedMeanwhile(bool isClosed)
    {
        var (bundle, preload) = StartPreload();
        if (isClosed) bundle.Close();
        Finish(preload);
        // The bundle also holds a damaged model, which must neither stop the preload nor appear
        // among the loaded ones.
        Assert.Equal(isClosed ? [] : ["Bell"], app.Get<AssetStore>().Loaded<Model>().Select(model => model.Name));
    }

    [Fact]
    public void AModelThatWasLoadedDuringItsPreloadIsKept()
    {
        var (bundle, preload) = StartPreload();
        // This load falls between the first step of the preload and the rest, which must not
        // replace the model already handed out.
        var model = bundle.Load<Model>("Bell");
        Finish(preload);
        Assert.NotNull(model);
        Assert.Same(model, bundle.Load<Model>("Bell"));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    [InlineData(14)]
    [InlineData(24)]
    public void AFileThatIsNoWholeBundleDoesNotOpen(int length) =>
        Assert.Null(Bundle.Open(Pack(("Sound/Bell.bytes", "ding"))[..length], "bell"));

    /// <param name="place">Where the file is not as it should be: in its mark or its count.</param>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(7, 0xFF)]
    [InlineData(7, 0x7F)]
    public void ADamagedBundleDoesNotOpen(int place, byte value)
    {
        // The two values for place 7 differ in the top bit alone, so a count is refused with that
        // bit set and without it.
        var bundle = Pack(("Sound/Bell.bytes", "ding"));
        bundle[place] = value;
        Assert.Null(Bundle.Open(bundle, "bell"));
    }

    [Fact]
    public void APathWithoutAnExtensionDoesNoHarm() => Assert.Equal(["Bell"], Bundle.Open(Pack(("Bell", "ding")), "bell")!.Paths);

    [Fact]
    public void AMissingFileDoesNotOpen() => Assert.Null(Bundle.Open(Path.Combine(app.Files.Data, "none")));

    private static (Bundle Bundle, IEnumerator Preload) StartPreload()
    {
        var (model, file) = (new MemoryStream(), new MemoryStream());
        new ModelFile([], [], [], new MeshData([])).Write(model);
        BundleFile.Write(file, [("Bell.model", model.ToArray()), ("Damaged.model", [1, 2, 3, 4])]);
        var bundle = Bundle.Open(file.ToArray(), "bell")!;
        var preload = bundle.PreloadModels();
        // The routine must still have work left after one step, or the tests could not act in the
        // middle of it.
        Assert.True(preload.MoveNext());
        return (bundle, preload);
    }

    private void Finish(IEnumerator preload)
    {
        // Whatever the previous step set going has to end before the routine is asked again.
        // StartPreload has already taken a step, so the waiting comes first.
        do app.RunUntilIdle();
        while (preload.MoveNext());
    }

    private static byte[] Pack(params (string Path, string Text)[] files)
    {
        var bundle = new MemoryStream();
        BundleFile.Write(bundle, [.. files.Select(file => (file.Path, Encoding.UTF8.GetBytes(file.Text)))]);
        return bundle.ToArray();
    }
}
