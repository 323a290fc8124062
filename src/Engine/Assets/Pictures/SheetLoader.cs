/*
 * Builds sprite sheets from their index alone and keeps their pages at the scale that fits the
 * window. Load passes each new sheet through Keep, which sets the current scale and remembers the
 * pages; when the screen is resized, UseScale moves those still alive to the new one.
 */
namespace Brenvale.Engine;

/// <summary>Loads sprite sheets at the scale that the window needs.</summary>
internal sealed class SheetLoader : IAssetLoader
{
    public const string Extension = ".sheet";
    /// <summary>
    /// Weak, so that this list keeps neither the pages nor, through them, their sheets in memory.
    /// </summary>
    private readonly List<WeakReference<SheetPage>> pages = [];
    private int scale;

    public SheetLoader(App app)
    {
        scale = ScaleFor(app.Screen);
        app.Screen.Resized.Add(() => UseScale(ScaleFor(app.Screen)));
    }

    public object? Load(AssetStore store, string path)
    {
        if (store.Find(path + Extension) is not { } file) return null;
        using var stream = file.Open();
        try
        {
            return Keep(new SpriteSheet(path, file, SheetIndex.Read(stream)));
        }
        catch (Exception error) when (error is IOException or InvalidDataException)
        {
            Log.Error($"The pictures {path}{Extension} can't be read: {error.Message}");
            return null;
        }
    }

    /// <summary>
    /// The path may name a sheet, a folder of sheets or both; the sheet itself comes first.
    /// </summary>
    public IEnumerable<object> LoadAll(AssetStore store, string path) =>
        store.FilesIn(path, Extension).Prepend(path).Select(store.Load<SpriteSheet>).OfType<SpriteSheet>();

    /// <summary>In a wide window the height decides how large pictures are drawn.</summary>
    private static int ScaleFor(Screen screen) =>
        PictureScales.Choose(Math.Min(screen.Width, (int)(screen.Height * CanvasScaler.UprightPhone.X / CanvasScaler.UprightPhone.Y)));

    private SpriteSheet Keep(SpriteSheet sheet)
    {
        pages.RemoveAll(static page => !page.TryGetTarget(out _));
        foreach (var page in sheet.Pages)
        {
            // A new page starts at scale 0, so it must learn the current one before its pixels are
            // read.
            page.UseScale(scale);
            pages.Add(new WeakReference<SheetPage>(page));
        }

        return sheet;
    }

    private void UseScale(int number)
    {
        if (scale == number) return;
        scale = number;
        foreach (var known in pages)
        {
            if (known.TryGetTarget(out var page)) page.UseScale(number);
        }
    }
}
