using Brenvale.Engine;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Assets;

/// <summary>Owns the bundle catalogue, says what is on the device, and downloads levels, jigsaws and lists of bundles.</summary>
public sealed class AssetProvider : KeptSingleton<AssetProvider>
{
    private static readonly AppLocal<Signal<float, PuzzleName>> progress = new(() => new());
    private static readonly AppLocal<Signal<PuzzleName>> success = new(() => new());
    private static readonly AppLocal<Signal<PuzzleName>> failure = new(() => new());
    private static readonly AppLocal<Signal> cancel = new(() => new());
    private static readonly AppLocal<Signal> offline = new(() => new());
    private static readonly AppLocal<Signal> ready = new(() => new());

    /// <summary>
    /// Reads bundles straight from the built content, so that all count as downloaded and no server is needed. The game's first
    /// scene switches this off; it stays on for single screens and their tests, and for a game that is installed whole.
    /// </summary>
    public bool UseSimulatedPath = true;

    /// <summary>Set by callers: a finished download does not start its level.</summary>
    public bool IsNotEnterLevel;

    private AssetBundleStorage? catalogue;
    private LevelDownloads? downloads;

    /// <summary>Raised with the progress, 0 to 1, and the level that is loading; none for single bundles.</summary>
    public static Signal<float, PuzzleName> DownloadProgressed => progress.Value;

    /// <summary>Raised when all of a level is there; with none after every single bundle.</summary>
    public static Signal<PuzzleName> DownloadFinished => success.Value;

    /// <summary>Raised with the level; with none for single bundles, and when a level is refused for lack of a network.</summary>
    public static Signal<PuzzleName> DownloadFailed => failure.Value;

    /// <summary>Raised when the player no longer wants to wait.</summary>
    public static Signal DownloadCancelled => cancel.Value;

    /// <summary>Raised when a level is refused for lack of a network.</summary>
    public static Signal ConnectionFailed => offline.Value;

    /// <summary>Raised when <see cref="InitABInfo"/> is done.</summary>
    public static Signal Initialised => ready.Value;

    public bool IsInitSuccess { get; private set; }

    /// <summary>The level whose bundles were last asked for.</summary>
    public PuzzleName CurrentPuzzleName { get; private set; } = PuzzleName.None;

    /// <summary>The city two places after the one that was completed last.</summary>
    public City DownLoadCity { get; private set; }

    /// <summary>The levels that come with the installed game.</summary>
    public IReadOnlyList<PuzzleName> PuzzleLocalList => [PuzzleName.Windmill];

    /// <summary>The music that comes with the installed game.</summary>
    public IReadOnlyList<string> Localsoundlist => ["bg5"];

    /// <summary>The films that come with the installed game: an ad must not wait for a download.</summary>
    private static string[] LocalFilms => ["houselighthouse", "housegreeting", "housetip"];

    public AssetBundleStorage BundleStorage => catalogue ??= AssetBundleStorage.Read(
        PuzzleLocalList.SelectMany(level => BundleNames.ToShow(level).Concat(BundleNames.ToPlay(level))).Concat(Localsoundlist)
            .Concat(LocalFilms).ToHashSet());

    private static bool IsOnline => App.Current.Get<Device>().IsOnline;

    private LevelDownloads Downloads => downloads ??= new LevelDownloads(BundleStorage);

    /// <summary>True when the level can be played; its card pictures may still be missing.</summary>
    public static bool IsLevelDownloaded(PuzzleName puzzle) => BundleNames.ToPlay(puzzle).All(IsLevelDownloaded);

    public static bool IsLevelDownloaded(string bundleName) =>
        Instance.UseSimulatedPath ? IsExistBundle(bundleName) : Instance.BundleStorage.IsLevelDownloaded(BundleNames.Normalize(bundleName));

    public static bool IsLevelJigsawDownLoaded(JigsawPuzzleEnumName jigsaw) => BundleNames.Jigsaw(jigsaw).All(IsLevelDownloaded);

    public static bool IsExistBundle(string bundleName) => Instance.BundleStorage.IsExistBundle(BundleNames.Normalize(bundleName));

    /// <summary>Downloads a level in the background, or on the download screen, which starts it afterwards.</summary>
    /// <param name="play">How the level is then started.</param>
    public static void DownloadODR(PuzzleName puzzle, bool isShowUI = true, bool isShowRetry = false, PlayOptions? play = null)
    {
        if (!IsOnline)
        {
            if (isShowUI) RequestDialogs.TellAfter(TellListeners, DescribeFailure());
            else TellListeners();
        }
        else if (isShowUI) ShowDownLoadUI(puzzle, null, null, isShowRetry, play);
        else Instance.DownLoadLevel(puzzle);

        static void TellListeners()
        {
            DownloadFailed.Raise(PuzzleName.None);
            ConnectionFailed.Raise();
        }
    }

