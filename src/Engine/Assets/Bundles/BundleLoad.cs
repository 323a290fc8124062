namespace Brenvale.Engine;

/// <summary>An asynchronous load of an asset from a bundle; routines can wait for it.</summary>
public sealed class BundleLoad : IWaitable
{
    private readonly int frame = App.Current.Clock.Frame;
    private readonly SheetPage? page;

    internal BundleLoad(Bundle bundle, Type type, string name)
    {
        Asset = bundle.Load(type, name);
        if (!App.Current.Get<AssetStore>().IsShown) return;
        page = (Asset as Sprite)?.Texture as SheetPage;
        page?.Prepare();
    }

    /// <summary>Null when the bundle has no such asset.</summary>
    public object? Asset { get; }

    public float Progress => IsDone ? 1 : 0;

    public bool IsDone => App.Current.Clock.Frame > frame && page is not { IsReady: false };
}
