/*
 * Checks how assets are kept, dropped and read again, with a folder of its own for each test. An
 * asset once read is handed out as the same object until it is unloaded or its file is reported as
 * changed. What is missing gives null without a word, while a type that cannot be read is logged.
 */
using System.Runtime.CompilerServices;

namespace Brenvale.Engine.Tests.Assets;

public sealed class AssetStoreTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("assets-").FullName;
    private readonly App app;

    public AssetStoreTests()
    {
        File.WriteAllText(Path.Combine(folder, "bell.bytes"), "ding");
        app = new App(new AppOptions { ContentFolder = folder });
    }

    public void Dispose()
    {
        app.Dispose();
        Directory.Delete(folder, true);
    }

    [Fact]
    public void UnloadingTakesOnlyWhatNobodyUses()
    {
        var used = Resources.Bytes("bell");
        var unused = LoadAndLetGo();
        // One round need not be enough to free the asset, so it is tried up to 20 times.
        for (var i = 0; i < 20 && unused.IsAlive; i++)
        {
            Resources.UnloadUnused();
            GC.Collect();
        }

        Assert.False(unused.IsAlive);
        // Using the array here also keeps it alive through the collections above.
        Assert.Same(used, Resources.Bytes("bell"));
    }

    [Fact]
    public void AnUnloadedAssetIsReadAnew()
    {
        var before = Resources.Bytes("bell")!;
        File.WriteAllText(Path.Combine(folder, "bell.bytes"), "dong");
        // The file has changed, but nobody has reported it, so the kept array is still given.
        Assert.Same(before, Resources.Bytes("bell"));
        Resources.Unload(before);
        Assert.Equal("dong"u8, Resources.Bytes("bell")!);
    }

    [Fact]
    public void AChangedFileIsReadAnewAndThoseWhoShowItAreTold()
    {
        var changed = new List<string>();
        app.Get<AssetStore>().Changed.Add(changed.Add);
        Assert.Equal("ding"u8, Resources.Bytes("bell")!);
        File.WriteAllText(Path.Combine(folder, "bell.bytes"), "dong");
        // Reported by hand, so the test does not depend on when the system notices the change.
        app.Get<ContentWatcher>().Report("bell.bytes");
        Assert.Equal("dong"u8, Resources.Bytes("bell")!);
        Assert.Equal(["bell"], changed);
    }

    [Theory]
    [InlineData("")]
    [InlineData("none")]
    [InlineData("../bell")]
    public void WhatIsNotThereGivesNothingInSilence(string path)
    {
        Assert.Null(Resources.Bytes(path));
        Assert.Null(Resources.Load<Sprite>(path));
        Assert.Null(Resources.Load<SceneObject>(path));
        Assert.Null(Resources.Load<Mesh>(path));
        Assert.Null(Resources.Load<AudioClip>(path));
        Assert.Empty(Resources.LoadAll<Sprite>(path));
        Assert.Empty(app.Log.Lines);
    }

    [Fact]
    public void AKindOfAssetThatNobodyReadsIsNamed()
    {
        Assert.Null(Resources.Load<Version>("bell"));
        Assert.Contains("Version", Assert.Single(app.Log.Lines).Text);
    }

    [Theory]
    [InlineData("none.png")]
    [InlineData("bell.bytes")]
    public void WhatIsNoPictureIsNotShown(string file) => Assert.Null(PictureFile.TryRead(Path.Combine(folder, file)));

    /// <summary>
    /// Must not be inlined: a reference left in the caller's frame could keep the asset alive and
    /// the test would fail.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private WeakReference LoadAndLetGo()
    {
        File.WriteAllText(Path.Combine(folder, "horn.bytes"), "toot");
        return new WeakReference(Resources.Bytes("horn"));
    }
}
