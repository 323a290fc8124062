/*
 * Requests a level's picture bundles together, then its scene bundle, and switches the scene once
 * that has arrived. The loaded scene comes back through OnSceneLoaded, which opens the level
 * screen or, when the play has been left, starts the return home. Each load has a number, and
 * Cancel raises it, so answers to an older load change nothing except the list of bundles to
 * close.
 */
using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Home;

namespace Brenvale.Game.Puzzle;

/// <summary>Loads a level's tray pictures and scene, opens its screen, and closes its bundles once the player is home again.</summary>
internal sealed class LevelLoading(PuzzleManager play)
{
    private const int LevelsAhead = 2;
    /// <summary>
    /// Names of the bundles that have arrived, late ones included; they are unloaded at the next
    /// Start or on leaving.
    /// </summary>
    private readonly List<string> openBundles = [];
    private int newestLoad;
    private bool isSceneRequested;

    public Sprite[] Pictures { get; private set; } = [];

    public void Start(Action onFailed)
    {
        CloseBundles();
        // Removing the listener first keeps it from being registered twice when a level starts
        // before the previous one has reached Leave.
        StopListening();
        SceneLoadManager.Instance.SceneLoaded.Add(OnSceneLoaded);
        var (load, level) = (Cancel(), play.CurrentLevel);
        var parts = new IEnumerable<Sprite>?[PlayerDataManager.Instance.GetTextureNumById(level)];
        // Without picture bundles the loop below does nothing, and no callback would ever go on to
        // the scene.
        if (parts.Length == 0) LoadScene(level, onFailed);
        foreach (var index in Enumerable.Range(0, parts.Length))
        {
            var name = BundleNames.Part(level, index);
            BrenAssetBundleManager.GetAssetBundle(name, Use(name, load, onFailed, bundle =>
            {
                parts[index] = bundle.LoadAll<Sprite>();
                // Only the callback that fills the last gap continues. Pictures are joined by
                // index, not by arrival: parts arriving as 2, 0, 1 still end up as 0, 1, 2.
                if (parts.Contains(null)) return;
                Pictures = [.. parts.SelectMany(part => part!)];
                LoadScene(level, onFailed);
            }));
        }
    }

    /// <summary>Drops the pictures and ignores whatever is still on its way; answers the number of the next load.</summary>
    public int Cancel()
    {
        (Pictures, isSceneRequested) = ([], false);
        return ++newestLoad;
    }

    public void StopListening() => SceneLoadManager.Instance.SceneLoaded.Remove(OnSceneLoaded);

    private void LoadScene(PuzzleName level, Action onFailed)
    {
        var name = BundleNames.Scene(level);
        BrenAssetBundleManager.GetSceneBundle(name, Use(name, newestLoad, onFailed, _ =>
        {
            isSceneRequested = true;
            GameManager.Instance?.SwitchScene("Level" + level, "");
        }));
    }

    /// <summary>Notes a bundle to close later, and uses it unless another load has begun meanwhile.</summary>
    private Action<Bundle?> Use(string name, int load, Action onFailed, Action<Bundle> use) => bundle =>
    {
        // Noted before the number is compared, so that a bundle arriving for a cancelled load is
        // closed too.
        if (bundle != null) openBundles.Add(name);
        if (load != newestLoad) return;
        if (bundle == null) onFailed();
        else use(bundle);
    };

    private void CloseBundles()
    {
        foreach (var name in openBundles) BrenAssetBundleManager.UnloadAssetBundle(name, false);
        openBundles.Clear();
    }

    private void OnSceneLoaded()
    {
        // A level that is started right after another was left sees the home scene arrive first.
        if (!play.IsEnterBattle) Leave();
        else if (isSceneRequested) Enter();
    }

    private void Enter()
    {
        var ui = UIManager.Instance;
        DeviceManager.Instance.StartCountFPS();
        ui.HideAllUI();
        ui.ShowUI(play.ScreenState);
        DeviceManager.Instance.SetShadowStatus(false);
        if (OffersStitching()) ui.ShowUI(GameState.OneClickStitchingPushPanel);
        if (play.ShowsFinish()) play.ShowFinish();
        AssetProvider.Instance.FetchAhead(NextLevels.After(play.CurrentLevel).Take(LevelsAhead));
    }

    /// <summary>
    /// A level whose data is missing fails the pattern and gets no offer. CheckIsPush comes last,
    /// so it is asked only when all else allows the offer.
    /// </summary>
    private bool OffersStitching() => play.CurrentLevel is not (PuzzleName.Windmill or PuzzleName.DutchCottage)
        && !play.Kind.IsBorrowed
        && !play.ShowsFinish()
        && play.Data is { KitIndex: Kit.None }
        && OneClickStitchingDataModule.Instance.CheckIsPush();

    private void Leave()
    {
        StopListening();
        DeviceManager.Instance.EndCountFPS();
        UIManager.Instance.HideUI(play.ScreenState);
        // Within a run no loading panel is shown here, and one that is already open is not shown
        // again.
        if (!play.Kind.IsPartOfRun && !UIManager.Instance.IsOpenPanel(GameState.Loading))
            UIManager.Instance.ShowUI(GameState.Loading);
        play.Return.Start();
        CloseBundles();
    }
}
