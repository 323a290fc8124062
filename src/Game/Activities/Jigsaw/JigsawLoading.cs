/*
 * Fetches all bundles of one jigsaw and collects their sprites by name in Pictures, with the
 * loading panel shown meanwhile. Each Start first releases what the last one took. A counter tells
 * the callbacks of the present load from those of one that was released.
 */
using Brenvale.Engine;
using Brenvale.Game.Assets;

namespace Brenvale.Game.Activities.Jigsaw;

/// <summary>Loads the pictures of a jigsaw's pieces behind the loading panel, and gives their bundles back.</summary>
internal sealed class JigsawLoading
{
    private readonly List<string> open = [];
    private int newestLoad;

    public Dictionary<string, Sprite> Pictures { get; } = [];

    /// <param name="failed">Runs when a bundle can't be had.</param>
    public void Start(JigsawPuzzleEnumName level, Action loaded, Action failed)
    {
        Release();
        var names = BundleNames.JigsawPieces(level).ToList();
        // Read after Release has raised the counter, or each callback would take itself for an old
        // one.
        var (load, left) = (newestLoad, names.Count);
        UIManager.Instance.ShowUI(GameState.Loading);
        foreach (var name in names)
        {
            BrenAssetBundleManager.GetAssetBundle(name, bundle =>
            {
                if (load != newestLoad)
                {
                    // A bundle that comes too late is not in the open list, so it is unloaded
                    // here.
                    if (bundle != null) BrenAssetBundleManager.UnloadAssetBundle(name);
                    return;
                }

                Take(name, bundle);
                // A missing bundle does not lower the count, so loaded can't run after a failure.
                if (bundle == null) End(failed);
                else if (--left == 0) End(loaded);
            });
        }
    }

    public void Release()
    {
        newestLoad++;
        Pictures.Clear();
        foreach (var name in open) BrenAssetBundleManager.UnloadAssetBundle(name);
        open.Clear();
    }

    private static void End(Action next)
    {
        UIManager.Instance.HideUI(GameState.Loading);
        next();
    }

    private void Take(string name, Bundle? bundle)
    {
        if (bundle == null) return;
        open.Add(name);
        foreach (var picture in bundle.LoadAll<Sprite>()) Pictures[picture.Name] = picture;
    }
}
