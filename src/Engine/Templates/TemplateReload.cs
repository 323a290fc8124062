namespace Brenvale.Engine;

/// <summary>Hot reload: updates everything that was made from a changed template or theme.</summary>
internal sealed class TemplateReload : AppPart
{
    private static readonly string[] Folders = ["prefab/", "scenes/", "theme/"];

    public static bool Covers(string path) => Folders.Any(folder => path.StartsWith(folder, StringComparison.Ordinal));

    /// <summary>
    /// Makes all loaded templates again: parts and styles are used by many of them, and this takes less time than keeping
    /// account of who uses what.
    /// </summary>
    public void Run()
    {
        App.Get<Templates>().ForgetFiles();
        App.Get<Theme>().Reload();
        var store = App.Get<AssetStore>();
        foreach (var (path, before) in store.TakeOut<SceneObject>())
        {
            if (store.Load<SceneObject>(path) is { } after) new TemplateChange(before, after).Apply(App.World);
            else store.Put(path, before);
        }
    }
}