    public static void DownloadJigsawLevel(JigsawPuzzleEnumName jigsaw, Action? downCallBack) =>
        DownloadMultiAsset([.. BundleNames.Jigsaw(jigsaw)], downCallBack);

    /// <summary>Downloads those bundles of a list that are missing, on the download screen.</summary>
    /// <param name="downFailedCallBack">Runs when there is no network.</param>
    public static void DownloadMultiAsset(List<string> assetList, Action? downSuccessCallBack, Action? downFailedCallBack = null)
    {
        if (IsOnline)
        {
            ShowDownLoadUI(PuzzleName.None, assetList, downSuccessCallBack);
            return;
        }

        RequestDialogs.TellAfter(() => downFailedCallBack?.Invoke(), DescribeFailure());
    }

    public static void ShowDownLoadUI(
        PuzzleName puzzle, List<string>? list = null, Action? callBack = null, bool isShowRetry = false, PlayOptions? play = null)
    {
        var panel = UIManager.Instance.ShowUI(GameState.DownLoadPanel, UIGroup.SECOND).OrNone()?.Get<DownloadButtonPanel>();
        if (panel == null) return;
        if (puzzle != PuzzleName.None) panel.Init(puzzle, isShowRetry, play);
        else if (list is not null) panel.InitDownLoadInfo(list, callBack);
    }

    public static void ShowNoInternetAlert(bool isShowUI)
    {
        if (!isShowUI) return;
        UIManager.Instance.ShowDialog(new(DescribeFailure()));
    }

    /// <summary>What the player can do about a download that failed.</summary>
    public static string DescribeFailure() =>
        Texts.Get(AssetBundleManager.Instance.IsContentDamaged ? TextId.GameFileDamaged : TextId.DownloadFailed);

    /// <summary>
    /// The start-up step: takes over the stored state of the bundles, and puts those of the installed game into the cache. A game that
    /// is installed whole needs no cache.
    /// </summary>
    public void InitABInfo()
    {
        if (AssetBundleManager.Instance.IsInstalledWhole)
        {
            UseSimulatedPath = true;
            DatabaseAssetBundle.Clear();
        }
        else
        {
            BundleRecord.Migrate(App.Current.Get<Settings>());
            BundleStorage.UpdateInfoNew();
            BuiltInBundles.CopyToDownloadFolder(BundleStorage);
        }

        IsInitSuccess = true;
        ready.Value.Raise();
    }

    /// <summary>True when the catalogue lists every bundle of the level.</summary>
    public bool IsContainLevelBundle(PuzzleName puzzle) =>
        puzzle != PuzzleName.None && BundleNames.ToShow(puzzle).Concat(BundleNames.ToPlay(puzzle)).All(BundleStorage.IsExistBundle);

    /// <summary>Downloads one bundle unless it is there; true when it is on its way afterwards.</summary>
    public bool DownloadBundle(string bundleName, PuzzleName puzzle = PuzzleName.None) =>
        Downloads.StartBundle(BundleNames.Normalize(bundleName), puzzle);

    /// <summary>Downloads what is missing of a level. With nothing missing, it gives false and no event follows.</summary>
    public bool DownLoadLevel(PuzzleName puzzleName)
    {
        if (puzzleName == PuzzleName.None) return false;
        CurrentPuzzleName = puzzleName;
        return Downloads.StartNext(puzzleName);
    }

    /// <summary>Fetches levels that will probably be played soon, without a word; what fails is fetched when it is needed.</summary>
    public void FetchAhead(IEnumerable<PuzzleName> levels)
    {
        if (UseSimulatedPath || !IsOnline) return;
        foreach (var level in levels) Downloads.StartNext(level);
    }

    /// <inheritdoc cref="BrenAssetBundleManager.LoadLevelAsync(string, string, Action?)"/>
    public BundleOperation LoadLevelAsync(PuzzleName puzzleName, string bundleName, Action? onFailed = null) =>
        BrenAssetBundleManager.LoadLevelAsync(puzzleName, bundleName, onFailed);

    public void SetLevelDownLoaded(string bundleName) => BundleStorage.SetLevelDownloaded(bundleName);

    public void SetLevelNoDownload(string bundleName) => BundleStorage.SetLevelNoDownloaded(bundleName);

    /// <summary>Fetches the music of the last unlocked city or, once that is there, of the next one.</summary>
    public void CheckAndDownloadSound() => CityDownloads.FetchMusic();

    protected override void InitSingleton() => this.Listen(PlayerDataManager.CityFinished, SetDownLoadNextCity);

    private void SetDownLoadNextCity(City finished)
    {
        DownLoadCity = PlayerDataManager.Instance.GetDownLoadCity(finished);
        App.Current.Get<Settings>().Set("downLoadCity", (int)DownLoadCity);
    }
}
